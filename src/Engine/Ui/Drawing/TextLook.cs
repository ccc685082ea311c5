namespace Quenvar.Engine;

/// <summary>How text is painted; Rim and Drop are shares of the type size, at most 0.23 together.</summary>
public record struct TextLook(Rgba Top, Rgba Bottom)
{
    public TextLook(Rgba color) : this(color, color) { }

    public float Rim = 0, Drop = 0;
    public Rgba Edge = default;

    public readonly TextLook Outlined(Rgba edge, float rim = 0.1f, float drop = 0.07f) => this with { Edge = edge, Rim = rim, Drop = drop };
}
