namespace Quenvar.Art.CarWash;

/// <summary>What appears for a while and helps: potion, drone and keys. Whoever puts them lets them turn or fly.</summary>
public static class CarWashBoostModels
{
    const float ArmLength = 0.46f;

    /// <summary>A round bottle of something strong.</summary>
    public static readonly MeshData Potion = Shape.Model(potion => potion
        .Paint(0xFF5FA8, 0.9f, 0.35f).At(0, 0.42f, 0).Ball(0.4f, 0.95f) // flask
        .Paint(0xFFB3D6, 0.9f, 0.5f).At(-0.14f, 0.56f, -0.26f).Ball(0.11f) // bubbles
        .At(0.1f, 0.38f, -0.34f).Ball(0.07f)
        .Paint(0xE9F7FF, 0.9f).At(0, 0.88f, 0).Lathe((0.16f, 0.14f), (0.13f, 0.1f), (0.13f, -0.08f), (0.22f, -0.16f)) // neck
        .Paint(Palette.Wood).At(0, 1.06f, 0).Cylinder(0.12f, 0.2f, 0.04f) // cork
        .Paint(Palette.Gold, 0.6f).At(0, 0.8f, 0).Cylinder(0.2f, 0.07f, 0.03f)); // golden band

    /// <summary>A key that opens the club together with others.</summary>
    public static readonly MeshData Key = Shape.Model(key =>
    {
        const int links = 8;
        for (int i = 0; i < links; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / links);
            key.Paint(Palette.Gold, 0.7f, 0.15f).At(sin * 0.2f, 0.82f + cos * 0.2f, 0, 0, 0, MathF.PI / 2 - i * MathF.Tau / links)
                .Capsule(0.07f, 0.13f, 2, 6);
        }
        key.At(0, 0.34f, 0).Capsule(0.065f, 0.52f, 2, 6) // shank
            .At(0.13f, 0.12f, 0).Box(0.24f, 0.1f, 0.1f, 0.03f, 1) // bits
            .At(0.11f, 0.28f, 0).Box(0.2f, 0.1f, 0.1f, 0.03f, 1)
            .Paint(Palette.Violet, 0.9f, 0.3f).At(0, 0.82f, 0).Ball(0.12f); // jewel
    }, stands: false);

    static readonly MeshData DroneBody = Shape.Model(drone =>
    {
        drone.Paint(Palette.White).At(0, 0, 0).Ball(0.34f, 0.72f) // body
            .Paint(0x18B8C9).At(0, 0.1f, 0).Ball(0.29f, 0.66f) // cap
            .Paint(Palette.Ink, 0.8f).At(0, -0.02f, -0.27f).Ball(0.13f) // eye
            .Paint(Palette.White, glow: 0.5f).At(0.04f, 0.03f, -0.38f).Ball(0.04f);
        foreach (int x in Sides.Both)
            foreach (int z in Sides.Both)
                drone.Paint(0x18B8C9).At(x * ArmLength * 0.6f, 0.06f, z * ArmLength * 0.6f, MathF.Atan2(x, z))
                    .Box(0.09f, 0.08f, ArmLength, 0.03f, 1) // arms
                    .Paint(0xFF7F5C).At(x * ArmLength, 0.1f, z * ArmLength).Cylinder(0.09f, 0.16f, 0.03f); // motors
        drone.Paint(Palette.Metal).At(0, -0.3f, 0).Lathe((0.05f, 0.1f), (0.12f, -0.08f), (0, -0.08f)); // nozzle
    }, stands: false);

    static readonly MeshData Rotor = Shape.Model(rotor =>
        rotor.Paint(0x5B6492).Box(0.62f, 0.025f, 0.07f, 0.01f, 1).Box(0.07f, 0.025f, 0.62f, 0.01f, 1), stands: false);

    /// <summary>All of the drone in one piece.</summary>
    public static readonly MeshData Drone = Shape.Model(drone =>
    {
        drone.Put(DroneBody);
        foreach (int x in Sides.Both)
            foreach (int z in Sides.Both) drone.At(x * ArmLength, 0.2f, z * ArmLength, x * 0.4f + z * 0.2f).Put(Rotor);
    }, stands: false);

    static readonly MeshData StarFace = ReliefShape.Model(star => star
        .Paint(0xFFF0B8, glow: 0.15f).At(0, 0.5f).AddCushion(0.07f, ReliefShape.Star(5, 0.52f, 0.28f), bevel: 0.05f)
        .Paint(Palette.Gold, 0.7f, 0.2f).At(0, 0.5f, 0.05f).AddCushion(0.14f, ReliefShape.Star(5, 0.42f, 0.21f), bevel: 0.07f), stands: false);

    /// <summary>A fat golden star that stands upright and is the same from both sides, 1 high.</summary>
    public static readonly MeshData Star = Shape.Model(star => star.Put(StarFace).At(0, 0, 0, MathF.PI).Put(StarFace));

    /// <summary>Adds a drone, a little machine in the air whose middle hangs at the object and looks towards -z. Returns its rotors.</summary>
    public static Turning[] AddDrone(SceneObject host)
    {
        host.Put(DroneBody, name: "Body");
        return
        [
            .. from x in Sides.Both
            from z in Sides.Both
            select host.Put(Rotor, x * ArmLength, 0.2f, z * ArmLength, name: "Rotor").Add<Turning>(turning =>
            {
                turning.DegreesPerSecond = x * z * 1100;
                turning.IsWorking = true;
            }),
        ];
    }
}
