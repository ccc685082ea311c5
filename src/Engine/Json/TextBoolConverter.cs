using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quenvar.Engine;

/// <summary>Reads a switch from true, false or their texts in any letter case.</summary>
sealed class TextBoolConverter : JsonConverter<bool>
{
    public override bool Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        reader.TokenType != JsonTokenType.String ? reader.GetBoolean()
            : bool.TryParse(reader.GetString(), out var value) ? value
            : throw new JsonException($"'{reader.GetString()}' is neither true nor false.");

    public override void Write(Utf8JsonWriter writer, bool value, JsonSerializerOptions options) => writer.WriteBooleanValue(value);
}
