using System.Text.Json;

namespace Quenvar.Engine;

/// <summary>Knows the files in the folder of saves. In one that its owner chose there may be anything, so only what the game wrote counts.</summary>
static class SaveFiles
{
    public const string BackupExtension = ".backup";

    /// <summary>No file that the game wrote is larger.</summary>
    const int MaxFileBytes = 64 << 20;

    /// <summary>The finished files of a folder, without those that were put aside.</summary>
    public static IEnumerable<string> FindIn(string folder)
    {
        AtomicFiles.WaitForDisk();
        return Directory.Exists(folder) ? Directory.EnumerateFiles(folder).Where(MayBeSave).Where(IsOurs) : [];
    }

    /// <summary>
    /// Reads all save files once, so that they can be written again should the folder vanish. Gives the first thing that is there but can't be read,
    /// a chosen folder that can't be made, or null: whoever began a new game instead would overwrite the old one.
    /// </summary>
    public static string? FindUnreadable(string folder)
    {
        string beingRead = folder;
        try
        {
            if (Folders.AreChosen) Folders.Create(folder); // fails on a drive that isn't there, and that may hold a game
            // Where a folder can't be entered nothing seems to be in it.
            foreach (string path in Directory.EnumerateFiles(folder).Where(MayBeSave))
            {
                bool isOurs = IsOurs(path) || Path.Exists(SaveFileOf(path) + BackupExtension);
                if (!isOurs) continue;
                beingRead = path;
                AtomicFiles.Read(path);
            }
            return null;
        }
        catch (DirectoryNotFoundException) when (!Folders.AreChosen)
        {
            return null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or SaveException)
        {
            return beingRead;
        }
    }

    /// <summary>Deletes the game's files in a folder. Links are removed, not followed; what can't be deleted is logged and left.</summary>
    public static void Erase(string folder, Func<FileSystemInfo, bool>? isKept)
    {
        if (!Directory.Exists(folder)) return;
        // A damaged file is known by its backup, so all are looked at before the first one goes.
        var ours = new DirectoryInfo(folder).EnumerateFileSystemInfos()
            .Where(static entry => entry is DirectoryInfo
                ? !Folders.AreSavesMoved || SaveSubfolder.Names.Contains(entry.Name)
                : IsOurs(entry.FullName))
            .ToList();
        AtomicFiles.Forget(folder);
        foreach (var entry in ours)
        {
            if (SaveClaim.IsClaimFile(entry.Name) || isKept?.Invoke(entry) == true) continue;
            try
            {
                AtomicFiles.Insist(() =>
                {
                    if (entry is DirectoryInfo { LinkTarget: null } inner) inner.Delete(recursive: true);
                    else entry.Delete();
                });
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Log.Exception(failure, $"Erasing {entry.Name}");
            }
        }
    }

    /// <summary>Refuses a folder that can't be one of saves alone.</summary>
    public static void ThrowUnlessErasable(string folder)
    {
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        bool isOurs = folder.Length > 0 && Path.GetPathRoot(folder) != folder && !Holds(folder, home) && !Holds(folder, Folders.Data);
        if (!isOurs || new DirectoryInfo(folder).LinkTarget is not null)
            throw new InvalidOperationException($"\"{folder}\" is not a folder of saves alone and will not be erased.");
    }

    /// <summary>Whether a file can be a finished save, by its name and size. Others in the folder aren't read.</summary>
    static bool MayBeSave(string path)
    {
        string name = Path.GetFileName(path);
        return new FileInfo(path).Length <= MaxFileBytes
            && !name.EndsWith(AtomicFiles.UnfinishedExtension, StringComparison.Ordinal)
            && !name.Contains(AtomicFiles.DamagedExtension)
            && !SaveClaim.IsClaimFile(name);
    }

    static bool IsOurs(string path) => !Folders.AreSavesMoved || HoldsSave(SaveFileOf(path)) || HoldsSave(SaveFileOf(path) + BackupExtension);

    /// <summary>The save file that a backup, a damaged or an unfinished one belongs to.</summary>
    static string SaveFileOf(string path)
    {
        int damagedIndex = path.LastIndexOf(AtomicFiles.DamagedExtension, StringComparison.Ordinal);
        if (damagedIndex > 0) path = path[..damagedIndex];
        foreach (string tail in new[] { AtomicFiles.UnfinishedExtension, BackupExtension })
            if (path.EndsWith(tail, StringComparison.Ordinal)) path = path[..^tail.Length];
        return path;
    }

    static bool HoldsSave(string path)
    {
        try
        {
            using var file = File.OpenRead(path);
            // Most files of others are known by their size or first letter, without reading them.
            if (file.Length > MaxFileBytes || file.ReadByte() is not ('{' or 'Q')) return false;
            file.Position = 0;
            byte[] content = new byte[file.Length];
            file.ReadExactly(content);
            return SaveCipher.IsEncrypted(content) || SaveDocument.Parse(content).Count > 0;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or JsonException or InvalidOperationException)
        {
            return false;
        }
    }

    static bool Holds(string folder, string other)
    {
        if (other.Length == 0) return false;
        string way = Path.GetRelativePath(folder, other);
        return !way.StartsWith("..", StringComparison.Ordinal) && !Path.IsPathRooted(way);
    }
}
