using System.Text;
using SkiaSharp;

namespace Quenvar.Engine;

/// <summary>One character of the font, measured for type size 1 from the line's start and the base line, y up.
/// The rectangle has a margin all round for outlines; Spot is its place in the sheet of glyphs, in pixels from the top left.</summary>
public sealed record Glyph(Rune Character, float Left, float Bottom, float Width, float Height, float Advance, Vector4 Spot);

/// <summary>Measures the font's characters and gives each a place in the sheet that the painter fills. Needs no window.</summary>
public static class Glyphs
{
    /// <summary>Type size in the sheet, and the margin round each character, in pixels.</summary>
    public const int SheetTypeSize = 56, MarginPixels = 13;

    /// <summary>
    /// Shares of the type size: height of a capital, of a line with nothing between it and the next, and how far outlines may reach.
    /// </summary>
    public const float CapitalHeightShare = 0.711f, AscentShare = 0.927f, LineHeightShare = 1.172f, ReachShare = MarginPixels / (float)SheetTypeSize;

    /// <summary>The part of the sheet that belongs to characters; the pictures' silhouettes lie left of it.</summary>
    public const int GlyphAreaLeft = 768, SheetWidth = 2048, SheetHeight = 2048;

    /// <summary>
    /// For <see cref="Symbols"/>: side of their square as a share of the type size, and how far they may reach from its middle, in sides.
    /// </summary>
    public const float SymbolSideShare = CapitalHeightShare * 1.12f, SymbolReachScale = 0.55f;

    const int MeasuringSize = 1000;

    static readonly Dictionary<Rune, Glyph> Known = [];
    static readonly List<Glyph> Measured = [];
    static int s_penX = GlyphAreaLeft, s_penY, s_rowHeight;

    /// <summary>The one font of the game.</summary>
    public static SKTypeface Typeface { get; } = LoadTypeface();

    /// <summary>Every character asked for so far, oldest first; grows while the game runs.</summary>
    public static IReadOnlyList<Glyph> All => Measured;

    public static Glyph Of(Rune character) => Known.TryGetValue(character, out var glyph) ? glyph : Measure(character);

    /// <summary>A font of this size whose widths are not rounded to pixels.</summary>
    public static SKFont FontOf(float size) => new(Typeface, size) { Hinting = SKFontHinting.None, Subpixel = true, Edging = SKFontEdging.Antialias };

    static SKTypeface LoadTypeface()
    {
        using var file = typeof(Glyphs).Assembly.GetManifestResourceStream("Roboto-Black.ttf")
            ?? throw new InvalidOperationException("The font Roboto-Black.ttf is missing from the engine's resources.");
        return SKTypeface.FromStream(file);
    }

    static Glyph Measure(Rune character)
    {
        if (character.IsBmp && Symbols.All.ContainsKey((char)character.Value))
        {
            const float advance = SymbolSideShare * 1.14f, half = SymbolSideShare * SymbolReachScale + ReachShare;
            return Place(character, advance / 2 - half, CapitalHeightShare / 2 - half, 2 * half, 2 * half, advance);
        }
        using var font = FontOf(MeasuringSize);
        ushort index = font.GetGlyph(character.Value);
        if (index == 0 && character.Value != '?') return Known[character] = Of(new Rune('?'));
        var widths = new float[1];
        var bounds = new SKRect[1];
        font.GetGlyphWidths([index], widths, bounds);
        float advanceWidth = widths[0] / MeasuringSize;
        var ink = bounds[0];
        if (ink.Width <= 0) return Keep(new(character, 0, 0, 0, 0, advanceWidth, default));
        return Place(character, ink.Left / MeasuringSize - ReachShare, -ink.Bottom / MeasuringSize - ReachShare,
            ink.Width / MeasuringSize + 2 * ReachShare, ink.Height / MeasuringSize + 2 * ReachShare, advanceWidth);
    }

    /// <summary>Whole pixels in the sheet keep neighbours apart.</summary>
    static Glyph Place(Rune character, float left, float bottom, float width, float height, float advance)
    {
        int columns = (int)MathF.Ceiling(width * SheetTypeSize), rows = (int)MathF.Ceiling(height * SheetTypeSize);
        if (s_penX + columns > SheetWidth)
        {
            s_penX = GlyphAreaLeft;
            s_penY += s_rowHeight;
            s_rowHeight = 0;
        }
        if (s_penY + rows > SheetHeight) return Keep(new(character, 0, 0, 0, 0, advance, default)); // room for about 600 characters
        var glyph = new Glyph(character, left, bottom, columns / (float)SheetTypeSize, rows / (float)SheetTypeSize, advance,
            new(s_penX, s_penY, s_penX + columns, s_penY + rows));
        s_penX += columns;
        s_rowHeight = Math.Max(s_rowHeight, rows);
        return Keep(glyph);
    }

    static Glyph Keep(Glyph glyph)
    {
        Measured.Add(glyph);
        return Known[glyph.Character] = glyph;
    }
}
