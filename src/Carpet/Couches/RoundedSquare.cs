namespace _Game.Scripts;

/// <summary>Shows a flat square with round corners in its object's x-y plane, from its creation on.</summary>
public sealed class RoundedSquare : Component
{
    public float size = 1, borderRadius = 0.2f;
    public int cornerSegments = 10;

    protected override void OnCreate() => Object.Show(new PlateShape().Paint(Dye.Main, shine: 0).Plate(0, 0, 0, [.. Outline()]).Build(false));

    IEnumerable<(float X, float Y)> Outline()
    {
        float middle = size / 2 - borderRadius;
        for (int corner = 0; corner < 4; corner++)
            for (int i = 0; i <= cornerSegments; i++)
            {
                var (sin, cos) = MathF.SinCos((corner + i / (float)cornerSegments) * MathF.PI / 2);
                yield return ((corner is 0 or 3 ? middle : -middle) + cos * borderRadius, (corner < 2 ? middle : -middle) + sin * borderRadius);
            }
    }
}
