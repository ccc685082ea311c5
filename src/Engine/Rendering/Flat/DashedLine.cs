namespace Quenvar.Engine;

/// <summary>A band of arrowheads between two places, which point to its end and can run along it. Its owner sets both ends, in the world.</summary>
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

    public Rgba Colour = Rgba.White;

    DrawInstance IFlatShape.ToInstance() =>
        new(new(From, Width / 2), new(To, PatternOffset), new(Repeats, 0, 0, 0), Colour, default, default, default);

    protected override void OnEnable() => All.Add(this);

    protected override void OnDisable() => All.Remove(this);
}
