/*
 * Builds the plate once, on creation, from an outline of four quarter arcs joined by straight
 * edges.
 */
namespace _Game.Scripts;

/// <summary>Shows a flat square with round corners in its object's x-y plane, from its creation on.</summary>
public sealed class RoundedSquare : Component
{
    public float size = 1, borderRadius = 0.2f;
    public int cornerSegments = 10;

    protected override void OnCreate() => Object.Show(new PlateShape().Paint(Dye.Main, shine: 0).Plate(0, 0, 0, [.. Outline()]).Build(stands: false));

    IEnumerable<(float X, float Y)> Outline()
    {
        // Arc centres lie this far from the middle on both axes: 1 / 2 - 0.2 = 0.3 by default, so
        // the arcs reach out to 0.5.
        float middle = size / 2 - borderRadius;
        for (int corner = 0; corner < 4; corner++)
        {
            float x = corner is 0 or 3 ? middle : -middle, y = corner < 2 ? middle : -middle;
            for (int i = 0; i <= cornerSegments; i++)
            {
                // Corner 1 sweeps from 90 to 180 degrees, so the outline runs counterclockwise.
                var (sin, cos) = MathF.SinCos((corner + i / (float)cornerSegments) * MathF.PI / 2);
                yield return (x + cos * borderRadius, y + sin * borderRadius);
            }
        }
    }
}
