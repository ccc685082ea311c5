using System.Text.Json;

namespace ZandrelSDK.Core.Utilities.Converters;

/// <summary>
/// Reads a map of texts from the JSON text inside a string.
/// It may also be a list whose entries have a "Key" and a "Value", as tools write that know no maps.
/// </summary>
public sealed class DictionaryConverter2 : JsonConverter<Dictionary<string, string>>
{
    public override Dictionary<string, string>? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        using var json = reader.TokenType == JsonTokenType.String ? JsonDocument.Parse(reader.GetString()!) : JsonDocument.ParseValue(ref reader);
        var map = json.RootElement;
        return map.ValueKind switch
        {
            JsonValueKind.Object => map.EnumerateObject().ToDictionary(entry => entry.Name, entry => entry.Value.ToString()),
            JsonValueKind.Array => map.EnumerateArray()
                .ToDictionary(entry => $"{entry.GetProperty("Key")}", entry => $"{entry.GetProperty("Value")}"),
            _ => null,
        };
    }

    public override void Write(Utf8JsonWriter writer, Dictionary<string, string> value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, value, options);
}
