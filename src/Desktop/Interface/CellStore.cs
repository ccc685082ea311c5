using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Quenvar.Engine;

namespace Quenvar.Desktop;

/// <summary>
/// Keeps photographed pictures in a file, so that only the first start has to take them. A new build of the game starts a new file.
/// </summary>
sealed class CellStore(string folder)
{
    readonly string _file = Path.Combine(folder, $"pictures-{Build()}.cache");

    public Dictionary<string, CellImage> Read()
    {
        var cells = new Dictionary<string, CellImage>();
        if (!File.Exists(_file)) return cells;
        try
        {
            using var reader = new BinaryReader(new BufferedStream(new DeflateStream(File.OpenRead(_file), CompressionMode.Decompress), 1 << 20));
            for (int left = reader.ReadInt32(); left > 0; left--)
            {
                string name = reader.ReadString();
                var (colours, distances) = (new byte[CellImage.ColourBytes], new byte[CellImage.DistanceBytes]);
                reader.BaseStream.ReadExactly(colours);
                reader.BaseStream.ReadExactly(distances);
                cells[name] = new(colours, distances);
            }
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Warning($"The kept pictures cannot be read and will be taken anew: {error.Message}");
            cells.Clear();
        }
        return cells;
    }

    public void Write(Dictionary<string, CellImage> cells)
    {
        string unfinished = _file + ".new";
        try
        {
            Directory.CreateDirectory(folder);
            foreach (string old in Directory.GetFiles(folder, "pictures-*.cache")) File.Delete(old);
            using (var writer = new BinaryWriter(new BufferedStream(new DeflateStream(File.Create(unfinished), CompressionLevel.Fastest), 1 << 20)))
            {
                writer.Write(cells.Count);
                foreach (var (name, cell) in cells)
                {
                    writer.Write(name);
                    writer.Write(cell.Colours);
                    writer.Write(cell.Distances);
                }
            }
            File.Move(unfinished, _file, true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The pictures could not be kept in {folder}: {error.Message}");
            if (File.Exists(unfinished)) File.Delete(unfinished);
        }
    }

    /// <summary>Changes with the code that the models are made by.</summary>
    static string Build()
    {
        var modules = AppDomain.CurrentDomain.GetAssemblies().Where(assembly => assembly.GetName().Name?.StartsWith("Quenvar.") == true)
            .Select(assembly => assembly.ManifestModule.ModuleVersionId.ToString()).Order();
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(string.Concat(modules))))[..16];
    }
}
