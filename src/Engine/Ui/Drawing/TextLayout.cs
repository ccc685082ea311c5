namespace Quenvar.Engine;

public enum TextAlignment { Left, Centre, Right }

/// <summary>What decides where the characters of a text go. The type size is that of the font (a capital is 0.711 of it).</summary>
public readonly record struct TextLayoutOptions(float Size)
{
    /// <summary>The room for the text; infinite room neither wraps nor shrinks it.</summary>
    public float Width { get; init; } = float.PositiveInfinity;
    public float Height { get; init; } = float.PositiveInfinity;

    public TextAlignment Alignment { get; init; } = TextAlignment.Left;
    public bool Wraps { get; init; } = false;

    /// <summary>If above 0, the text shrinks down to this size until it fits into its room.</summary>
    public float MinSize { get; init; } = 0;
}

/// <summary>A character or inline picture of a laid-out text. X is its start and Y its base line, from the text's upper left corner, y up.</summary>
public readonly record struct PlacedGlyph(Glyph? Glyph, Picture? Picture, float X, float Y, float Size, Rgba? Colour);

/// <summary>A text whose characters have found their places; never changes, so it can be kept and shared.</summary>
public sealed class TextLayout(PlacedGlyph[] glyphs, Vector2 size, float typeSize, float capitalsMiddle, int lineCount)
{
    public static readonly TextLayout Empty = new([], Vector2.Zero, 0, 0, 0);

    public ReadOnlySpan<PlacedGlyph> Glyphs => glyphs;

    /// <summary>Width of the widest line and height of all lines.</summary>
    public Vector2 Size => size;

    /// <summary>The type size that was used in the end.</summary>
    public float TypeSize => typeSize;

    public int LineCount => lineCount;

    /// <summary>Height of the middle between the first line's capitals and the last base line: what the eye takes for the text's middle.</summary>
    public float CapitalsMiddle => capitalsMiddle;
}
