/*
 * Derives one text style from another by copying, so a shared one such as Style.Title stays
 * unchanged.
 */
namespace Quenvar.Art;

/// <summary>Size, colours and outline of a kind of text.</summary>
public readonly record struct TextStyle(float Size, TextLook Look)
{
    public TextStyle(float size, Rgba colour) : this(size, new TextLook(colour)) { }

    public TextStyle Sized(float size) => this with { Size = size };
    /// <summary>
    /// Sets both ends of the gradient, which leaves one flat colour; the edge stays.
    /// </summary>
    public TextStyle In(Rgba colour) => this with { Look = Look with { Top = colour, Bottom = colour } };
    public TextStyle Edged(Rgba edge) => this with { Look = Look with { Edge = edge } };
}
