namespace Quenvar.Engine;

public static partial class SaveStore
{
    /// <summary>
    /// Deletes all that lies in the save folder and forbids further writes. Links are removed, not followed; what can't be deleted is
    /// logged and left. Refuses a folder that is not the game's alone.
    /// </summary>
    /// <param name="isKept">Asked for every file and folder; true leaves it.</param>
    public static void EraseEverything(Func<FileSystemInfo, bool>? isKept = null)
    {
        string folder = Folders.Saves;
        CheckErasable(folder);
        Freeze();
        Settle();
        if (!Directory.Exists(folder)) return;
        foreach (var entry in new DirectoryInfo(folder).EnumerateFileSystemInfos())
        {
            if (isKept?.Invoke(entry) == true) continue;
            try
            {
                if (entry is DirectoryInfo { LinkTarget: null } inner) inner.Delete(recursive: true);
                else entry.Delete();
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Log.Exception(failure, $"Erasing {entry.Name}");
            }
        }
    }

    internal static void CheckErasable(string folder)
    {
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        bool isOurs = folder.Length > 0 && Path.GetPathRoot(folder) != folder && !Holds(folder, home) && !Holds(folder, Folders.Data);
        if (!isOurs || new DirectoryInfo(folder).LinkTarget is not null)
            throw new InvalidOperationException($"\"{folder}\" is not a folder of saves alone and will not be erased.");
    }

    static bool Holds(string folder, string other) =>
        other.Length > 0 && !Path.GetRelativePath(folder, other).StartsWith("..", StringComparison.Ordinal)
        && !Path.IsPathRooted(Path.GetRelativePath(folder, other));
}
