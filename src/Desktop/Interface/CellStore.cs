using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Quenvar.Engine;

namespace Quenvar.Desktop;

/// <summary>
/// Keeps photographed pictures, each in a file, so that only the first start has to take them. A new build of the game starts a new folder.
/// Any thread may call it.
/// </summary>
sealed class CellStore
{
    const string Kind = "pictures-";

    readonly string _folder;

    public CellStore(string cacheFolder)
    {
        _folder = Path.Combine(cacheFolder, Kind + Build());
        if (Directory.Exists(_folder)) return;
        try
        {
            Directory.CreateDirectory(_folder);
            foreach (string old in Directory.GetDirectories(cacheFolder, $"{Kind}*"))
                if (old != _folder) Directory.Delete(old, recursive: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Pictures can't be kept in {_folder}: {error.Message}");
        }
    }

    /// <summary>Null for a picture that isn't there.</summary>
    public CellImage? Read(string name)
    {
        string file = PathOf(name);
        if (!File.Exists(file)) return null;
        try
        {
            using var reader = new DeflateStream(File.OpenRead(file), CompressionMode.Decompress);
            var cell = new CellImage(new byte[CellImage.ColourBytes], new byte[CellImage.DistanceBytes]);
            reader.ReadExactly(cell.Colours);
            reader.ReadExactly(cell.Distances);
            return cell;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Warning($"The kept picture {name} can't be read and will be taken anew: {error.Message}");
            return null;
        }
    }

    /// <summary>Without a word when that fails: the next start takes the picture again.</summary>
    public void Write(string name, CellImage cell)
    {
        string file = PathOf(name), unfinished = file + ".new";
        try
        {
            using (var writer = new DeflateStream(File.Create(unfinished), CompressionLevel.Fastest))
            {
                writer.Write(cell.Colours);
                writer.Write(cell.Distances);
            }
            File.Move(unfinished, file, true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>Names may hold anything, and some differ only in their capitals.</summary>
    string PathOf(string name) => Path.Combine(_folder, Hash(name));

    /// <summary>Changes with the code that the models are made by.</summary>
    static string Build()
    {
        var modules = AppDomain.CurrentDomain.GetAssemblies().Where(assembly => assembly.GetName().Name?.StartsWith("Quenvar.") == true)
            .Select(assembly => assembly.ManifestModule.ModuleVersionId.ToString()).Order();
        return Hash(string.Concat(modules));
    }

    static string Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..16];
}
