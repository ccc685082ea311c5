/*
 * Turns a tagged text into placed glyphs and pictures, and keeps results by text and options. For
 * a new key, Of reads the text into Pieces, lets FindFittingScale look for a scale if a least size
 * is set, and has Build place everything. BreakLines fills Lines for one scale at a time, for Fits
 * and Build to read. These static lists are shared, so one layout must end before the next begins.
 */
namespace Quenvar.Engine;

/// <summary>
/// Lays out texts: measures them from the font file, wraps, aligns and shrinks them. Called on the main thread by whoever shows text.
/// </summary>
public static class TextLayouts
{
    const int MaxLayouts = 1024;

    /// <summary>An inline picture is this many times as high as the letters beside it.</summary>
    const float PictureScale = 1.05f;

    /// <summary>The way from one line to the next, in type sizes.</summary>
    const float LineSpacingScale = 1.2f;

    /// <summary>
    /// First and End index Pieces, End excluded; Width and Size already include the scale.
    /// </summary>
    readonly record struct Line(int First, int End, float Width, float Size, TextAlignment Alignment);

    static readonly Dictionary<(string, TextLayoutOptions), TextLayout> Layouts = [];
    static readonly List<TextPiece> Pieces = [];
    static readonly List<Line> Lines = [];
    static readonly List<PlacedGlyph> Placed = [];

    /// <summary>Width of a text without tags in one line.</summary>
    public static float MeasureWidth(string text, float size)
    {
        float width = 0;
        foreach (var character in text.EnumerateRunes()) width += Glyphs.Of(character).Advance;
        return width * size;
    }

    /// <summary>Finds the places of all characters. The same text and options give the same layout, without work.</summary>
    public static TextLayout Of(string text, in TextLayoutOptions options)
    {
        if (text.Length == 0) return TextLayout.Empty;
        if (Layouts.TryGetValue((text, options), out var layout)) return layout;
        // Drops the whole cache when full; layouts held elsewhere stay valid, as they never
        // change.
        if (Layouts.Count >= MaxLayouts) Layouts.Clear();
        // Pieces keep their unscaled sizes, so one reading serves every scale that is tried.
        Pieces.Clear();
        TagReader.Read(text, options, Pieces);
        return Layouts[(text, options)] = Build(options, options.MinSize > 0 ? FindFittingScale(options) : 1);
    }

    /// <summary>
    /// Halves the range of scales eight times: size 40 with least size 20 starts at 0.5 to 1, tries
    /// 0.75 and ends about 0.002 wide. The result is the last scale that fitted, or else the least
    /// one, untested, so the text may still overflow.
    /// </summary>
    static float FindFittingScale(in TextLayoutOptions options)
    {
        if (Fits(options, 1)) return 1;
        float low = MathF.Min(1, options.MinSize / options.Size), high = 1;
        for (int i = 0; i < 8; i++)
        {
            float middle = (low + high) / 2;
            if (Fits(options, middle)) low = middle;
            else high = middle;
        }
        return low;
    }

    static bool Fits(in TextLayoutOptions options, float scale)
    {
        bool isWhole = BreakLines(options, scale);
        float width = 0, height = 0;
        foreach (var line in Lines)
        {
            width = MathF.Max(width, line.Width);
            height += line.Size * (height == 0 ? Glyphs.LineHeightShare : LineSpacingScale);
        }
        return isWhole && width <= options.Width + 0.01f && height <= options.Height + 0.01f;
    }

    /// <summary>Splits the pieces into lines; false if a word had to be torn apart.</summary>
    static bool BreakLines(in TextLayoutOptions options, float scale)
    {
        Lines.Clear();
        bool isWhole = true;
        int first = 0, lastSpace = -1;
        float pen = 0, widthBeforeSpace = 0;
        for (int i = 0; i < Pieces.Count; i++)
        {
            var piece = Pieces[i];
            if (piece.IsBreak)
            {
                AddLine(first, i, pen, options, scale);
                first = i + 1;
                pen = 0;
                continue;
            }
            if (piece.IsSpace)
            {
                lastSpace = i;
                widthBeforeSpace = pen;
            }
            float next = piece.Jump is { } jump ? FindJumpPlace(piece, jump, options, scale) : pen + MeasureAdvance(piece, scale);
            // A space may hang over the edge without a break, and i > first accepts an oversized
            // piece at the start of a line, so that the loop moves on.
            if (options.Wraps && next > options.Width && !piece.IsSpace && i > first)
            {
                // A lastSpace below first lies in an earlier line, so the word is torn before
                // piece i; otherwise the space itself belongs to neither line.
                bool breaksAtSpace = lastSpace >= first;
                isWhole &= breaksAtSpace;
                AddLine(first, breaksAtSpace ? lastSpace : i, breaksAtSpace ? widthBeforeSpace : pen, options, scale);
                first = breaksAtSpace ? lastSpace + 1 : i;
                i = first - 1; // goes on with the first piece of the new line
                pen = 0;
                continue;
            }
            pen = next;
        }
        AddLine(first, Pieces.Count, pen, options, scale);
        return isWhole;
    }

