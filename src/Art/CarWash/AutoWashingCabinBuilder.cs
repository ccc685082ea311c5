namespace Quenvar.Art.CarWash;

/// <summary>
/// Builds an open cabin in which cars wash themselves. It stands where the car does; cars come from -z and leave through a door that rolls up as its
/// owner takes its depth away. The gantry runs between two places; smoke and a lamp tell of a breakdown.
/// </summary>
public static class AutoWashingCabinBuilder
{
    public static readonly Vector3 GantryStart = new(0, 0, -1.9f), GantryEnd = new(0, 0, 1.9f);

    const float WallDistance = 1.72f, EndDistance = 2.6f, RoofHeight = 2.75f, DoorHeight = 2.5f;

    static readonly ParticleLook Smoke = new(ParticleShape.Puff)
    {
        Colour = ((Rgba)0x6E7391).WithOpacity(0.75f), Size = 0.3f, EndSize = 1.1f, LifeSeconds = 1.6f,
        Speed = 1.4f, ScatterSpeed = 0.3f, Radius = 0.3f, Gravity = -0.4f,
    };

    static readonly MeshData Walls = Shape.Model(cabin =>
    {
        foreach (int side in Sides.Both)
        {
            cabin.Paint(Dye.Main).At(side * WallDistance, 0.35f, 0).Box(0.3f, 0.7f, EndDistance * 2, 0.12f) // low walls
                .Paint(Palette.White).At(side * WallDistance, 0.74f, 0).Box(0.36f, 0.14f, EndDistance * 2 + 0.06f, 0.06f);
            foreach (int end in Sides.Both)
                for (int i = 0; i < 4; i++)
                    cabin.Paint(i % 2 == 0 ? Palette.White : 0xFF6F7Fu)
                        .At(side * WallDistance, 0.42f + i * 0.62f, end * EndDistance)
                        .Lathe((0.22f, 0.31f), (0.3f, 0.2f), (0.3f, -0.2f), (0.22f, -0.31f)); // striped posts
        }
        foreach (int end in Sides.Both)
            cabin.Paint(Dye.Main).At(0, RoofHeight, end * EndDistance).Box(WallDistance * 2 + 0.66f, 0.5f, 0.62f, 0.24f) // beams
                .Paint(Palette.White).At(0, RoofHeight, end * EndDistance - 0.3f).Box(2.7f, 0.14f, 0.08f, 0.04f, 1);
    });

    static readonly MeshData Hoop = Shape.Model(hoop =>
    {
        foreach (int side in Sides.Both) hoop.Paint(Dye.Main).At(side * 1.42f, 1.15f, 0).Box(0.2f, 2.2f, 0.4f, 0.09f);
        hoop.Paint(Dye.Main).At(0, 2.3f, 0).Box(3.04f, 0.34f, 0.5f, 0.16f)
            .Paint(Palette.White, glow: 0.3f).At(0, 2.32f, -0.24f).Box(2, 0.12f, 0.08f, 0.03f, 1);
    });

    /// <summary>What shows that the cabin is broken: a spring, a loose plate and a red lamp.</summary>
    static readonly MeshData DamageModel = Shape.Model(wreck => wreck
        .Paint(0xFF5468, glow: 0.5f).At(-1.1f, 0.4f, -EndDistance).Ball(0.24f) // lamp
        .Paint(Palette.Ink).At(-1.1f, 0.2f, -EndDistance).Cylinder(0.3f, 0.16f)
        .Paint(Palette.Metal).At(0.7f, 0.35f, -EndDistance, 0.3f, 0, 0.5f).Box(0.8f, 0.08f, 0.5f, 0.03f) // loose plate
        .At(0.2f, 0.4f, -EndDistance - 0.1f, 0, 0, 0.3f).Capsule(0.06f, 0.5f) // spring
        .Paint(Palette.Yellow).At(0.3f, 0.7f, -EndDistance - 0.1f).Ball(0.12f), stands: false);

    public static AutoWashingCabinParts Build(SceneObject bay, uint colour)
    {
        bay.Put(Walls, name: "Cabin").Tint(colour);
        var gantry = bay.AddEmpty("Gantry", GantryStart);
        gantry.Show(Hoop, Palette.Mix(colour, Palette.Blue, 0.4f));
        var door = ShutterBuilder.Add(bay, new(0, DoorHeight + 0.1f, EndDistance), WallDistance * 2 - 0.4f, DoorHeight, Palette.White);
        var damage = bay.Put(DamageModel, 0, RoofHeight - 0.1f, name: "Broken");
        damage.AddEmpty("Smoke", new(0, 0.2f, -EndDistance)).AddStream(Smoke, 9, flows: true);
        damage.Active = false;
        return new(gantry, door, damage, ScrubberBuilder.Build(gantry, 1.14f, 2, 0x4FB6FF),
            SelfServiceStyle.AddCoin(bay, 0, RoofHeight + 0.2f, -EndDistance));
    }
}
