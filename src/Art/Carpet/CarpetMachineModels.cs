/*
 * Holds the looks of the carpet machines as data: a body that stands still, a head modelled about
 * its own origin, the place and axis by which the head moves, a spray and sometimes loose wheels.
 * Callers get these parts through Of and animate the head themselves, or take a ready picture
 * through IconOf, for which MakeWhole joins the parts into one mesh. Static fields get their
 * values in the order of the text, so the grip and the sprays come before the models that use
 * them, and the pictures come last.
 */
namespace Quenvar.Art.Carpet;

/// <summary>A machine in parts: what stands still on it, what moves, and how.</summary>
/// <param name="StandColour">Colour of the stand on which it waits.</param>
/// <param name="HeadAxis">The head turns about it or, without a speed, jumps along it.</param>
/// <param name="HeadRadiansPerSecond">0 for a head that jumps.</param>
/// <param name="Wheels">Wheels that are left behind when the machine flies.</param>
public sealed record CarpetMachineModel(
    uint StandColour, MeshData Body, MeshData Head, Vector3 HeadPlace, Vector3 HeadAxis, float HeadRadiansPerSecond, ParticleLook Spray,
    MeshData? Wheels = null);

/// <summary>
/// The six machines. Each is modelled around whoever pushes it, with an orange handle where his hands are: orange can be taken.
/// </summary>
public static class CarpetMachineModels
{
    /// <summary>Distance from the feet of whoever pushes a machine to the middle of its head.</summary>
    public const float Reach = 1.15f;

    /// <summary>
    /// Steel is the colour of the rods under the handle, and of the frame that carries the
    /// painter's roller.
    /// </summary>
    const uint Orange = 0xFF9430, Steel = 0xDDE4F5;

    /// <summary>The point between the hands of whoever pushes a machine.</summary>
    public static readonly Vector3 Grip = Skeleton.BetweenHands(HoldingPoses.PushMachine(BodyPose.Standing), BodyBuild.Adult);

    /// <summary>
    /// These must stay above the models: each model stores its spray when it is constructed, and a
    /// look declared further down would still be unset then. Mist is the one with a negative
    /// Gravity, opposite in sign to that of the falling drops. BugVacuum takes the shared dust
    /// instead of a look from here.
    /// </summary>
    static readonly ParticleLook
        Foam = new(ParticleShape.Bubble)
        {
            Size = 0.12f, EndSize = 0.24f, LifeSeconds = 0.9f, Speed = 0.9f, ScatterSpeed = 0.9f, Radius = 0.45f, Gravity = 0.6f,
        },
        Splash = new(ParticleShape.Drop)
        {
            Colours = [0x58BFFF, 0xA8E4FF], Size = 0.14f, EndSize = 0.06f, LifeSeconds = 0.5f, Speed = 1.4f, ScatterSpeed = 1, Radius = 0.5f,
            Gravity = 5,
        },
        Mist = new(ParticleShape.Puff)
        {
            Colour = ((Rgba)0xCDF59A).WithOpacity(0.8f), Size = 0.2f, EndSize = 0.55f, LifeSeconds = 0.8f, Speed = 0.5f, ScatterSpeed = 0.8f,
            Radius = 0.25f, Gravity = -0.2f,
        },
        Thread = new(ParticleShape.Star)
        {
            Colours = [0xFF6D8A, 0x4FD0C0, 0xFFD84F], Size = 0.14f, EndSize = 0.04f, LifeSeconds = 0.5f, Speed = 1.2f, ScatterSpeed = 1,
            Radius = 0.2f, Gravity = 3,
        },
        Paint = new(ParticleShape.Drop)
        {
            Colours = [0xFF7FB2, 0xFFB1D0], Size = 0.12f, EndSize = 0.05f, LifeSeconds = 0.45f, Speed = 1.3f, ScatterSpeed = 0.9f, Radius = 0.45f,
            Gravity = 5,
        };

