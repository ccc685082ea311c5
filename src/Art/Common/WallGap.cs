namespace Quenvar.Art;

/// <summary>A gap in a wall: where its middle lies, counted from the wall's start, and its width.</summary>
public readonly record struct WallGap(float Middle, float Width);
