using SkiaSharp;

namespace Quenvar.Desktop;

/// <summary>Paints characters as pictures of distances, which stay sharp at every size and carry outlines.</summary>
static class GlyphPainter
{
    const int Detail = 3;

    /// <summary>Size of a character's picture, in pixels of the sheet.</summary>
    public static (int Width, int Height) SizeOf(Glyph glyph) => ((int)(glyph.Spot.Z - glyph.Spot.X), (int)(glyph.Spot.W - glyph.Spot.Y));

    /// <summary>Paints the distances of one character; any thread may call it.</summary>
    public static byte[] Paint(Glyph glyph)
    {
        var (width, height) = SizeOf(glyph);
        if (glyph.Character.IsBmp && Symbols.All.TryGetValue((char)glyph.Character.Value, out var distance))
            return PaintSymbol(distance, width, height);
        int across = width * Detail, down = height * Detail;
        using var bitmap = new SKBitmap(new SKImageInfo(across, down, SKColorType.Alpha8, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        using var font = Glyphs.FontOf(Glyphs.SheetSize * Detail);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.Black };
        canvas.Clear(SKColors.Transparent);
        const float scale = Glyphs.SheetSize * Detail;
        canvas.DrawText(glyph.Character.ToString(), -glyph.Left * scale, down + glyph.Bottom * scale, SKTextAlign.Left, font, paint);
        canvas.Flush();
        var coverage = new byte[across * down];
        for (int y = 0; y < down; y++) bitmap.GetPixelSpan().Slice(y * bitmap.RowBytes, across).CopyTo(coverage.AsSpan(y * across));
        return DistanceField.Of(coverage, across, down, Detail, Glyphs.Margin * Detail);
    }

    static byte[] PaintSymbol(Func<Vector2, float> distance, int width, int height)
    {
        const float capital = Glyphs.SheetSize * Glyphs.CapHeight * 1.12f;
        // The sheet rounds sizes up at the right and at the top; the sign's middle is half the unrounded side from the left and from the bottom.
        const float half = Glyphs.SheetSize * Glyphs.CapHeight * 1.12f * 0.55f + Glyphs.Margin;
        var field = new byte[width * height];
        for (int i = 0; i < field.Length; i++)
        {
            var point = new Vector2(i % width + 0.5f - half, i / width + 0.5f - (height - half)) / capital;
            field[i] = (byte)Math.Clamp(127.5f - 127.5f * distance(point) * capital / Glyphs.Margin, 0, 255);
        }
        return field;
    }
}
