using System.Buffers;
using System.Text.Json;

namespace Quenvar.Engine;

/// <summary>
/// The keys of one save file in memory, each as finished JSON beside its kind, so that writing a file costs no more than
/// copying what did not change. On disk: {"key":{"int":5}, ...}.
/// </summary>
sealed class SaveDocument
{
    static readonly JsonWriterOptions Compact = new() { SkipValidation = true, Encoder = SaveJson.Options.Encoder };
    static readonly ArrayBufferWriter<byte> Buffer = new(4096);
    static readonly Utf8JsonWriter Writer = new(Buffer, Compact);

    readonly OrderedDictionary<string, (SaveKind Kind, ReadOnlyMemory<byte> Json)> _values = [];

    /// <summary>Whether a value changed since this was last set to false.</summary>
    public bool IsChanged { get; set; }

    /// <summary>Reads a file's text; anything that is not a whole document is damage.</summary>
    public static SaveDocument Parse(ReadOnlyMemory<byte> text)
    {
        var document = new SaveDocument();
        var reader = new Utf8JsonReader(text.Span);
        Expect(reader.Read() && reader.TokenType == JsonTokenType.StartObject);
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            string key = reader.GetString()!;
            Expect(reader.Read() && reader.TokenType == JsonTokenType.StartObject && reader.Read() && reader.TokenType == JsonTokenType.PropertyName);
            var kind = SaveKinds.Parse(ref reader);
            Expect(kind is not null && reader.Read());
            int start = (int)reader.TokenStartIndex;
            reader.Skip();
            document._values[key] = (kind!.Value, text[start..(int)reader.BytesConsumed]);
            Expect(reader.Read() && reader.TokenType == JsonTokenType.EndObject);
        }
        Expect(reader.TokenType == JsonTokenType.EndObject && !reader.Read());
        return document;
    }

    static void Expect(bool condition)
    {
        if (!condition) throw new JsonException("This is no save file.");
    }

    public bool Has(string key) => _values.ContainsKey(key);

    public T Get<T>(string key, T fallback)
    {
        if (!_values.TryGetValue(key, out var value)) return fallback;
        if (value.Kind != SaveKinds.For<T>.Kind)
            throw new SaveException($"\"{key}\" is stored as {value.Kind.Name()} and can't be read as {SaveKinds.For<T>.Kind.Name()}.");
        try
        {
            return SaveJson.Read<T>(value.Json.Span)!;
        }
        catch (Exception failure) when (failure is JsonException or NotSupportedException or FormatException)
        {
            throw new SaveException($"\"{key}\" can't be read: {failure.Message}", failure);
        }
    }

    public void Set<T>(string key, T value)
    {
        Begin();
        SaveJson.Write(Writer, value);
        Writer.Flush();
        var kind = SaveKinds.For<T>.Kind;
        if (_values.TryGetValue(key, out var old) && old.Kind == kind && old.Json.Span.SequenceEqual(Buffer.WrittenSpan)) return;
        _values[key] = (kind, Buffer.WrittenSpan.ToArray());
        IsChanged = true;
    }

    public void Remove(string key) => IsChanged |= _values.Remove(key);

    public byte[] ToBytes()
    {
        Begin();
        Writer.WriteStartObject();
        foreach (var (key, value) in _values)
        {
            Writer.WriteStartObject(key);
            Writer.WritePropertyName(value.Kind.Name());
            Writer.WriteRawValue(value.Json.Span, skipInputValidation: true);
            Writer.WriteEndObject();
        }
        Writer.WriteEndObject();
        Writer.Flush();
        return Buffer.WrittenSpan.ToArray();
    }

    static void Begin()
    {
        Buffer.ResetWrittenCount();
        Writer.Reset();
    }
}
