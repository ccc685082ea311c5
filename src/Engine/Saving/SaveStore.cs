using System.Security.Cryptography;
using System.Text.Json;

namespace Quenvar.Engine;

/// <summary>
/// Files of keys in the save folder. A missing key or file gives the default; a damaged file, other encryption or a value of another
/// kind throws a <see cref="SaveException"/>. A missing file whose backup exists counts as damaged.
/// </summary>
public static class SaveStore
{
    /// <summary>The file that is meant where a call names none.</summary>
    public const string DefaultFile = "Saves";

    static readonly Dictionary<string, CachedSave> Copies = [];

    /// <summary>
    /// Where files with a damaged value were kept in this run. The same value is asked for again and again, but the file is kept only once.
    /// </summary>
    static readonly Dictionary<string, string> KeptAside = [];

    static SaveStore() => Statics.OnReset(() =>
    {
        Copies.Clear();
        KeptAside.Clear();
        LostFiles.Clear();
        DefaultEncryption = SaveEncryption.Plain;
        IsFrozen = false;
    });

    /// <summary>The settings of all calls that give none; chosen once at start.</summary>
    public static SaveEncryption DefaultEncryption { get; set; } = SaveEncryption.Plain;

    /// <summary>Whether writing is forbidden for the rest of the run.</summary>
    public static bool IsFrozen { get; private set; }

    /// <summary>Whether frames go on while the disk works; reading and order stay the same. The program switches it on, tests wait.</summary>
    public static bool WritesInBackground
    {
        get => AtomicFiles.WritesInBackground;
        set => AtomicFiles.WritesInBackground = value;
    }

    /// <summary>Whether nothing was ever saved in this folder.</summary>
    public static bool IsEmpty => !SaveFiles.FindIn(Folders.Saves).Any();

    /// <summary>Whether something that was saved is not on the disk, because it is full or can't be written.</summary>
    public static bool IsFailing => AtomicFiles.IsFailing;

    /// <summary>Where damaged files were kept that couldn't be repaired, not even from their backups.</summary>
    public static List<string> LostFiles { get; } = [];

    /// <summary>From now on every write, backup and deletion is silently left out, so that no late saver writes old data back.</summary>
    public static void Freeze() => IsFrozen = true;

    public static bool Has(string key, string file = DefaultFile, SaveEncryption? encryption = null) => Open(file, encryption).Has(key);

    public static T Load<T>(string key, T fallback) => Load(key, DefaultFile, fallback);

    public static T Load<T>(string key, string file, T fallback, SaveEncryption? encryption = null) => Open(file, encryption).Get(key, fallback);

    public static void Save<T>(string key, T value) => Save(key, DefaultFile, value);

    public static void Save<T>(string key, string file, T value, SaveEncryption? encryption = null)
    {
        if (IsFrozen) return;
        var document = Open(file, encryption);
        document.Set(key, value);
        Write(file, document, encryption);
    }

    public static void DeleteKey(string key, string file = DefaultFile, SaveEncryption? encryption = null)
    {
        if (IsFrozen) return;
        var document = Open(file, encryption);
        document.Remove(key);
        if (document.IsChanged) Write(file, document, encryption);
    }

    /// <summary>Whether the file or its backup is there, readable or not.</summary>
    public static bool HasFile(string file = DefaultFile) =>
        AtomicFiles.Exists(PathOf(file)) || AtomicFiles.Exists(PathOf(file) + SaveFiles.BackupExtension);

    /// <summary>Keeps other programs off the save folder until this one ends, however it ends. False if another one has it.</summary>
    public static bool TryClaim() => SaveClaim.TryTake(Folders.Saves);

    /// <summary>A file or folder of the game's that is there but can't be read, such as after a start as another user; null if all is well.</summary>
    public static string? FindUnreadable() => SaveFiles.FindUnreadable(Folders.Saves) ?? Preferences.FindUnreadable();

    /// <summary>Whether there are encrypted files, and these settings open no file at all: the password is another one.</summary>
    public static bool IsLocked(SaveEncryption encryption)
    {
        bool isAnyEncrypted = false;
        foreach (string path in SaveFiles.FindIn(Folders.Saves))
        {
            try
            {
                if (AtomicFiles.Read(path) is not { } content) continue;
                isAnyEncrypted |= SaveCipher.IsEncrypted(content);
                Decode(content, Path.GetFileName(path), encryption);
                return false;
            }
            catch (SaveException) { }
        }
        return isAnyEncrypted;
    }

    /// <summary>Puts the backup in the file's place and keeps the replaced file aside. False when there is no backup.</summary>
    public static bool TryRestoreBackup(string file = DefaultFile, SaveEncryption? encryption = null)
    {
        string path = PathOf(file);
        if (IsFrozen || AtomicFiles.Read(path + SaveFiles.BackupExtension) is not { } content) return false;
        var document = Decode(content, file + SaveFiles.BackupExtension, encryption);
        AtomicFiles.KeepAside(path);
        AtomicFiles.Write(path, content);
        if (Copies.TryGetValue(file, out var copy)) copy.Document = document;
        return true;
    }

    /// <summary>Waits until all that was saved is on the disk; the last thing the program does.</summary>
    public static void WaitForDisk() => AtomicFiles.WaitForDisk();

