namespace Quenvar.Engine;

/// <summary>A band of arrows or dashes between two places that can run along it. Its owner sets both ends, in the world.</summary>
public sealed class DashedLine : Component, IFlatShape
{
    internal static readonly List<DashedLine> All = [];

    static DashedLine() => Statics.OnReset(All.Clear);

    public Vector3 From, To;
    public float Width = 0.5f;

    /// <summary>How often the pattern repeats over the whole length.</summary>
    public float Repeats = 8;

    /// <summary>Moves the pattern along the line; 1 is one repeat.</summary>
    public float PatternOffset;

    /// <summary>Whether the band shows arrowheads that point to its end instead of plain dashes.</summary>
    public bool HasArrows = true;

    public Rgba Colour = Rgba.White;

    DrawInstance IFlatShape.ToInstance() =>
        new(new(From, Width / 2), new(To, PatternOffset), new(Repeats, HasArrows ? 1 : 0, 0, 0), Colour, default, default, default);

    protected override void OnEnable() => All.Add(this);

    protected override void OnDisable() => All.Remove(this);
}
