/*
 * Holds four side widths; the one-number constructor sets them all alike.
 */
namespace Quenvar.Engine;

/// <summary>Room on four sides.</summary>
public readonly record struct Margins(float Left, float Right, float Top, float Bottom)
{
    public Margins(float margin) : this(margin, margin, margin, margin) { }
}