    /// <summary>A round scrubber under a bottle of soap.</summary>
    static readonly CarpetMachineModel Foamer = new(StandColour: 0xFF9CC8,
        Body: Shape.Model(body => AddHandle(body, 0.6f, 0.9f)
            .Paint(Orange).At(0, 0.27f, Reach).Lathe((0.18f, 0.15f), (0.42f, 0.1f), (0.53f, 0), (0.55f, -0.1f), (0.5f, -0.13f)) // scrubber
            .Paint(Palette.White).At(0, 0.5f, Reach).Cylinder(0.22f, 0.3f, 0.06f) // motor
            .Paint(Palette.Navy).At(0, 0.67f, Reach).Cylinder(0.16f, 0.06f)
            .Paint(0xFF8CC0, 0.5f).At(0, 0.72f, 0.82f, 0, 0.5f).Capsule(0.17f, 0.24f) // bottle
            .Paint(Palette.White).At(0, 0.94f, 0.94f, 0, 0.5f).Cylinder(0.1f, 0.1f)),
        Head: HundredfoldModels.MakeModel(brush =>
        {
            // Heads are modelled around x = z = 0, because HeadPlace brings them to the machine.
            // This disc turns about y at 9 radians per second, roughly 0.7 seconds for a full
            // turn.
            brush.Paint(0x3D86F0).At(0, 0.07f, 0).Cylinder(0.48f, 0.1f, 0.03f);
            // Ten tufts stand 36 degrees apart on a circle of radius 0.5, slightly outside the
            // disc. Their count must stay even, or two tufts of one colour meet where the circle
            // closes. The change of colours is also what lets one see the round brush turn.
            for (int i = 0; i < 10; i++)
                brush.Paint(i % 2 == 0 ? 0x8CC4FFu : Palette.White)
                    .At(MathF.Sin(i * MathF.Tau / 10) * 0.5f, 0.06f, MathF.Cos(i * MathF.Tau / 10) * 0.5f).Ball(0.1f, 0.8f, 4, 6);
        }),
        HeadPlace: new(0, 0, Reach), HeadAxis: Vector3.UnitY, HeadRadiansPerSecond: 9, Spray: Foam);

    /// <summary>A wide bar with nozzles; its head is as wide as the water reaches.</summary>
    static readonly CarpetMachineModel WaterCleaner = new(StandColour: 0x3FA0F7,
        Body: Shape.Model(body => AddHandle(body, 0.5f, 1)
            .Paint(0x4DBDF2, 0.5f).At(0, 0.56f, 0.92f, 0, 0.35f).Box(0.52f, 0.5f, 0.36f, 0.14f) // tank
            .Paint(0xC4EEFD, 0.6f).At(0, 0.66f, 0.97f, 0, 0.35f).Box(0.44f, 0.14f, 0.38f, 0.06f) // water in it
            .Paint(Palette.White).At(0, 0.84f, 1.02f, 0, 0.35f).Cylinder(0.1f, 0.1f)
            .Paint(Orange).At(0, 0.33f, Reach).Box(0.7f, 0.14f, 0.32f, 0.06f)), // mount of the bar
        Head: HundredfoldModels.MakeModel(bar =>
        {
            // This head has a speed of 0, so it jumps along HeadAxis, which is therefore no unit
            // vector here but a tiny 0.012 upwards. The foamer and this machine are the two whose
            // heads are placed by Reach; the others give their own depth.
            bar.Paint(Palette.White).At(0, 0.2f, 0).Box(1.26f, 0.18f, 0.36f, 0.08f)
                .Paint(Palette.Navy).At(0, 0.06f, -0.1f).Box(1.2f, 0.1f, 0.06f, 0.02f, 1);
            // Nozzles sit from x = -0.52 to 0.52, inside the bar's half width of 0.63. With z =
            // 0.19 their middles lie just before its front at 0.18, so about half of each shows.
            for (int i = -2; i <= 2; i++) bar.Paint(0x58BFFF, 0.6f).At(i * 0.26f, 0.12f, 0.19f).Ball(0.065f, 1, 4, 6);
        }),
        HeadPlace: new(0, 0, Reach), HeadAxis: new(0, 0.012f, 0), HeadRadiansPerSecond: 0, Spray: Splash);

