using System.Numerics;
using Quenvar.Engine;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Quenvar.Desktop;

/// <summary>The two textures behind all interface: pictures, and the distances to the edges of characters and silhouettes.
/// The canvas painter brings them up to date before it draws, so characters and pictures may turn up at any time.</summary>
sealed unsafe class Sheets(string cacheFolder)
{
    const int PictureWidth = Pictures.Columns * CellImage.Side;

    readonly CellStore _store = new(cacheFolder);
    readonly HashSet<PictureSource> _shown = [];
    int _glyphs, _checked, _rows;

    public Texture2D Distances { get; } = Load(Glyphs.SheetWidth, Glyphs.SheetHeight, PixelFormat.UncompressedGrayscale, TextureFilter.Bilinear);

    public Texture2D Colours { get; private set; }

    /// <summary>Size of one pixel of the distances, of a silhouette among them, and of the pictures.</summary>
    public Vector4 Grain => new(1f / Glyphs.SheetWidth, 1f / Glyphs.SheetWidth / Pictures.SilhouetteShrink, 1f / Colours.Width, 1f / Colours.Height);

    public void Update()
    {
        for (; _glyphs < Glyphs.All.Count; _glyphs++) AddGlyph(Glyphs.All[_glyphs]);
        if (_checked == Pictures.Version) return;
        _checked = Pictures.Version;
        AddPictures();
    }

    void AddGlyph(Glyph glyph)
    {
        int width = (int)(glyph.Spot.Z - glyph.Spot.X), height = (int)(glyph.Spot.W - glyph.Spot.Y);
        if (width > 0) Upload(Distances, (int)glyph.Spot.X, (int)glyph.Spot.Y, width, height, GlyphPainter.Paint(glyph, width, height));
    }

    void AddPictures()
    {
        var missing = Pictures.All.Where(picture => picture.Source is ModelSource or PixelSource && !_shown.Contains(picture.Source)).ToList();
        if (Colours.Id == 0 || Pictures.All.Count > _rows * Pictures.Columns)
        {
            // A larger sheet starts empty.
            if (Colours.Id != 0) UnloadTexture(Colours);
            _rows = Pictures.All.Count / Pictures.Columns + 1;
            Colours = Load(PictureWidth, _rows * CellImage.Side, PixelFormat.UncompressedR8G8B8A8, TextureFilter.Bilinear);
            missing = [.. Pictures.All.Where(picture => picture.Source is ModelSource or PixelSource)];
        }
        if (missing.Count == 0) return;
        var photographs = missing.Exists(picture => picture.Source is ModelSource) ? TakePhotographs(missing) : [];
        foreach (var picture in missing) AddPicture(picture, photographs);
        var sheet = Colours;
        GenTextureMipmaps(ref sheet);
        SetTextureFilter(sheet, TextureFilter.Trilinear);
        Colours = sheet;
    }

    void AddPicture(Picture picture, Dictionary<string, CellImage> photographs)
    {
        _shown.Add(picture.Source!);
        if (picture.Source is PixelSource pixels) photographs[picture.Name] = CellImage.Of(pixels);
        if (!photographs.TryGetValue(picture.Name, out var cell)) return;
        int column = picture.Cell % Pictures.Columns, row = picture.Cell / Pictures.Columns;
        Upload(Colours, column * CellImage.Side, row * CellImage.Side, CellImage.Side, CellImage.Side, cell.Colours);
        Upload(Distances, column * CellImage.SmallSide, row * CellImage.SmallSide, CellImage.SmallSide, CellImage.SmallSide, cell.Distances);
    }

    Dictionary<string, CellImage> TakePhotographs(List<Picture> wanted)
    {
        var photographs = _store.Read();
        var missing = wanted.Where(picture => picture.Source is ModelSource && !photographs.ContainsKey(picture.Name)).ToArray();
        if (missing.Length == 0) return photographs;
        var models = new MeshData[missing.Length][];
        Parallel.For(0, missing.Length, i => models[i] = Build(missing[i]));
        using (var photographer = new Photographer())
        {
            var shots = missing.Select((picture, i) => photographer.Photograph((ModelSource)picture.Source!, models[i])).ToArray();
            for (int i = 0; i < missing.Length; i++) photographs[missing[i].Name] = shots[i].Result;
        }
        var kept = new Dictionary<string, CellImage>(photographs);
        Task.Run(() => _store.Write(kept));
        return photographs;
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
            return [];
        }
    }

    static Texture2D Load(int width, int height, PixelFormat format, TextureFilter filter)
    {
        var empty = new byte[GetPixelDataSize(width, height, format)];
        fixed (byte* pixels = empty)
        {
            var texture = LoadTextureFromImage(new Image { Data = pixels, Width = width, Height = height, Mipmaps = 1, Format = format });
            SetTextureFilter(texture, filter);
            SetTextureWrap(texture, TextureWrap.Clamp);
            return texture;
        }
    }

    static void Upload(Texture2D texture, int x, int y, int width, int height, byte[] pixels)
    {
        fixed (byte* data = pixels) UpdateTextureRec(texture, new(x, y, width, height), data);
    }
}
