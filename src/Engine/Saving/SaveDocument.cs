using System.Buffers;
using System.Text.Json;

namespace Quenvar.Engine;

/// <summary>
/// The keys of one save file in memory, each as finished JSON beside its kind, so that writing a file costs no more than
/// copying what did not change. On disk: {"key":{"int":5}, ...}.
/// </summary>
sealed class SaveDocument
{
    /// <summary>Room for a value to grow, as a part of its length: a number that gains a digit needs no new memory.</summary>
    const int BytesPerSpareByte = 32;

    static readonly JsonWriterOptions CompactOptions = new() { SkipValidation = true, Encoder = SaveJson.Options.Encoder };
    static readonly ArrayBufferWriter<byte> Buffer = new(4096);
    static readonly Utf8JsonWriter Writer = new(Buffer, CompactOptions);

    readonly OrderedDictionary<string, Entry> _values = [];

    public int Count => _values.Count;

    /// <summary>Whether a value changed since this was last set to false.</summary>
    public bool IsChanged { get; set; }

    /// <summary>Reads a file's text; anything that is not a whole document is damage.</summary>
    public static SaveDocument Parse(ReadOnlyMemory<byte> text)
    {
        var document = new SaveDocument();
        var reader = new Utf8JsonReader(text.Span);
        ReadNext(ref reader, JsonTokenType.StartObject);
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            string key = reader.GetString()!;
            ReadNext(ref reader, JsonTokenType.StartObject);
            ReadNext(ref reader, JsonTokenType.PropertyName);
            var kind = SaveKinds.Parse(ref reader) ?? throw NoSaveFile();
            reader.Read();
            int start = (int)reader.TokenStartIndex;
            reader.Skip();
            document._values[key] = new(kind, text[start..(int)reader.BytesConsumed]);
            ReadNext(ref reader, JsonTokenType.EndObject);
        }
        bool isWhole = reader.TokenType == JsonTokenType.EndObject && !reader.Read();
        return isWhole ? document : throw NoSaveFile();
    }

    public bool Has(string key) => _values.ContainsKey(key);

    public T Get<T>(string key, T fallback)
    {
        if (!_values.TryGetValue(key, out var value)) return fallback;
        if (value.Kind != SaveKinds.For<T>.Kind)
            throw new SaveException($"\"{key}\" is stored as {value.Kind.ToName()} and can't be read as {SaveKinds.For<T>.Kind.ToName()}.");
        try
        {
            var found = SaveJson.Read<T>(value.Json.Span);
            if (found is null && fallback is not null) throw new SaveException($"\"{key}\" is empty.");
            return found!;
        }
        catch (Exception failure) when (failure is JsonException or NotSupportedException or FormatException or ArgumentException)
        {
            throw new SaveException($"\"{key}\" can't be read: {failure.Message}", failure);
        }
    }

    public void Set<T>(string key, T value)
    {
        ResetBuffer();
        SaveJson.Write(Writer, value);
        Writer.Flush();
        Keep(key, SaveKinds.For<T>.Kind, Buffer.WrittenSpan);
    }

    /// <summary>Sets all values in one call of the serializer, which needs memory for each call.</summary>
    public void SetAll<T>(Dictionary<string, T> values)
    {
        ResetBuffer();
        SaveJson.WriteList(Writer, values.Values);
        Writer.Flush();
        var list = Buffer.WrittenSpan;
        var reader = new Utf8JsonReader(list);
        reader.Read();
        foreach (string key in values.Keys)
        {
            reader.Read();
            int start = (int)reader.TokenStartIndex;
            reader.Skip();
            Keep(key, SaveKinds.For<T>.Kind, list[start..(int)reader.BytesConsumed]);
        }
    }

    public void Remove(string key) => IsChanged |= _values.Remove(key);

    /// <summary>The file's text, which is good until a document is changed or written again.</summary>
    public ReadOnlySpan<byte> ToBytes()
    {
        ResetBuffer();
        Writer.WriteStartObject();
        foreach (var (key, value) in _values)
        {
            Writer.WriteStartObject(key);
            Writer.WritePropertyName(value.Kind.ToName());
            Writer.WriteRawValue(value.Json.Span, skipInputValidation: true);
            Writer.WriteEndObject();
        }
        Writer.WriteEndObject();
        Writer.Flush();
        return Buffer.WrittenSpan;
    }

    void Keep(string key, SaveKind kind, ReadOnlySpan<byte> json)
    {
        if (_values.TryGetValue(key, out var old) && old.Kind == kind && old.Json.Span.SequenceEqual(json)) return;
        byte[] room = old.Room is { } own && own.Length >= json.Length ? own : new byte[json.Length + json.Length / BytesPerSpareByte];
        json.CopyTo(room);
        _values[key] = new(kind, room.AsMemory(0, json.Length), room);
        IsChanged = true;
    }

    static void ReadNext(ref Utf8JsonReader reader, JsonTokenType expected)
    {
        if (!reader.Read() || reader.TokenType != expected) throw NoSaveFile();
    }

    static JsonException NoSaveFile() => new("This is no save file.");

    static void ResetBuffer()
    {
        Buffer.ResetWrittenCount();
        Writer.Reset();
    }

    /// <summary>A value and, unless it still lies in the text that was read, the memory that is its own.</summary>
    readonly record struct Entry(SaveKind Kind, ReadOnlyMemory<byte> Json, byte[]? Room = null);
}