    /// <summary>A green beetle that eats its own kind.</summary>
    static readonly CarpetMachineModel BugVacuum = new(StandColour: 0xA6E06A,
        Body: Shape.Model(body =>
        {
            // The green ball lies 0.1 higher than the orange one and is slightly smaller, so
            // orange still shows below and in front of the wings.
            AddHandle(body, 0.55f, 0.8f).Paint(Orange).At(0, 0.4f, 0.86f).Ball(0.36f, 0.85f)
                .Paint(0x74CB48, 0.5f).At(0, 0.5f, 0.84f).Ball(0.35f, 0.85f) // wings
                .Paint(0x5BB036).At(0, 0.28f, 1.34f, 0, 0.5f).Box(1.2f, 0.2f, 0.34f, 0.09f) // mouth
                .Paint(Palette.Navy).At(0, 0.14f, 1.42f).Box(1.06f, 0.12f, 0.2f, 0.04f, 1);
            // White is set anew for either side, since the paint stays as the feeler left it. The
            // last ball needs no paint of its own: it is the green tip of the feeler.
            foreach (int side in Sides.Both)
                body.Paint(Palette.White).At(side * 0.15f, 0.74f, 1.04f).Ball(0.12f) // eyes
                    .Paint(Palette.Ink).At(side * 0.14f, 0.78f, 1.13f).Ball(0.06f)
                    .Paint(0x3E8A2A).Bar(new(side * 0.1f, 0.78f, 0.84f), new(side * 0.24f, 1.02f, 0.92f), 0.025f) // feelers
                    .At(side * 0.24f, 1.04f, 0.92f).Ball(0.06f);
        }),
        Head: HundredfoldModels.MakeModel(roller =>
        {
            // The paint set at the end is for the paddles in the loop below.
            roller.Paint(Palette.Yellow).Roller(0, 0, 0, 0.09f, 1.1f, 0.02f).Paint(Orange);
            // Seven paddles from x = -0.48 to 0.48, each turned 1.3 radians further than its
            // neighbour, wind around the roller. They reach 0.12 from the axis, beyond the
            // roller's 0.09, and HeadPlace holds the axis 0.12 high, so they just touch the
            // ground.
            for (int i = -3; i <= 3; i++) roller.At(i * 0.16f, 0, 0, 0, i * 1.3f).Box(0.07f, 0.24f, 0.06f, 0.02f, 1);
        }),
        HeadPlace: new(0, 0.12f, 1.5f), HeadAxis: Vector3.UnitX, HeadRadiansPerSecond: 12, Spray: ParticleLooks.Dust,
        Wheels: Shape.Model(wheels => wheels.Wheels(0.17f, 0.78f, 0.17f, 0.72f)));

