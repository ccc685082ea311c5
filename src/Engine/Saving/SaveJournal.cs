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
        if (files.Count < 2) return; // one alone takes its place or doesn't
        using var file = new FileStream(PathIn(folder), FileMode.Create, FileAccess.Write);
        using (var text = new StreamWriter(file, leaveOpen: true))
        {
            foreach (string path in files) text.WriteLine(Path.GetRelativePath(folder, path));
            text.WriteLine(EndLine);
        }
        file.Flush(flushToDisk: true);
        AtomicFiles.OnWriteStep?.Invoke(file.Name, WriteStep.Flushed);
    }

    public static void Delete(string folder) => File.Delete(PathIn(folder));

    /// <summary>Lets the files of a list that was left behind take their places.</summary>
    public static void Finish(string folder)
    {
        if (!File.Exists(PathIn(folder))) return;
        foreach (string path in FindUnfinished(folder)) File.Move(path + AtomicFiles.UnfinishedExtension, path, overwrite: true);
        Delete(folder);
    }

    /// <summary>Those files of a list that haven't taken their places.</summary>
    public static IEnumerable<string> FindUnfinished(string folder)
    {
        string[] lines = File.ReadAllLines(PathIn(folder));
        bool isWhole = lines.Length > 0 && lines[^1] == EndLine;
        if (!isWhole) return [];
        return lines[..^1].Select(name => Path.Combine(folder, name)).Where(static path => File.Exists(path + AtomicFiles.UnfinishedExtension));
    }

    static string PathIn(string folder) => Path.Combine(folder, "together" + AtomicFiles.UnfinishedExtension);
}
