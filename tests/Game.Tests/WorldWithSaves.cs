namespace Quenvar.Tests;

/// <summary>A world with an empty data folder of its own, which can be closed and started again.</summary>
public abstract class WorldWithSaves : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("quenvar-").FullName;

    protected WorldWithSaves() => World = Start();

    protected HeadlessWorld World { get; private set; }

    protected static string PathOf(string file) => Path.Combine(Folders.Saves, file);

    /// <summary>As if it had never been saved.</summary>
    protected static void Delete(string file)
    {
        foreach (string path in new[] { PathOf(file), PathOf(file) + SaveFiles.BackupExtension })
            if (File.Exists(path)) File.Delete(path);
    }

    protected void Restart()
    {
        World.Dispose();
        World = Start();
    }

    public void Dispose()
    {
        World.Dispose();
        Directory.Delete(_folder, true);
    }

    HeadlessWorld Start()
    {
        var world = new HeadlessWorld();
        Folders.Data = _folder;
        return world;
    }
}
