using System.Diagnostics;
using static Raylib_cs.Raylib;

namespace Quenvar.Desktop;

/// <summary>
/// The textures behind all interface: pictures, and the distances to the edges of characters and silhouettes.
/// The canvas painter brings them up to date before it draws, so characters and pictures may turn up at any time. What is never shown is never made.
/// </summary>
sealed unsafe class InterfaceTextures(string cacheFolder)
{
    readonly PictureMaker _maker = new(cacheFolder);
    readonly HashSet<PictureSource> _knownSources = [];
    int _glyphCount, _checkedVersion = -1;

    public Texture2D Distances { get; } = Textures.Load(
        Glyphs.SheetWidth, Glyphs.SheetHeight, new byte[Glyphs.SheetWidth * Glyphs.SheetHeight], format: PixelFormat.UncompressedGrayscale);

    public PictureSheet Colours { get; } = new();

    /// <summary>Size of one pixel of the distances, of a silhouette among them, and of the pictures.</summary>
    public static Vector4 PixelSizes { get; } =
        new(1f / Glyphs.SheetWidth, 1f / Glyphs.SheetWidth / Pictures.SilhouetteDivisor, 1 / PictureSheet.RowSize.X, 1 / PictureSheet.RowSize.Y);

    public void AddGlyphs()
    {
        if (_glyphCount < Glyphs.All.Count) AddMissingGlyphs();
    }

    /// <summary>
    /// Adds characters that are new. Apart from <see cref="AddGlyphs"/>, which is called for every canvas in each frame and must take no memory.
    /// </summary>
    void AddMissingGlyphs()
    {
        Glyph[] missing = [.. Glyphs.All.Skip(_glyphCount).Where(glyph => glyph.Width > 0)];
        _glyphCount = Glyphs.All.Count;
        var painted = new byte[missing.Length][];
        Parallel.For(0, missing.Length, i => painted[i] = GlyphPainter.Paint(missing[i]));
        for (int i = 0; i < missing.Length; i++)
        {
            var (spot, size) = (missing[i].Spot, GlyphPainter.SizeOf(missing[i]));
            Upload(Distances, (int)spot.X, (int)spot.Y, size.Width, size.Height, painted[i]);
        }
    }

    /// <summary>Takes over the pictures that are ready; the rest follows in the next frames.</summary>
    /// <param name="seconds">How long it may wait for more of them.</param>
    public void AddPictures(float seconds)
    {
        if (_checkedVersion != Pictures.Version)
        {
            _checkedVersion = Pictures.Version;
            foreach (var picture in Pictures.Shown)
                if (picture.Source is { } source && _knownSources.Add(source)) _maker.Begin(picture);
        }
        long startTimestamp = Stopwatch.GetTimestamp();
        while (_maker.Take(startTimestamp, seconds) is { } made) FillCell(made.Picture.Cell!.Value, made.Image);
    }

    void FillCell(int cell, PictureCell image)
    {
        Colours.Put(cell, image.Colours);
        int x = cell % Pictures.ColumnCount * PictureCell.SmallSide, y = cell / Pictures.ColumnCount * PictureCell.SmallSide;
        Upload(Distances, x, y, PictureCell.SmallSide, PictureCell.SmallSide, image.Distances);
    }

    static void Upload(Texture2D texture, int x, int y, int width, int height, byte[] pixels)
    {
        fixed (byte* data = pixels) UpdateTextureRec(texture, new(x, y, width, height), data);
    }
}
