namespace Quenvar.Engine;

public static partial class SaveStore
{
    /// <summary>
    /// Saves and backs up. When that fails, does both again from what can still be read, and gives false so that the caller can report it;
    /// <paramref name="beforeRetry"/> may change the value first. A second failure throws.
    /// </summary>
    public static bool SaveSafely<T>(string key, string file, T value, Action? beforeRetry = null, SaveSettings? settings = null)
    {
        if (IsFrozen) return true;
        try
        {
            Save(key, file, value, settings);
            BackUp(file, settings);
            return true;
        }
        catch (Exception failure)
        {
            Log.Warning($"Saving \"{file}\" failed and is tried again: {failure.Message}");
        }
        beforeRetry?.Invoke();
        var document = Repair(file, settings);
        document.Set(key, value);
        Write(file, document, settings);
        BackUp(file, settings);
        return false;
    }

    /// <summary>Loads a value; when the file or the value is damaged, from the backup; when that is no use either, gives the default.</summary>
    public static T LoadSafely<T>(string key, string file, T fallback, SaveSettings? settings = null)
    {
        var document = Repair(file, settings);
        try
        {
            return document.Get(key, fallback);
        }
        catch (SaveException failure)
        {
            Log.Warning($"Loading from \"{file}\" failed: {failure.Message}");
        }
        SaveDisk.KeepAside(PathOf(file), stays: true);
        try
        {
            return SaveDisk.Read(PathOf(file) + Backup) is { } backup ? Decode(backup, file + Backup, settings).Get(key, fallback) : fallback;
        }
        catch (SaveException)
        {
            return fallback;
        }
    }

    /// <summary>
    /// A copy of a file in memory, repaired if need be. Until <see cref="SaveCopy.Write"/> its changes stay in memory; all calls that
    /// name the file use this copy.
    /// </summary>
    public static SaveCopy KeepInMemory(string file, SaveSettings? settings = null)
    {
        if (!Copies.TryGetValue(file, out var copy)) Copies[file] = copy = new(file, settings, Repair(file, settings));
        return copy;
    }

    /// <summary>
    /// Opens a file, or its backup in its place, or a new one. What can't be read is kept aside; a disk that can't be written keeps nobody
    /// from playing on.
    /// </summary>
    static SaveDocument Repair(string file, SaveSettings? settings)
    {
        string path = PathOf(file);
        SaveDocument? document = null;
        try
        {
            return Open(file, settings);
        }
        catch (SaveException failure)
        {
            Log.Warning(failure.Message);
        }
        try
        {
            if (SaveDisk.Read(path + Backup) is { } content) document = Decode(content, file + Backup, settings);
            if (document is not null) Restore(file, settings);
        }
        catch (Exception failure) when (failure is SaveException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The backup of \"{file}\" can't take its place: {failure.Message}");
        }
        if (document is not null || IsFrozen) return document ?? new();
        SaveDisk.KeepAside(path);
        SaveDisk.KeepAside(path + Backup);
        return new();
    }
}
