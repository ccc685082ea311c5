namespace Quenvar.Engine;

/// <summary>A save file held in memory: reading and saving are cheap, the disk changes only with <see cref="Write"/>.</summary>
public sealed class CachedSave
{
    readonly string _file;
    readonly SaveEncryption? _encryption;

    internal CachedSave(string file, SaveEncryption? encryption, SaveDocument document)
    {
        _file = file;
        _encryption = encryption;
        Document = document;
    }

    internal SaveDocument Document { get; set; }

    public bool Has(string key) => Document.Has(key);

    public T Load<T>(string key, T fallback) => Document.Get(key, fallback);

    public void Save<T>(string key, T value) => Document.Set(key, value);

    public void SetAll<T>(Dictionary<string, T> values) => Document.SetAll(values);

    /// <summary>Writes and backs up the file if anything changed; a failure is tried once more, then throws.</summary>
    public void Write()
    {
        if (!Document.IsChanged) return;
        try
        {
            SaveStore.WriteWithBackup(_file, Document, _encryption);
        }
        catch (Exception failure)
        {
            Log.Warning($"Saving \"{_file}\" failed and is tried again: {failure.Message}");
            SaveStore.WriteWithBackup(_file, Document, _encryption);
        }
    }
}
