namespace Quenvar.Engine;

/// <summary>
/// A sign on the floor: a rounded plate with a dashed frame to stand in, a disc, a ring.
/// Lies flat where its object stands and turns with it. Things in front hide it and shadows fall on it.
/// </summary>
public sealed class FloorMark : Component, IFlatShape
{
    /// <summary>Height above the floor, just enough to hide it.</summary>
    const float LiftHeight = 0.02f;

    internal static readonly List<FloorMark> All = [];

    static FloorMark() => Statics.OnReset(All.Clear);

    /// <summary>Width and depth; a disc has a corner of half its width.</summary>
    public Vector2 Size = new(2, 2);

    public float CornerRadius = 0.4f;

    /// <summary>Width of the frame, and how far inside the edge it runs.</summary>
    public float FrameWidth = 0.08f, FrameInset = 0.12f;

    /// <summary>Length of a dash with its gap; 0 for a plain frame.</summary>
    public float DashLength = 0.42f;

    /// <summary>How much of the plate is filled from near to far, 0 to 1.</summary>
    public float FilledShare;

    public Rgba PlateColour = new(0xA6, 0xC6, 0xFB, 235), FrameColour = Rgba.White, FillColour = new(0x7E, 0xE0, 0x90, 235);

    DrawInstance IFlatShape.ToInstance()
    {
        var (position, scale, forward) = (Position, Object.Scale, Object.Forward);
        return new(new(position.X, position.Y + LiftHeight, position.Z, MathF.Atan2(forward.X, forward.Z)),
            new(Size.X / 2 * scale.X, Size.Y / 2 * scale.Z, CornerRadius * scale.X, FrameWidth), new(DashLength, FilledShare, FrameInset, 0),
            PlateColour, FrameColour, FillColour, default);
    }

    protected override void OnEnable() => All.Add(this);

    protected override void OnDisable() => All.Remove(this);
}
