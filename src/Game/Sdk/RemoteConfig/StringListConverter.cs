using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using Quenvar.Engine;

namespace ZandrelSDK.Core.Utilities.Converters;

/// <summary>Reads a list from the JSON text inside a string. Anything else is an error.</summary>
public sealed class StringListConverter : JsonInTextConverter
{
    protected override void OnNoText(JsonTokenType kind, string value) => throw new JsonException($"Not an string of array: {kind} {value}");
}

/// <summary>Reads and writes dates in a form of one's own.</summary>
public sealed class DateConverter(string format) : JsonConverter<DateTime>
{
    public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        DateTime.ParseExact(reader.GetString()!, format, CultureInfo.InvariantCulture);

    public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) =>
        writer.WriteStringValue(value.ToString(format, CultureInfo.InvariantCulture));
}
