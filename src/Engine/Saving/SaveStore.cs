using System.Security.Cryptography;
using System.Text.Json;

namespace Quenvar.Engine;

/// <summary>
/// Files of keys in the save folder. A missing key or file gives the default; a damaged file, other encryption or a value of another
/// kind throws a <see cref="SaveException"/>. A missing file whose backup exists counts as damaged.
/// </summary>
public static partial class SaveStore
{
    /// <summary>The file of the calls that name none.</summary>
    public const string DefaultFile = "Saves";

    const string Backup = ".backup";

    static readonly Dictionary<string, SaveCopy> Copies = [];

    static SaveStore() => Statics.OnReset(() =>
    {
        Copies.Clear();
        (Defaults, IsFrozen) = (SaveSettings.Plain, false);
    });

    /// <summary>What calls without settings use; chosen once at start.</summary>
    public static SaveSettings Defaults { get; set; } = SaveSettings.Plain;

    /// <summary>Whether writing is forbidden for the rest of the run.</summary>
    public static bool IsFrozen { get; private set; }

    /// <summary>Whether frames go on while the disk works; reading and order stay the same. The program switches it on, tests wait.</summary>
    public static bool WritesInBackground
    {
        get => SaveDisk.InBackground;
        set => SaveDisk.InBackground = value;
    }

    /// <summary>From now on every write, backup and deletion is silently left out, so that no late saver writes old data back.</summary>
    public static void Freeze() => IsFrozen = true;

    public static bool Has(string key, string file = DefaultFile, SaveSettings? settings = null) => Open(file, settings).Has(key);

    public static T Load<T>(string key, T fallback) => Load(key, DefaultFile, fallback);

    public static T Load<T>(string key, string file, T fallback, SaveSettings? settings = null) => Open(file, settings).Get(key, fallback);

    public static void Save<T>(string key, T value) => Save(key, DefaultFile, value);

    public static void Save<T>(string key, string file, T value, SaveSettings? settings = null)
    {
        if (IsFrozen) return;
        var document = Open(file, settings);
        document.Set(key, value);
        Write(file, document, settings);
    }

    public static void DeleteKey(string key, string file = DefaultFile, SaveSettings? settings = null)
    {
        if (IsFrozen) return;
        var document = Open(file, settings);
        document.Remove(key);
        if (document.IsChanged) Write(file, document, settings);
    }

    /// <summary>Whether the file or its backup is there, readable or not.</summary>
    public static bool HasFile(string file = DefaultFile) => SaveDisk.Exists(PathOf(file)) || SaveDisk.Exists(PathOf(file) + Backup);

    /// <summary>Nothing was ever saved here.</summary>
    public static bool IsEmpty => !SaveDisk.HoldsAny(Folders.Saves);

    /// <summary>Deletes a file and its backup; the backup first, so that dying in between brings nothing back.</summary>
    public static void DeleteFile(string file = DefaultFile)
    {
        if (IsFrozen) return;
        if (Copies.TryGetValue(file, out var copy)) copy.Document = new();
        SaveDisk.Delete(PathOf(file) + Backup);
        SaveDisk.Delete(PathOf(file));
    }

    /// <summary>Makes the file as it is now its backup. A damaged file never replaces a good backup.</summary>
    public static void BackUp(string file = DefaultFile, SaveSettings? settings = null)
    {
        if (IsFrozen) return;
        string path = PathOf(file);
        byte[] content = SaveDisk.Read(path) ?? throw new SaveException($"There is no save file \"{file}\" to back up.");
        Decode(content, file, settings);
        SaveDisk.Write(path + Backup, content);
    }

    /// <summary>Puts the backup in the file's place and keeps the replaced file aside. False when there is no backup.</summary>
    public static bool Restore(string file = DefaultFile, SaveSettings? settings = null)
    {
        string path = PathOf(file);
        if (IsFrozen || SaveDisk.Read(path + Backup) is not { } content) return false;
        var document = Decode(content, file + Backup, settings);
        SaveDisk.KeepAside(path);
        SaveDisk.Write(path, content);
        if (Copies.TryGetValue(file, out var copy)) copy.Document = document;
        return true;
    }

    /// <summary>Waits until all that was saved is on the disk; the last thing the program does.</summary>
    public static void Settle() => SaveDisk.Settle();

    /// <summary>For tests: the next write of any file fails.</summary>
    public static void FailNextWrite() => SaveDisk.Interrupt = (path, _) =>
    {
        SaveDisk.Interrupt = null;
        throw new IOException($"{Path.GetFileName(path)} was not written, as asked for.");
    };

    internal static void Write(string file, SaveDocument document, SaveSettings? settings)
    {
        if (IsFrozen) return;
        byte[] content = document.ToBytes();
        if ((settings ?? Defaults).Password is { } password) content = SaveCipher.Encrypt(content, password);
        SaveDisk.Write(PathOf(file), content);
        document.IsChanged = false;
    }

    static SaveDocument Open(string file, SaveSettings? settings)
    {
        if (Copies.TryGetValue(file, out var copy)) return copy.Document;
        string path = PathOf(file);
        if (SaveDisk.Read(path) is { } content) return Decode(content, file, settings);
        if (SaveDisk.Exists(path + Backup)) throw new SaveException($"The save file \"{file}\" is missing, but its backup is there.");
        return new();
    }

    static SaveDocument Decode(byte[] content, string file, SaveSettings? settings)
    {
        string? password = (settings ?? Defaults).Password;
        if (SaveCipher.IsEncrypted(content) != password is not null)
            throw new SaveException($"The save file \"{file}\" is {(password is null ? "encrypted" : "not encrypted")}.");
        try
        {
            return SaveDocument.Parse(password is null ? content : SaveCipher.Decrypt(content, password));
        }
        catch (Exception failure) when (failure is JsonException or CryptographicException or InvalidOperationException)
        {
            string reason = failure is CryptographicException ? "damaged or has another password" : "damaged";
            throw new SaveException($"The save file \"{file}\" is {reason}: {failure.Message}", failure);
        }
    }

    static string PathOf(string file)
    {
        if (file is "" or "." or ".." || Path.GetFileName(file) != file) throw new ArgumentException($"\"{file}\" is no name for a save file.");
        return Path.Combine(Folders.Saves, file);
    }
}
