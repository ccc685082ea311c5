namespace Quenvar.Engine;

/// <summary>How text is painted; RimShare and DropShare are shares of the type size, at most 0.23 together.</summary>
public record struct TextLook(Rgba Top, Rgba Bottom)
{
    public float RimShare = 0, DropShare = 0;
    public Rgba Edge = default;

    public TextLook(Rgba colour) : this(colour, colour) { }

    public readonly TextLook Outlined(Rgba edge, float rimShare = 0.1f, float dropShare = 0.07f) =>
        this with { Edge = edge, RimShare = rimShare, DropShare = dropShare };
}
