namespace Quenvar.Engine;

/// <summary>
/// Names files that are whole on the disk and about to take their places. Dying on the way leaves the list, and the next program goes on with it:
/// what was written together is there together, such as a present and the mark that it was taken.
/// </summary>
static class SaveJournal
{
    /// <summary>The last line of a list that was written whole.</summary>
    const string EndLine = "/";

    public static void Write(string folder, IReadOnlyCollection<string> files)
    {
        if (files.Count < 2) return;
        using var file = new FileStream(PathIn(folder), FileMode.Create, FileAccess.Write);
        using (var text = new StreamWriter(file, leaveOpen: true))
            foreach (string line in files.Select(path => Path.GetRelativePath(folder, path)).Append(EndLine)) text.WriteLine(line);
        file.Flush(flushToDisk: true);
    }

    public static void Delete(string folder) => File.Delete(PathIn(folder));

    public static void Finish(string folder)
    {
        if (!File.Exists(PathIn(folder))) return;
        string[] lines = File.ReadAllLines(PathIn(folder));
        if (lines is [.. var files, EndLine])
        {
            foreach (string path in files.Select(file => Path.GetFullPath(file, folder)))
                if (File.Exists(path + AtomicFiles.UnfinishedExtension)) File.Move(path + AtomicFiles.UnfinishedExtension, path, overwrite: true);
        }
        Delete(folder);
    }

    static string PathIn(string folder) => Path.Combine(folder, "together" + AtomicFiles.UnfinishedExtension);
}
