/*
 * Keeps two textures in step with the glyphs and pictures in use: distances, shared by characters
 * and silhouettes, and colours. AddGlyphs and AddPictures return at once if nothing has changed,
 * and otherwise make what is new on several threads and upload it on the calling one, which must
 * own the graphics context. Pictures of models come from the store or, failing that, from the
 * photographer, and are then kept; those of pixels are painted directly. AddPictures waits until
 * all of them are done.
 */
using System.Numerics;
using Quenvar.Engine;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Quenvar.Desktop;

/// <summary>The textures behind all interface: pictures, and the distances to the edges of characters and silhouettes.
/// The canvas painter brings them up to date before it draws, so characters and pictures may turn up at any time.
/// What is never shown is never made.</summary>
sealed unsafe class Sheets(string cacheFolder)
{
    readonly CellStore _store = new(cacheFolder);
    readonly HashSet<PictureSource> _shown = [];
    Photographer? _photographer;
    int _glyphs, _checked = -1;

    public Texture2D Distances { get; } = Load(Glyphs.SheetWidth, Glyphs.SheetHeight, PixelFormat.UncompressedGrayscale, TextureFilter.Bilinear);

    public PictureSheet Colours { get; } = new();

    /// <summary>Size of one pixel of the distances, of a silhouette among them, and of the pictures.</summary>
    public static Vector4 Grain { get; } =
        new(1f / Glyphs.SheetWidth, 1f / Glyphs.SheetWidth / Pictures.SilhouetteShrink, 1 / PictureSheet.Size.X, 1 / PictureSheet.Size.Y);

    public void AddGlyphs()
    {
        if (_glyphs == Glyphs.All.Count) return;
        Glyph[] missing = [.. Glyphs.All.Skip(_glyphs).Where(glyph => glyph.Width > 0)];
        // Glyphs without width are counted too, though they have nothing to paint, so they aren't
        // looked at again.
        _glyphs = Glyphs.All.Count;
        var painted = new byte[missing.Length][];
        Parallel.For(0, missing.Length, i => painted[i] = GlyphPainter.Paint(missing[i]));
        for (int i = 0; i < missing.Length; i++)
        {
            var (spot, size) = (missing[i].Spot, GlyphPainter.SizeOf(missing[i]));
            Upload(Distances, (int)spot.X, (int)spot.Y, size.Width, size.Height, painted[i]);
        }
    }

    public void AddPictures()
    {
        if (_checked == Pictures.Version) return;
        _checked = Pictures.Version;
        // The "or" belongs to the pattern, so both kinds of source pass through Add, which lets
        // each in only once. ToArray matters, as running this filter again would find nothing new.
        var missing = Pictures.Shown.Where(picture => picture.Source is ModelSource or PixelSource && _shown.Add(picture.Source)).ToArray();
        var cells = new CellImage?[missing.Length];
        Parallel.For(0, missing.Length, i => cells[i] = missing[i].Source is ModelSource ? _store.Find(missing[i].Name) : null);
        TakePhotographs(missing, cells);
        for (int i = 0; i < missing.Length; i++)
            Show(missing[i].Cell!.Value, cells[i] ?? CellImage.Of((PixelSource)missing[i].Source!));
    }

    void Show(int cell, CellImage image)
    {
        Colours.Put(cell, image.Colours);
        // Cells run row by row: with 8 columns, cell 10 would be at column 2, row 1.
        int x = cell % Pictures.Columns * CellImage.SmallSide, y = cell / Pictures.Columns * CellImage.SmallSide;
        Upload(Distances, x, y, CellImage.SmallSide, CellImage.SmallSide, image.Distances);
    }

    void TakePhotographs(Picture[] pictures, CellImage?[] cells)
    {
        // Holds indices, to lead back to the pictures: if 1 and 3 are missing, models[1] belongs
        // to pictures[3].
        int[] missing = [.. Enumerable.Range(0, pictures.Length).Where(i => cells[i] is null && pictures[i].Source is ModelSource)];
        if (missing.Length == 0) return;
        var models = new MeshData[missing.Length][];
        Parallel.For(0, missing.Length, i => models[i] = Build(pictures[missing[i]]));
        _photographer ??= new();
        // ToArray takes all shots before the first Result is awaited, so that their shrinking
        // overlaps.
        var shots = missing.Select((index, i) => _photographer.Photograph((ModelSource)pictures[index].Source!, models[i])).ToArray();
        for (int i = 0; i < missing.Length; i++) cells[missing[i]] = shots[i].Result;
        // Names must differ within a batch, as ToDictionary throws on a repeated key.
        _store.Keep(missing.ToDictionary(index => pictures[index].Name, index => cells[index]!));
    }

    static MeshData[] Build(Picture picture)
    {
        try
        {
            return ((ModelSource)picture.Source!).Models();
        }
        catch (Exception error)
        {
            Log.Exception(error, $"modelling the picture {picture.Name}");
            // Without models the photograph is blank, and the rest of the batch goes on.
            return [];
        }
    }

    static Texture2D Load(int width, int height, PixelFormat format, TextureFilter filter)
    {
        var empty = new byte[GetPixelDataSize(width, height, format)];
        fixed (byte* pixels = empty)
        {
            // The image borrows the pinned array only for the upload, so it needs no unloading.
            var texture = LoadTextureFromImage(new Image { Data = pixels, Width = width, Height = height, Mipmaps = 1, Format = format });
            SetTextureFilter(texture, filter);
            SetTextureWrap(texture, TextureWrap.Clamp);
            return texture;
        }
    }

    static void Upload(Texture2D texture, int x, int y, int width, int height, byte[] pixels)
    {
        // Nothing checks the length here: pixels must hold the whole rectangle, row by row, in the
        // texture's format.
        fixed (byte* data = pixels) UpdateTextureRec(texture, new(x, y, width, height), data);
    }
}
