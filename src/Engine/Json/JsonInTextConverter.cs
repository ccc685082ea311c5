using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quenvar.Engine;

/// <summary>
/// Reads a value of any type whose JSON travels as text inside a string, the way services that only know texts
/// send maps, records and lists. Writes it as plain JSON.
/// </summary>
public abstract class JsonInTextConverter : JsonConverterFactory
{
    /// <summary>Called for a value that is no string. Returning leaves the member empty, throwing fails the whole read.</summary>
    protected abstract void OnNoText(JsonTokenType kind, string value);

    public override bool CanConvert(Type type) => true;

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Converter<>).MakeGenericType(type), this)!;

    sealed class Converter<T>(JsonInTextConverter rules) : JsonConverter<T>
    {
        public override T? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType == JsonTokenType.String)
                return ConfigurationJson.Read<T>(reader.GetString()!, options);
            var isScalar = reader.TokenType is JsonTokenType.Number or JsonTokenType.True or JsonTokenType.False;
            rules.OnNoText(reader.TokenType, isScalar ? Encoding.UTF8.GetString(reader.ValueSpan) : "");
            reader.Skip();
            return default;
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, value, options);
    }
}
