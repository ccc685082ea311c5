using System.Numerics;
using Quenvar.Engine;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Quenvar.Desktop;

/// <summary>
/// The two textures behind all interface: pictures, and the distances to the edges of characters and silhouettes. The canvas painter brings them
/// up to date, so characters and pictures may turn up at any time. Many new pictures come over several frames.
/// </summary>
sealed unsafe class Sheets(string cacheFolder)
{
    const int PictureWidth = Pictures.Columns * CellImage.Side;

    /// <summary>Pictures made at once: enough to keep all cores at work, and in play few enough for one frame.</summary>
    const int FirstBatch = 32, Batch = 8;

    readonly CellStore _store = new(cacheFolder);
    readonly HashSet<PictureSource> _known = [];
    readonly Queue<Picture> _waiting = [];
    Photographer? _photographer;
    int _glyphs, _checked, _rows;
    bool _isFilled, _areMany;

    public Texture2D Distances { get; } = LoadDistances();

    public Texture2D Colours { get; private set; }

    /// <summary>Size of one pixel of the distances, of a silhouette among them, and of the pictures.</summary>
    public Vector4 Grain => new(1f / Glyphs.SheetWidth, 1f / Glyphs.SheetWidth / Pictures.SilhouetteShrink, 1f / Colours.Width, 1f / Colours.Height);

    public void AddGlyphs()
    {
        for (; _glyphs < Glyphs.All.Count; _glyphs++) AddGlyph(Glyphs.All[_glyphs]);
    }

    /// <summary>Adds the next pictures that wait; the first time all of them, as the game begins with a picture full of them.</summary>
    public void AddPictures()
    {
        if (_checked != Pictures.Version || _rows == 0) Collect();
        if (_waiting.Count == 0) return;
        do AddBatch();
        while (!_isFilled && _waiting.Count > 0);
        if (_waiting.Count > 0) return;
        _isFilled = true;
        _photographer?.Dispose();
        _photographer = null;
        var sheet = Colours;
        GenTextureMipmaps(ref sheet);
        SetTextureFilter(sheet, TextureFilter.Trilinear);
        Colours = sheet;
        if (_areMany) Memory.GiveBack();
    }

    void Collect()
    {
        _checked = Pictures.Version;
        foreach (var picture in Pictures.All)
            if (picture.Source is ModelSource or PixelSource && _known.Add(picture.Source)) _waiting.Enqueue(picture);
        _areMany = _waiting.Count > Batch;
        if (Pictures.All.Count > _rows * Pictures.Columns) Grow();
    }

    /// <summary>Moves on to a larger sheet; it is smooth again once it has all its pictures.</summary>
    void Grow()
    {
        var old = Colours;
        int oldRows = _rows;
        _rows = Pictures.All.Count / Pictures.Columns + 1;
        Colours = LoadTextureFromImage(new Image
        {
            Width = PictureWidth, Height = _rows * CellImage.Side, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
        });
        SetTextureFilter(Colours, TextureFilter.Bilinear);
        SetTextureWrap(Colours, TextureWrap.Clamp);
        uint into = Open(Colours);
        Rlgl.EnableFramebuffer(into);
        ClearBackground(Color.Blank);
        if (old.Id != 0)
        {
            uint from = Open(old);
            TextureCopy.Copy(from, into, PictureWidth, oldRows * CellImage.Side, TextureCopy.Colours);
            Rlgl.UnloadFramebuffer(from);
            UnloadTexture(old);
        }
        Rlgl.UnloadFramebuffer(into);
        Rlgl.DisableFramebuffer();
    }

    static uint Open(Texture2D texture)
    {
        uint framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(framebuffer, texture.Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        return framebuffer;
    }

    void AddGlyph(Glyph glyph)
    {
        int width = (int)(glyph.Spot.Z - glyph.Spot.X), height = (int)(glyph.Spot.W - glyph.Spot.Y);
        if (width > 0) Upload(Distances, (int)glyph.Spot.X, (int)glyph.Spot.Y, width, height, GlyphPainter.Paint(glyph, width, height));
    }

    void AddBatch()
    {
        var pictures = new Picture[Math.Min(_isFilled ? Batch : FirstBatch, _waiting.Count)];
        for (int i = 0; i < pictures.Length; i++) pictures[i] = _waiting.Dequeue();
        var cells = new CellImage?[pictures.Length];
        var models = new MeshData[pictures.Length][];
        Parallel.For(0, pictures.Length, i =>
        {
            cells[i] = pictures[i].Source is PixelSource pixels ? CellImage.Of(pixels) : _store.Read(pictures[i].Name);
            if (cells[i] is null) models[i] = Build(pictures[i]);
        });
        TakePhotographs(pictures, models, cells);
        for (int i = 0; i < pictures.Length; i++) AddPicture(pictures[i], cells[i]!);
    }

    /// <summary>Of those that have no picture yet; they are kept for the next start.</summary>
    void TakePhotographs(Picture[] pictures, MeshData[][] models, CellImage?[] cells)
    {
        var shots = new Task<CellImage>?[pictures.Length];
        for (int i = 0; i < pictures.Length; i++)
            if (cells[i] is null) shots[i] = (_photographer ??= new()).Photograph((ModelSource)pictures[i].Source!, models[i]);
        for (int i = 0; i < pictures.Length; i++)
        {
            if (shots[i] is not { } shot) continue;
            var (name, cell) = (pictures[i].Name, shot.Result);
            cells[i] = cell;
            Task.Run(() => _store.Write(name, cell));
        }
    }

    void AddPicture(Picture picture, CellImage cell)
    {
        int column = picture.Cell % Pictures.Columns, row = picture.Cell / Pictures.Columns;
        Upload(Colours, column * CellImage.Side, row * CellImage.Side, CellImage.Side, CellImage.Side, cell.Colours);
        Upload(Distances, column * CellImage.SmallSide, row * CellImage.SmallSide, CellImage.SmallSide, CellImage.SmallSide, cell.Distances);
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

    static Texture2D LoadDistances()
    {
        var empty = new byte[Glyphs.SheetWidth * Glyphs.SheetHeight];
        fixed (byte* pixels = empty)
        {
            var texture = LoadTextureFromImage(new Image
            {
                Data = pixels, Width = Glyphs.SheetWidth, Height = Glyphs.SheetHeight, Mipmaps = 1, Format = PixelFormat.UncompressedGrayscale,
            });
            SetTextureFilter(texture, TextureFilter.Bilinear);
            SetTextureWrap(texture, TextureWrap.Clamp);
            return texture;
        }
    }

    static void Upload(Texture2D texture, int x, int y, int width, int height, byte[] pixels)
    {
        fixed (byte* data = pixels) UpdateTextureRec(texture, new(x, y, width, height), data);
    }
}
