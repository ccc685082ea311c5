/*
 * Converts dates by one exact format and the invariant culture, so the machine's culture doesn't
 * change the text.
 */
using System.Globalization;
using System.Text.Json;

namespace ZandrelSDK.Core.Utilities.Converters;

/// <summary>Reads and writes dates in the given format, in local time.</summary>
public class DateConverter(string format) : JsonConverter<DateTime>
{
    /// <summary>
    /// Null text fails to parse too and ends in the JsonException; a token of another kind already
    /// throws in GetString.
    /// </summary>
    public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        DateTime.TryParseExact(reader.GetString(), format, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var date)
            ? date
            : throw new JsonException($"'{reader.GetString()}' is no date like {format}.");

    public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) =>
        writer.WriteStringValue(value.ToString(format, CultureInfo.InvariantCulture));
}
