namespace Quenvar.Art.Carpet;

/// <summary>
/// Brings or takes one couch. Drives towards +z; the flap at its back turns down to the road.
/// Whoever drives it moves its object and turns <see cref="Door"/>.
/// </summary>
public sealed class CouchTruckView : Component
{
    public const float Length = 4.6f, Width = 2.2f;

    public static readonly Vector3 ClosedDoorAngles = default, OpenDoorAngles = new(-100, 0, 0);

    const float WheelRadius = 0.36f, FloorHeight = 0.4f, BoxLength = 3, BoxHeight = 1.7f, BoxMiddleZ = -0.7f;

    static readonly MeshData Body = Shape.Model(truck =>
    {
        truck.Paint(Palette.Navy).At(0, 0.4f, 0).Box(Width - 0.5f, 0.2f, Length - 0.1f, 0.06f, 1) // chassis
            .Paint(0xE6EBFA).At(0, FloorHeight + 0.1f, BoxMiddleZ).Box(Width, 0.14f, BoxLength, 0.04f, 1); // floor
        foreach (int side in Sides.Both)
            truck.Paint(Dye.Main).At(side * (Width / 2 - 0.06f), FloorHeight + BoxHeight / 2, BoxMiddleZ)
                .Box(0.14f, BoxHeight, BoxLength, 0.06f, 2)
                // Stripes.
                .Paint(Palette.White).At(side * (Width / 2 + 0.01f), FloorHeight + 0.3f, BoxMiddleZ).Box(0.06f, 0.2f, BoxLength - 0.2f, 0.02f, 1)
                .Paint(0xFFF0B0, glow: 0.5f).At(side * 0.68f, 0.72f, Length / 2 - 0.03f).Ball(0.15f, 1, 6, 8); // headlamps
        truck.Paint(Dye.Main).At(0, FloorHeight + BoxHeight, BoxMiddleZ).Box(Width + 0.06f, 0.18f, BoxLength + 0.06f, 0.08f) // roof
            .At(0, FloorHeight + BoxHeight / 2, BoxMiddleZ + BoxLength / 2 - 0.05f).Box(Width, BoxHeight, 0.14f, 0.05f, 1) // wall towards the cab
            .Paint(Dye.Trim).At(0, 0.86f, 1.52f).Box(Width - 0.06f, 0.9f, 1.46f, 0.24f) // bonnet
            .At(0, 1.42f, 1.32f).Box(Width - 0.2f, 0.86f, 1.02f, 0.26f) // cab
            .Paint(0x9FDDF7, 0.6f, 0.25f).At(0, 1.46f, 1.42f).Box(Width - 0.5f, 0.5f, 0.96f, 0.12f) // windows
            .At(0, 1.46f, 1.3f).Box(Width - 0.16f, 0.46f, 0.66f, 0.1f)
            .Paint(Palette.White).At(0, 0.5f, Length / 2 - 0.06f).Box(Width - 0.1f, 0.2f, 0.2f, 0.08f, 2); // bumper
    });

    static readonly MeshData Flap = Shape.Model(flap => flap
        .Paint(Dye.Main, 0.94f).At(0, BoxHeight / 2 - 0.1f, 0).Box(Width - 0.1f, BoxHeight - 0.2f, 0.12f, 0.05f)
        .Paint(Palette.White).At(0, BoxHeight / 2 - 0.1f, -0.05f).Box(Width - 0.5f, 0.16f, 0.08f, 0.03f, 1)
        .Paint(Palette.Yellow).At(0, BoxHeight - 0.4f, -0.08f).Box(0.5f, 0.1f, 0.08f, 0.03f, 1), stands: false);

    static readonly MeshData Wheels = Shape.Model(wheels => wheels.Wheels(0, 0, WheelRadius, Width - 0.2f, 0.26f), stands: false);

    /// <summary>The flap at the truck's back; its angles go between <see cref="ClosedDoorAngles"/> and <see cref="OpenDoorAngles"/>.</summary>
    public SceneObject Door { get; private set; } = null!;

    /// <summary>Where a couch rides on the truck.</summary>
    public SceneObject LoadSpot { get; private set; } = null!;

    public static CouchTruckView Build(SceneObject host, uint colour, uint cabColour) => host.Add<CouchTruckView>(truck =>
    {
        host.Put(Body, name: "Body").Tint(colour, cabColour);
        truck.Door = host.Put(Flap, 0, FloorHeight + 0.1f, BoxMiddleZ - BoxLength / 2 - 0.04f, name: "Door");
        truck.Door.Tint(colour);
        RollingWheels.AddWheels(host, Wheels, WheelRadius, 1.45f, -1.4f);
        truck.LoadSpot = host.AddEmpty("Load", new(0, FloorHeight + 0.18f, BoxMiddleZ));
        // A couch on the roof, turned to us, says what it is for.
        var sign = host.AddEmpty("Sign", new(0, FloorHeight + BoxHeight + 0.08f, BoxMiddleZ));
        sign.Rotation = Quaternion.Identity;
        CouchView.PutClean(sign, 3, 180).LocalScale = new(0.7f);
    });
}
