using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Quenvar.Desktop;

/// <summary>
/// Keeps photographed pictures in a file, so that only the first start has to take them.
/// They stay packed until one is wanted. A new build of the game starts a new file.
/// </summary>
sealed class PictureCache
{
    readonly string _file;
    readonly Dictionary<string, byte[]> _packed = [];
    Task _writing = Task.CompletedTask;

    /// <summary>
    /// Whether nothing is written any more, as the disk is full or closed to us: whatever followed would stand behind half a picture.
    /// </summary>
    bool _hasGivenUp;

    public PictureCache(string folder)
    {
        _file = Path.Combine(folder, $"pictures-{FindBuildName()}.cache");
        try
        {
            Directory.CreateDirectory(folder);
            foreach (string old in Directory.GetFiles(folder, "pictures-*.cache"))
                if (old != _file) File.Delete(old);
            if (File.Exists(_file)) Read();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or FormatException)
        {
            Forget(error);
        }
    }

    /// <summary>The picture that was kept under a name; null if it has to be taken.</summary>
    public PictureCell? Find(string name)
    {
        if (!_packed.TryGetValue(name, out byte[]? packed)) return null;
        var (colours, distances) = (new byte[PictureCell.ColourBytes], new byte[PictureCell.DistanceBytes]);
        try
        {
            using var unpacked = new DeflateStream(new MemoryStream(packed), CompressionMode.Decompress);
            unpacked.ReadExactly(colours);
            unpacked.ReadExactly(distances);
            return new(colours, distances);
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Warning($"The kept picture {name} can't be read and is taken anew: {error.Message}");
            return null;
        }
    }

    /// <summary>Adds a picture to the file, beside the frames.</summary>
    public Task Keep(string name, PictureCell cell)
    {
        lock (_packed) return _writing = _writing.ContinueWith(_ => Write(name, cell), TaskScheduler.Default);
    }

    void Read()
    {
        using var reader = new BinaryReader(new BufferedStream(File.OpenRead(_file), 1 << 16));
        while (reader.BaseStream.Position < reader.BaseStream.Length)
        {
            string name = reader.ReadString();
            byte[] packed = new byte[Math.Clamp(reader.ReadInt32(), 0, PictureCell.ColourBytes * 2)];
            reader.BaseStream.ReadExactly(packed);
            _packed[name] = packed;
        }
    }

    void Write(string name, PictureCell cell)
    {
        if (_hasGivenUp) return;
        try
        {
            using var writer = new BinaryWriter(new FileStream(_file, FileMode.Append));
            using var packed = new MemoryStream();
            using (var packer = new DeflateStream(packed, CompressionLevel.Fastest, leaveOpen: true))
            {
                packer.Write(cell.Colours);
                packer.Write(cell.Distances);
            }
            writer.Write(name);
            writer.Write((int)packed.Length);
            writer.Write(packed.GetBuffer(), 0, (int)packed.Length);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Pictures could not be kept in {_file}: {error.Message}");
            _hasGivenUp = true;
            Delete();
        }
    }

    void Forget(Exception error)
    {
        Log.Warning($"The kept pictures cannot be read and will be taken anew: {error.Message}");
        _packed.Clear();
        Delete();
    }

    /// <summary>Deletes the file. Where a disk is full, saves need its room more.</summary>
    void Delete()
    {
        try { File.Delete(_file); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>A name for this build of the game, which changes with the code that the models are made by.</summary>
    static string FindBuildName()
    {
        var modules = AppDomain.CurrentDomain.GetAssemblies().Where(assembly => assembly.GetName().Name?.StartsWith("Quenvar.") == true)
            .Select(assembly => assembly.ManifestModule.ModuleVersionId.ToString()).Order();
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(string.Concat(modules))))[..16];
    }
}
