namespace Quenvar.Art;

/// <summary>Size, colours and outline of a kind of text.</summary>
public readonly record struct TextStyle(float Size, TextLook Look)
{
    public TextStyle(float size, Rgba color) : this(size, new TextLook(color)) { }

    public TextStyle At(float size) => this with { Size = size };
    public TextStyle In(Rgba color) => this with { Look = Look with { Top = color, Bottom = color } };
    public TextStyle Edged(Rgba edge) => this with { Look = Look with { Edge = edge } };
}