    /// <summary>
    /// Saves and backs up. When that fails, does both again from what can still be read, and gives false so that the caller can report it;
    /// <paramref name="beforeRetry"/> may change the value first. A disk that fails again is logged and <see cref="IsFailing"/>: play goes on.
    /// </summary>
    public static bool SaveSafely<T>(string key, string file, T value, Action? beforeRetry = null, SaveEncryption? encryption = null)
    {
        if (IsFrozen) return true;
        try
        {
            var document = Open(file, encryption);
            document.Set(key, value);
            WriteWithBackup(file, document, encryption);
            return true;
        }
        catch (Exception failure)
        {
            Log.Warning($"Saving \"{file}\" failed and is tried again: {failure.Message}");
        }
        beforeRetry?.Invoke();
        try
        {
            var repaired = OpenOrRepair(file, encryption);
            repaired.Set(key, value);
            WriteWithBackup(file, repaired, encryption);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Exception(failure, $"Saving \"{file}\"");
        }
        return false;
    }

    /// <summary>Loads a value; if the file or the value is damaged, from the backup; if that is no use either, gives the default.</summary>
    public static T LoadSafely<T>(string key, string file, T fallback, SaveEncryption? encryption = null)
    {
        var document = OpenOrRepair(file, encryption);
        try
        {
            return document.Get(key, fallback);
        }
        catch (SaveException failure)
        {
            Log.Warning($"Loading from \"{file}\" failed: {failure.Message}");
        }
        string? aside = KeepAsideOnce(file);
        try
        {
            if (AtomicFiles.Read(PathOf(file) + SaveFiles.BackupExtension) is { } backup)
                return Decode(backup, file + SaveFiles.BackupExtension, encryption).Get(key, fallback);
        }
        catch (SaveException failure)
        {
            Log.Warning(failure.Message);
        }
        if (aside is not null && !LostFiles.Contains(aside)) LostFiles.Add(aside);
        return fallback;
    }

    /// <summary>
    /// A copy of a file in memory, repaired if need be.
    /// Until <see cref="CachedSave.Write"/> its changes stay in memory; all calls that name the file use this copy.
    /// </summary>
    public static CachedSave KeepInMemory(string file, SaveEncryption? encryption = null)
    {
        if (!Copies.TryGetValue(file, out var copy)) Copies[file] = copy = new(file, encryption, OpenOrRepair(file, encryption));
        return copy;
    }

    /// <summary>Deletes all saves and forbids further writes. In a folder that was chosen by its owner all other files stay.</summary>
    /// <param name="isKept">Asked for every file and folder; true leaves it.</param>
    public static void EraseEverything(Func<FileSystemInfo, bool>? isKept = null)
    {
        SaveFiles.ThrowUnlessErasable(Folders.Saves);
        Freeze();
        WaitForDisk();
        SaveFiles.Erase(Folders.Saves, isKept);
    }

    /// <summary>Writes a file first and then its backup, from the same bytes.</summary>
    internal static void WriteWithBackup(string file, SaveDocument document, SaveEncryption? encryption)
    {
        if (!IsFrozen) AtomicFiles.Write(PathOf(file) + SaveFiles.BackupExtension, Write(file, document, encryption));
    }

    static ReadOnlySpan<byte> Write(string file, SaveDocument document, SaveEncryption? encryption)
    {
        var content = document.ToBytes();
        if ((encryption ?? DefaultEncryption).Password is { } password) content = SaveCipher.Encrypt(content, password);
        AtomicFiles.Write(PathOf(file), content);
        document.IsChanged = false;
        return content;
    }

    static SaveDocument Open(string file, SaveEncryption? encryption)
    {
        if (Copies.TryGetValue(file, out var copy)) return copy.Document;
        string path = PathOf(file);
        if (AtomicFiles.Read(path) is { } content) return Decode(content, file, encryption);
        if (AtomicFiles.Exists(path + SaveFiles.BackupExtension))
            throw new SaveException($"The save file \"{file}\" is missing, but its backup is there.");
        return new();
    }

    /// <summary>
    /// Opens a file, or its backup in its place, or a new one.
    /// What can't be read is kept aside; a disk that can't be written keeps nobody from playing on.
    /// </summary>
    static SaveDocument OpenOrRepair(string file, SaveEncryption? encryption)
    {
        try
        {
            return Open(file, encryption);
        }
        catch (SaveException failure)
        {
            Log.Warning(failure.Message);
        }
        string path = PathOf(file);
        SaveDocument? document = null;
        try
        {
            if (AtomicFiles.Read(path + SaveFiles.BackupExtension) is { } content)
                document = Decode(content, file + SaveFiles.BackupExtension, encryption);
            if (document is not null) TryRestoreBackup(file, encryption);
        }
        catch (Exception failure) when (failure is SaveException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The backup of \"{file}\" can't take its place: {failure.Message}");
        }
        if (document is not null || IsFrozen) return document ?? new();
        foreach (string lost in new[] { path, path + SaveFiles.BackupExtension })
            if (AtomicFiles.KeepAside(lost) is { } aside) LostFiles.Add(aside);
        return new();
    }

    /// <summary>Keeps a copy of a file with a damaged value; gives its name, or null if it can't be kept.</summary>
    static string? KeepAsideOnce(string file)
    {
        if (KeptAside.TryGetValue(file, out string? known)) return known;
        string? aside = AtomicFiles.KeepAside(PathOf(file), keepsOriginal: true);
        if (aside is not null) KeptAside[file] = aside;
        return aside;
    }

    static SaveDocument Decode(byte[] content, string file, SaveEncryption? encryption)
    {
        string? password = (encryption ?? DefaultEncryption).Password;
        bool isEncrypted = SaveCipher.IsEncrypted(content), shouldBeEncrypted = password is not null;
        if (isEncrypted != shouldBeEncrypted)
            throw new SaveException($"The save file \"{file}\" is {(isEncrypted ? "encrypted" : "not encrypted")}.");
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