    /// <summary>A tank behind a fan.</summary>
    static readonly CarpetMachineModel BugSprayer = new(StandColour: 0xD3EC63,
        Body: Shape.Model(body => AddHandle(body, 0.55f, 0.72f)
            .Paint(0xC2E44A, 0.5f).At(0, 0.5f, 0.78f).Capsule(0.27f, 0.3f)
            .Paint(Palette.White).At(0, 0.5f, 0.78f).Cylinder(0.283f, 0.2f, 0.02f) // label
            .Paint(Orange).At(0, 0.96f, 0.78f).Cylinder(0.1f, 0.14f) // cap
            .Paint(Palette.Ink).At(0, 0.5f, 1.05f).Ball(0.07f) // a bug on the label
            .At(0, 0.43f, 1.05f).Ball(0.045f)
            // Cage of the fan.
            .Paint(0x9CC936).At(0, 0.44f, 1.16f, 0, MathF.PI / 2).Lathe((0.42f, 0.12f), (0.46f, 0.12f), (0.46f, 0.04f), (0.2f, -0.14f))
            .Paint(Palette.Navy).At(0, 0.44f, 1.17f, 0, MathF.PI / 2).Lathe((0, 0), (0.42f, 0.03f))),
        Head: HundredfoldModels.MakeModel(fan =>
        {
            // Four blades, a quarter turn apart. They reach from 0.02 to 0.38 from the axis and so
            // stay within the cage, whose radius is 0.42.
            for (int i = 0; i < 4; i++)
            {
                // The angle counts from straight up towards +x: blade 0 lies at (0, 0.2), blade 1
                // at (0.2, 0).
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 2);
                // The last angle turns the long side of the blade along its radius, and must
                // follow the same i as the place. The 0.5 sets the blade aslant.
                fan.Paint(i % 2 == 0 ? Palette.White : 0xEAF7C0)
                    .At(sin * 0.2f, cos * 0.2f, 0, 0.5f, 0, -i * MathF.PI / 2).Box(0.2f, 0.36f, 0.04f, 0.02f, 1);
            }
            fan.Paint(Orange).Ball(0.09f);
        }),
        HeadPlace: new(0, 0.44f, 1.28f), HeadAxis: Vector3.UnitZ, HeadRadiansPerSecond: 14, Spray: Mist,
        Wheels: Shape.Model(wheels => wheels.Wheels(0.17f, 0.72f, 0.17f, 0.66f)));

    /// <summary>A sewing machine on wheels.</summary>
    static readonly CarpetMachineModel Mender = new(StandColour: 0xC4ACF8,
        Body: Shape.Model(body =>
        {
            // These wheels are part of the body, not of the model's Wheels, so they stay on when
            // the machine flies.
            AddHandle(body, 0.55f, 0.75f).Wheels(0.16f, 0.84f, 0.16f, 0.86f)
                .Paint(Palette.Violet).At(0, 0.34f, 0.98f).Box(0.98f, 0.2f, 0.56f, 0.08f) // table
                .Paint(Palette.White).At(0.32f, 0.66f, 0.92f).Box(0.28f, 0.5f, 0.34f, 0.1f) // column
                .Paint(Palette.White).At(-0.06f, 0.92f, 0.92f).Box(0.96f, 0.24f, 0.36f, 0.11f) // arm
                .At(-0.4f, 0.76f, 0.92f).Box(0.2f, 0.2f, 0.24f, 0.07f) // head
                .Paint(Orange).Roller(0.52f, 0.86f, 0.92f, 0.16f, 0.09f); // hand wheel
            // One spool is made for each colour.
            uint[] threads = [0xFF5D83, 0x35C3B4, 0xFFC93F];
            // Spools stand at x = -0.27, -0.02 and 0.23, with their lower ends on top of the arm
            // at 1.04. A fourth would come to 0.48, past the arm's end at 0.42.
            for (int i = 0; i < threads.Length; i++)
                body.Paint(threads[i]).At(i * 0.25f - 0.27f, 1.14f, 0.92f).Cylinder(0.1f, 0.2f, 0.03f)
                    .Paint(Palette.White).At(i * 0.25f - 0.27f, 1.25f, 0.92f).Cylinder(0.115f, 0.04f, 0.01f);
        }),
        Head: HundredfoldModels.MakeModel(needle => needle
            .Paint(Palette.Metal, 0.8f).Bar(new(0, 0.1f, 0), new(0, 0.42f, 0), 0.035f)
            .Paint(0xFF5D83).At(0, 0.16f, 0).Ball(0.07f)
            // Foot.
            .Paint(Palette.Metal).At(0, 0.06f, 0).Box(0.24f, 0.04f, 0.24f, 0.015f, 1)),
        HeadPlace: new(-0.4f, 0.26f, 0.92f), HeadAxis: new(0, 0.12f, 0), HeadRadiansPerSecond: 0, Spray: Thread);

    /// <summary>A broad roller under its pot.</summary>
    static readonly CarpetMachineModel Painter = new(StandColour: 0xFFB08F,
        Body: Shape.Model(body =>
        {
            // The pot's outline leaves its top open with a radius of 0.25; the disc of paint,
            // 0.245 wide from its middle, fills that just below the rim. Steel must be painted
            // last, as the loop below goes on with it.
            AddHandle(body, 0.42f, 0.8f).Paint(Palette.White).At(0, 0.56f, 0.88f).Lathe((0.25f, 0.2f), (0.29f, 0.18f), (0.23f, -0.2f), (0, -0.2f))
                .Paint(Palette.Rose, 0.6f).At(0, 0.73f, 0.88f).Cylinder(0.245f, 0.04f, 0.01f) // paint, two drops of which run down
                .At(0.12f, 0.62f, 1.11f).Ball(0.07f, 1.8f, 5, 6)
                .At(-0.06f, 0.66f, 1.13f).Ball(0.055f, 1.6f, 5, 6)
                .Paint(Steel).Bar(new(-0.62f, 0.36f, 0.9f), new(0.62f, 0.36f, 0.9f), 0.045f);
            // The arms lead from the ends of the crossbar to y = 0.2 and z = 1.2, the axis of the
            // roller. Whoever changes HeadPlace must move these ends too. At 0.62 they pass
            // outside the roller, which ends at 0.55.
            foreach (int side in Sides.Both) body.Bar(new(side * 0.62f, 0.36f, 0.9f), new(side * 0.62f, 0.2f, 1.2f), 0.04f);
        }),
        Head: HundredfoldModels.MakeModel(roller =>
        {
            // With a radius of 0.19 and its axis 0.2 high, the roller stays just clear of the
            // ground.
            roller.Paint(Palette.Rose, 0.4f).Roller(0, 0, 0, 0.19f, 1.1f, 0.05f).Paint(0xFF9AC2);
            // Blobs of paint make the turning visible. i * 2 % 5 - 2 gives -2, 0, 2, -1, 1, so the
            // five take different places along the roller while the angle grows by 1.3, and don't
            // form a plain spiral. They stand out 0.03 beyond its surface.
            for (int i = 0; i < 5; i++)
                roller.At((i * 2 % 5 - 2) * 0.2f, MathF.Cos(i * 1.3f) * 0.15f, MathF.Sin(i * 1.3f) * 0.15f).Ball(0.07f, 1, 4, 6);
        }),
        HeadPlace: new(0, 0.2f, 1.2f), HeadAxis: Vector3.UnitX, HeadRadiansPerSecond: 7, Spray: Paint);

    /// <summary>A small flying carpet, on which a machine goes along with somebody on a large one.</summary>
    public static readonly MeshData Rug = SoftShape.Model(static rug => Rides.AddCarpet(rug, 0.2f, 1), stands: false);

    /// <summary>
    /// Registers a picture for each kind but None, under the name of its enum value, when this
    /// class is initialised. The mesh is made only when the source calls the function. IconOf
    /// throws for None, which has no entry.
    /// </summary>
    static readonly Dictionary<CarpetCleaningMachineType, Picture> MachineIcons = Enum.GetValues<CarpetCleaningMachineType>()
        .Where(static machine => machine != CarpetCleaningMachineType.None).ToDictionary(static machine => machine, static machine =>
            Pictures.Add($"{machine}", new PhotographSource(0.6f, 0.35f, () => [MakeWhole(Of(machine))])));

    /// <summary>
    /// None and kinds without a line of their own get the foamer, so a new kind looks like one
    /// until it is added here.
    /// </summary>
    public static CarpetMachineModel Of(CarpetCleaningMachineType machine) => machine switch
    {
        CarpetCleaningMachineType.WaterCleanerMachine => WaterCleaner, CarpetCleaningMachineType.BugVacuum => BugVacuum,
        CarpetCleaningMachineType.BugSprayer => BugSprayer, CarpetCleaningMachineType.RepairMachine => Mender,
        CarpetCleaningMachineType.PaintMachine => Painter, _ => Foamer,
    };

    /// <summary>A photograph of this machine.</summary>
    public static Picture IconOf(CarpetCleaningMachineType machine) => MachineIcons[machine];

    /// <summary>
    /// Joins the parts with the head at rest, without turn or jump.
    /// </summary>
    static MeshData MakeWhole(CarpetMachineModel machine)
    {
        // The matrix set here holds for the wheels as well, which share the body's coordinates.
        var whole = new Shape().At(Matrix4x4.Identity).Put(machine.Body);
        if (machine.Wheels is { } wheels) whole.Put(wheels);
        // The head alone is scaled, by the RestScale that belongs to models from
        // HundredfoldModels. Scaling has to come before the translation, or HeadPlace would be
        // scaled along with it.
        return whole.At(Matrix4x4.CreateScale(HundredfoldModels.RestScale) * Matrix4x4.CreateTranslation(machine.HeadPlace))
            .Put(machine.Head).Build(stands: false);
    }

    /// <summary>Adds two rods from the machine up to the bar in both hands.</summary>
    static Shape AddHandle(Shape shape, float height, float z)
    {
        shape.Paint(Steel);
        // The rods start at 0.6 of the given height, so 0.6 means 0.36 above the ground, and end
        // slightly before the bar.
        foreach (int side in Sides.Both) shape.Bar(new(side * 0.12f, height * 0.6f, z), new(side * 0.16f, Grip.Y, Grip.Z + 0.04f), 0.035f);
        // The shape is returned with orange still set: callers choose their own paint before they
        // go on.
        return shape.Paint(Orange).Bar(new(-0.3f, Grip.Y, Grip.Z), new(0.3f, Grip.Y, Grip.Z), 0.055f);
    }
}
