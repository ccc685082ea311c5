/*
 * Creates a converter for each enumeration type, which finds members and texts in EnumText. What
 * matches no member throws if IsStrict is true; otherwise Read returns a marker number.
 * ConfigurationJson recognises that marker through IsUnreadable and skips the setter, so the
 * member keeps its earlier value.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quenvar.Engine;

/// <summary>Reads enumerations from their texts or numbers, as values and as the keys of maps.</summary>
public class TextEnumConverter : JsonConverterFactory
{
    /// <summary>
    /// No enumeration may give a member this number, or that member would count as unreadable.
    /// </summary>
    const int UnreadableNumber = int.MinValue;

    /// <summary>Whether a text that means nothing fails the whole read; otherwise it leaves the member as it is.</summary>
    protected virtual bool IsStrict => true;

    public override bool CanConvert(Type type) => type.IsEnum;

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Converter<>).MakeGenericType(type), [IsStrict])!;

    internal static bool IsUnreadable(Enum value) => Convert.ToInt64(value, CultureInfo.InvariantCulture) == UnreadableNumber;

    sealed class Converter<T>(bool isStrict) : JsonConverter<T> where T : struct, Enum
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            // A fraction, a number beyond int or another kind of token becomes null, which TryRead
            // rejects.
            var text = reader.TokenType switch
            {
                JsonTokenType.String => reader.GetString(),
                JsonTokenType.Number => reader.TryGetInt32(out var number) ? number.ToString(CultureInfo.InvariantCulture) : null,
                _ => null,
            };
            if (EnumText<T>.TryRead(text, out var member))
                return member;
            if (isStrict)
                throw new JsonException($"'{text}' is no {typeof(T).Name}.");
            // Moves to the end of an object or array, since a converter has to consume its whole
            // value.
            reader.Skip();
            return (T)Enum.ToObject(typeof(T), UnreadableNumber);
        }

        /// <summary>
        /// Throws whatever IsStrict says, as a map key has no setter that could drop the marker.
        /// </summary>
        public override T ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            string? text = reader.GetString();
            return EnumText<T>.TryRead(text, out var member) ? member : throw new JsonException($"'{text}' is no {typeof(T).Name}.");
        }

        /// <summary>
        /// Gives the member's main text, never its AlsoReadAs one.
        /// </summary>
        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WriteStringValue(EnumText<T>.Of(value));

        public override void WriteAsPropertyName(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WritePropertyName(EnumText<T>.Of(value));
    }
}
