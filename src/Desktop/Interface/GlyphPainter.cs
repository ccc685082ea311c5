using SkiaSharp;

namespace Quenvar.Desktop;

/// <summary>Paints characters as pictures of distances, which stay sharp at every size and carry outlines.</summary>
static class GlyphPainter
{
    const int DetailScale = 3;

    /// <summary>Size of a character's picture, in pixels of the sheet.</summary>
    public static (int Width, int Height) SizeOf(Glyph glyph) => ((int)(glyph.Spot.Z - glyph.Spot.X), (int)(glyph.Spot.W - glyph.Spot.Y));

    /// <summary>Paints the distances of one character; any thread may call it.</summary>
    public static byte[] Paint(Glyph glyph)
    {
        var (width, height) = SizeOf(glyph);
        if (glyph.Character.IsBmp && Symbols.All.TryGetValue((char)glyph.Character.Value, out var distance))
            return PaintSymbol(distance, width, height);
        int detailedWidth = width * DetailScale, detailedHeight = height * DetailScale;
        using var bitmap = new SKBitmap(new SKImageInfo(detailedWidth, detailedHeight, SKColorType.Alpha8, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        using var font = Glyphs.FontOf(Glyphs.SheetTypeSize * DetailScale);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.Black };
        canvas.Clear(SKColors.Transparent);
        const float scale = Glyphs.SheetTypeSize * DetailScale;
        canvas.DrawText(glyph.Character.ToString(), -glyph.Left * scale, detailedHeight + glyph.Bottom * scale, SKTextAlign.Left, font, paint);
        canvas.Flush();
        var coverage = new byte[detailedWidth * detailedHeight];
        for (int y = 0; y < detailedHeight; y++)
            bitmap.GetPixelSpan().Slice(y * bitmap.RowBytes, detailedWidth).CopyTo(coverage.AsSpan(y * detailedWidth));
        return DistanceField.Of(coverage, detailedWidth, detailedHeight, DetailScale, Glyphs.MarginPixels * DetailScale);
    }

    static byte[] PaintSymbol(Func<Vector2, float> distance, int width, int height)
    {
        const float side = Glyphs.SheetTypeSize * Glyphs.SymbolSideShare;
        // The sheet rounds sizes up at the right and at the top; the sign's middle is its unrounded reach from the left and from the bottom.
        const float reach = side * Glyphs.SymbolReachScale + Glyphs.MarginPixels;
        var field = new byte[width * height];
        for (int i = 0; i < field.Length; i++)
        {
            var point = new Vector2(i % width + 0.5f - reach, i / width + 0.5f - (height - reach)) / side;
            field[i] = (byte)Math.Clamp(127.5f - 127.5f * distance(point) * side / Glyphs.MarginPixels, 0, 255);
        }
        return field;
    }
}
