namespace Quenvar.Engine;

/// <summary>Helps to place what stands on either side of a middle.</summary>
public static class Sides
{
    /// <summary>Factors for left and right, or front and back.</summary>
    public static readonly int[] Both = [-1, 1];
}