    /// <summary>
    /// The largest piece sets the line's size; a line without pieces takes the size of the options,
    /// so a blank line keeps its height.
    /// </summary>
    static void AddLine(int first, int end, float width, in TextLayoutOptions options, float scale)
    {
        float size = 0;
        for (int i = first; i < end; i++) size = MathF.Max(size, Pieces[i].State.Size);
        if (size == 0) size = options.Size;
        Lines.Add(new(first, end, width, size * scale, end > first ? Pieces[first].State.Alignment : options.Alignment));
    }

    static TextLayout Build(in TextLayoutOptions options, float scale)
    {
        // Lines still hold the last scale tried, which need not be the chosen one.
        BreakLines(options, scale);
        float widest = 0, top = 0, firstCapitals = 0, baseLine = 0;
        foreach (var line in Lines) widest = MathF.Max(widest, line.Width);
        float room = float.IsFinite(options.Width) ? options.Width : widest;
        Placed.Clear();
        for (int i = 0; i < Lines.Count; i++)
        {
            var line = Lines[i];
            baseLine = i == 0 ? -Glyphs.AscentShare * line.Size : baseLine - LineSpacingScale * line.Size;
            if (i == 0) firstCapitals = baseLine + Glyphs.CapitalHeightShare * line.Size;
            // Left, Centre and Right count as 0, 1 and 2: in a room of 300, a line of 200 starts
            // at 0, 50 or 100.
            PlaceLine(line, (room - line.Width) * (int)line.Alignment / 2, baseLine, options, scale);
            top = baseLine - (Glyphs.LineHeightShare - Glyphs.AscentShare) * line.Size;
        }
        return new([.. Placed], new Vector2(widest, -top), options.Size * scale, (firstCapitals + baseLine) / 2, Lines.Count);
    }

    static void PlaceLine(in Line line, float start, float baseLine, in TextLayoutOptions options, float scale)
    {
        float pen = start;
        for (int i = line.First; i < line.End; i++)
        {
            var piece = Pieces[i];
            if (piece.Jump is { } jump)
            {
                // Jumps count from the text's left edge, not from start, so alignment doesn't
                // shift them.
                pen = FindJumpPlace(piece, jump, options, scale);
                continue;
            }
            float size = piece.State.Size * scale;
            if (piece.Picture is { } picture) Placed.Add(new(null, picture, pen, baseLine, size * PictureScale, null));
            else if (Glyphs.Of(piece.Character) is { Width: > 0 } glyph) Placed.Add(new(glyph, null, pen, baseLine, size, piece.State.Colour));
            pen += MeasureAdvance(piece, scale);
        }
    }

    /// <summary>
    /// A share is taken of the room's width, 0.5 of 300 being 150 at any scale; other jumps shrink
    /// with the text. In infinite room a share leads to 0.
    /// </summary>
    static float FindJumpPlace(in TextPiece piece, float jump, in TextLayoutOptions options, float scale)
    {
        if (!piece.JumpIsShare) return jump * scale;
        return float.IsFinite(options.Width) ? jump * options.Width : 0;
    }

    /// <summary>
    /// A picture advances by 1.05 * 1.08 = 1.134 type sizes; spacing is added to either kind.
    /// </summary>
    static float MeasureAdvance(in TextPiece piece, float scale)
    {
        float size = piece.State.Size * scale, spacing = (piece.State.Spacing ?? 0) * scale;
        return (piece.Picture is null ? Glyphs.Of(piece.Character).Advance * size : size * PictureScale * 1.08f) + spacing;
    }
}
