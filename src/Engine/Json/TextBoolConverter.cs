/*
 * Lets a JSON string stand for a switch, so "True" reads like true, while writing gives a plain
 * JSON true or false.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quenvar.Engine;

/// <summary>Reads a switch from true, false or their texts in any letter case.</summary>
sealed class TextBoolConverter : JsonConverter<bool>
{
    public override bool Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.String) return reader.GetBoolean();
        string? text = reader.GetString();
        // White space around the word is ignored too, but "1" or an empty text fails.
        return bool.TryParse(text, out bool value) ? value : throw new JsonException($"'{text}' is neither true nor false.");
    }

    public override void Write(Utf8JsonWriter writer, bool value, JsonSerializerOptions options) => writer.WriteBooleanValue(value);
}
