namespace Quenvar.Engine;

public enum FillKind { Whole, Horizontal, Vertical, Radial }

/// <summary>Shows only a share of a box or picture: from the left, from the bottom or clockwise from the top.</summary>
public readonly record struct Fill(FillKind Kind, float Share);
