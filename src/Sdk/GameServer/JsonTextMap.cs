using System.Text.Json;
using ZandrelSDK;

namespace Quenvar.Sdk;

/// <summary>A text of JSON that comes with a record, read as a map when it is set. One that can't be read changes nothing.</summary>
sealed class JsonTextMap
{
    public string Text { get; private set; } = "";

    public IReadOnlyDictionary<string, object?>? Map { get; private set; }

    public void Set(string text)
    {
        Text = text;
        if (text.Length == 0) return;
        if (CompactJson.Read(text) is IReadOnlyDictionary<string, object?> map) Map = map;
        else ZandrelLogger.LogException(new JsonException("The metadata of a record can't be read."));
    }

    /// <summary>The text of this entry; null if there is none.</summary>
    public string? Find(string key) => Map?.GetValueOrDefault(key) is { } value ? Utils.InvariantCultureToString(value) : null;
}
