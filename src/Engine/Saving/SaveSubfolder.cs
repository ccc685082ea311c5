using System.Text;

namespace Quenvar.Engine;

/// <summary>
/// Small whole files in a folder of their own inside the saves, so that a reset takes them along. After a reset nothing is written any more.
/// </summary>
public sealed class SaveSubfolder
{
    readonly string _name;

    public SaveSubfolder(string name)
    {
        _name = name;
        Names.Add(name);
    }

    /// <summary>The names of all subfolders that were ever made.</summary>
    internal static HashSet<string> Names { get; } = [];

    public string FullPath => Path.Combine(Folders.Saves, _name);

    public bool Exists => Directory.Exists(FullPath);

    public bool Has(string file) => AtomicFiles.Exists(PathOf(file));

    /// <summary>The file's text, or null without such a file; one that can't be read is a <see cref="SaveException"/>.</summary>
    public string? Read(string file) => AtomicFiles.Read(PathOf(file)) is { } content ? Encoding.UTF8.GetString(content) : null;

    /// <summary>
    /// Replaces the file as a whole: whenever the program dies, the old text is there or the new one.
    /// False if nothing was written: a disk that fails costs a log line, never the caller.
    /// </summary>
    public bool Write(string file, string text)
    {
        if (SaveStore.IsFrozen) return false;
        try
        {
            Folders.Create(Folders.Saves);
            AtomicFiles.Write(PathOf(file), Encoding.UTF8.GetBytes(text));
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{PathOf(file)} can't be written: {failure.Message}");
            return false;
        }
    }

    /// <summary>Deletes the folder with all that is in it.</summary>
    public void Delete()
    {
        if (SaveStore.IsFrozen || !Exists) return;
        AtomicFiles.WaitForDisk();
        AtomicFiles.Forget(FullPath);
        AtomicFiles.Insist(() => Directory.Delete(FullPath, recursive: true));
    }

    string PathOf(string file) => Path.Combine(FullPath, file);
}
