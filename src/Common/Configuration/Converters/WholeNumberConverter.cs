/*
 * Turns a JSON number or a string into an int by way of decimal, so 2.0 and "2.0" both give 2, and
 * writes a plain number.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Quenvar.Common;

/// <summary>Reads a whole number that may have been written with a decimal point, such as 2.0.</summary>
public sealed class WholeNumberConverter : JsonConverter<int>
{
    public override int Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var text = reader.TokenType == JsonTokenType.String ? reader.GetString() : Encoding.UTF8.GetString(reader.ValueSpan);
        // The range is checked before the cast, which would overflow; 2.5, 3000000000 and "abc"
        // end in the exception.
        if (decimal.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            && number == decimal.Truncate(number) && number is >= int.MinValue and <= int.MaxValue)
            return (int)number;
        throw new JsonException($"Value '{text}' is not a valid integer.");
    }

    public override void Write(Utf8JsonWriter writer, int value, JsonSerializerOptions options) => writer.WriteNumberValue(value);
}
