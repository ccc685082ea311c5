using System.Text.Json;

namespace ZandrelSDK;

/// <summary>
/// Reads and writes the service layer's few files, each a record or a bare text or number. A disk that fails costs a log line, never the caller.
/// </summary>
public static class FileUtils
{
    static readonly Dictionary<FileType, string> FileNames = new()
    {
        [FileType.MainFolder] = "Zandrel",
        [FileType.ZandrelDataQueue] = "ZandrelDataQueue.json",
        [FileType.ZandrelId] = "ZandrelId.json",
        [FileType.OpenResponseCache] = "OpenResponseCacheFile.json",
        [FileType.OfflineSession] = DesktopNativeSide.OfflineSessionFile,
        [FileType.FirstInstallTime] = DesktopNativeSide.FirstInstallFile,
    };

    /// <summary>The folder with all files of the service layer.</summary>
    public static SaveSubfolder Folder { get; } = new(FileNames[FileType.MainFolder]);

    public static string DataFolder => Folder.FullPath;

    public static bool HasDataFolder => Folder.Exists;

    public static bool IsFileExists(FileType type) => Folder.Has(FileNames[type]);

    /// <summary>
    /// What the file holds; the default without a readable file.
    /// One that holds something else is the caller's to judge: a <see cref="JsonException"/>.
    /// </summary>
    public static T? ReadFromFile<T>(FileType type)
    {
        try
        {
            if (Folder.Read(FileNames[type]) is { } text)
            {
                bool isBareText = typeof(T) == typeof(string);
                return isBareText ? (T)(object)text : ServerJson.Read<T>(text);
            }
            ZandrelLogger.Log($"There is no file {FileNames[type]}.");
        }
        catch (SaveException failure)
        {
            ZandrelLogger.LogWarning(failure.Message);
        }
        return default;
    }

    public static void SaveToFile<T>(FileType type, T value)
    {
        if (Folder.Write(FileNames[type], value as string ?? ServerJson.Write(value)))
            ZandrelLogger.Log($"Saved file {Path.Combine(DataFolder, FileNames[type])}");
    }

    /// <summary>Deletes all files of the service layer. The next start is that of a new installation.</summary>
    public static void DeleteFiles()
    {
        if (HasDataFolder) Folder.Delete();
        else ZandrelLogger.LogWarning("No files were found to be deleted.");
    }
}
