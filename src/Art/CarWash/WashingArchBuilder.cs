namespace Quenvar.Art.CarWash;

/// <summary>
/// Builds the arch of brushes that runs over a car. It goes along with the step on which the washer rides, and stays when that is put away.
/// Cars stand to the right of the step.
/// </summary>
public static class WashingArchBuilder
{
    /// <summary>Distance from the step to the middle of the car.</summary>
    public const float DistanceToCar = 2.4f;

    const float LegDistance = 1.7f, Height = 3, BrushDistance = 1.36f;

    static readonly MeshData StepModel = Shape.Model(step => step
        .Paint(Palette.Ink).At(0, 0.08f, 0).Box(0.86f, 0.14f, 0.9f, 0.05f) // step
        .Paint(Dye.Main).At(0, 0.17f, 0).Box(0.76f, 0.06f, 0.8f, 0.03f, 1)
        // The lever that the washer holds.
        .Paint(Palette.Metal).At(0.3f, 0.55f, 0.34f).Capsule(0.045f, 0.7f)
        .Paint(0xFF5F6D).At(0.3f, 0.95f, 0.34f).Ball(0.11f));

    static readonly MeshData Arch = Shape.Model(arch =>
    {
        foreach (int side in Sides.Both)
            arch.Paint(Palette.Ink).At(side * LegDistance, 0.16f, 0).Box(0.3f, 0.3f, 1.1f, 0.1f) // feet
                .Paint(Dye.Main).At(side * LegDistance, Height / 2, 0).Box(0.28f, Height, 0.5f, 0.13f) // legs
                .Paint(Palette.White, glow: 0.3f).At(side * LegDistance, 1.2f, -0.24f).Box(0.12f, 1.3f, 0.08f, 0.04f, 1); // lights
        arch.Paint(Dye.Main).At(0, Height, 0).Box(LegDistance * 2 + 0.3f, 0.42f, 0.62f, 0.2f) // beam
            .Paint(Palette.White, glow: 0.3f).At(0, Height + 0.02f, -0.3f).Box(2.4f, 0.16f, 0.08f, 0.04f, 1);
        // Nozzles.
        for (int i = -2; i <= 2; i++) arch.Paint(Palette.Metal).At(i * 0.46f, Height - 0.26f, 0).Lathe((0.08f, 0.08f), (0.13f, -0.08f), (0, -0.08f));
    });

    /// <summary>The crown on the better machine.</summary>
    static readonly MeshData Crown = Shape.Model(crown => crown
        .Paint(Palette.White).At(0, 0.05f, 0).Box(1.5f, 0.14f, 0.5f, 0.06f)
        .Paint(0x8FE0FF, 0.9f).At(0, 0.42f, 0).Ball(0.36f)
        .At(-0.48f, 0.3f, 0).Ball(0.24f)
        .At(0.48f, 0.3f, 0).Ball(0.24f), stands: false);

    /// <summary>Foam and a puddle that are left over on the floor of a bay.</summary>
    public static readonly MeshData Suds = Shape.Model(suds =>
    {
        suds.Paint(0xD6F6FF, 0.9f).At(0.3f, 0.026f, -2.4f).Lathe((0, 0.003f), (0.62f, 0))
            .At(-0.9f, 0.026f, 2.5f).Lathe((0, 0.003f), (0.45f, 0));
        foreach (var (x, z, size) in new[]
                 {
                     (1.3f, -2.5f, 0.3f), (1.25f, -2.85f, 0.2f), (1.45f, -2.1f, 0.2f), (-1.3f, -2.75f, 0.2f),
                     (1.2f, 2.7f, 0.24f), (1.45f, 2.45f, 0.16f),
                 })
            suds.Paint(Palette.White, 0.4f, 0.1f).At(x, size * 0.4f, z).Ball(size, 0.85f);
    }, stands: false);

    /// <param name="bay">Parent of the step.</param>
    /// <param name="ground">Parent of the arch: what is there as soon as the bay is open.</param>
    /// <param name="start">Where the step stands at first.</param>
    /// <param name="colour">Colour of both.</param>
    /// <param name="isBetter">Whether the arch wears a crown.</param>
    public static WashingArchParts Build(SceneObject bay, SceneObject ground, Vector3 start, uint colour, bool isBetter = false)
    {
        var step = bay.AddEmpty("Step", start);
        step.Show(StepModel, colour);
        var arch = ground.PutAt(Arch, start + Vector3.UnitX * DistanceToCar, name: "Arch");
        arch.Tint(colour);
        arch.Add<RidingArch>(it => it.Step = step);
        if (isBetter) arch.Put(Crown, 0, Height + 0.2f, name: "Crown");
        return new(step, arch, ScrubberBuilder.Build(arch, BrushDistance, Height - 0.4f, 0xFF7F9E));
    }
}
