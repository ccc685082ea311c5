using System.Buffers;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Quenvar.Engine;

/// <summary>
/// How configuration is read: snake_case names unless a member declares its own, numbers and switches also as text,
/// enumerations by their texts or numbers, dates in local time. Unknown members and nulls change nothing.
/// </summary>
public static class ConfigurationJson
{
    public static readonly JsonSerializerOptions Options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        IncludeFields = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Converters = { new TextEnumConverter(), new TextBoolConverter(), new LocalDateConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepEarlierEnumValues } },
    };

    public static T? Read<T>(string text, JsonSerializerOptions? options = null) =>
        JsonSerializer.Deserialize<T>(WithoutNulls(text), options ?? Options);

    public static object? Read(string text, Type type) => JsonSerializer.Deserialize(WithoutNulls(text), type, Options);

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    /// <summary>A null would overwrite a text and fail on a number, so the reader never gets to see one.</summary>
    static ReadOnlySpan<byte> WithoutNulls(string text)
    {
        var kept = new ArrayBufferWriter<byte>(text.Length + 1);
        using var writer = new Utf8JsonWriter(kept, new JsonWriterOptions { SkipValidation = true });
        var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text));
        string? name = null;
        while (reader.Read())
        {
            if (reader.TokenType == JsonTokenType.PropertyName)
            {
                name = reader.GetString();
                continue;
            }
            bool isEmptyMember = name != null && reader.TokenType == JsonTokenType.Null;
            if (!isEmptyMember)
            {
                if (name != null) writer.WritePropertyName(name);
                CopyToken(ref reader, writer);
            }
            name = null;
        }
        writer.Flush();
        return kept.WrittenSpan;
    }

    static void CopyToken(ref Utf8JsonReader reader, Utf8JsonWriter writer)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject: writer.WriteStartObject(); break;
            case JsonTokenType.EndObject: writer.WriteEndObject(); break;
            case JsonTokenType.StartArray: writer.WriteStartArray(); break;
            case JsonTokenType.EndArray: writer.WriteEndArray(); break;
            case JsonTokenType.String: writer.WriteStringValue(reader.GetString()); break;
            default: writer.WriteRawValue(reader.ValueSpan, skipInputValidation: true); break;
        }
    }

    /// <summary>TextEnumConverter.Unreadable is how a forgiving converter says "leave the member as it is".</summary>
    static void KeepEarlierEnumValues(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
        {
            bool isEnum = (Nullable.GetUnderlyingType(member.PropertyType) ?? member.PropertyType).IsEnum;
            if (!isEnum || member.Set is not { } set) continue;
            member.Set = (owner, value) =>
            {
                bool isUnreadable = value is Enum read && TextEnumConverter.IsUnreadable(read);
                if (!isUnreadable) set(owner, value);
            };
        }
    }
}
