namespace Quenvar.Art.Laundry;

/// <summary>A fan that cools what comes off an ironing band, 1.9 high; its blades turn round z. Both take the view's tint.</summary>
public static class FanModels
{
    public const float HubHeight = 1.62f;

    public static readonly MeshData Post = Shape.Model(post => post
        .Paint(Dye.Main).At(0, 0.06f, 0).Box(0.5f, 0.12f, 0.4f, 0.05f)
        .At(0, 0.8f, 0).Capsule(0.06f, 1.4f)
        .At(0, HubHeight, 0.02f).Box(0.22f, 0.22f, 0.2f, 0.08f)); // motor

    public static readonly MeshData Blades = Shape.Model(blades =>
    {
        const int count = 3;
        for (int i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / count);
            blades.Paint(Dye.Main).At(sin * 0.24f, cos * 0.24f, 0, 0, 0, -i * MathF.Tau / count).Box(0.22f, 0.36f, 0.05f, 0.02f);
        }
        blades.Paint(Palette.White).At(0, 0, 0.04f).Ball(0.1f);
    }, stands: false);
}
