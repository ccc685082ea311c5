/*
 * Models a club and puts it together under a host object. The house, dance floor, ball and pole
 * are static meshes shared by all clubs, while the light beams are made anew in each run of
 * AddParty. Build places the house, shutter and sign, passes AddParty on to fill the party object,
 * and returns shutter and party for the caller to drive. Positions derive from the size constants,
 * with the front at z = -Depth / 2.
 */
namespace Quenvar.Art.CarWash;

/// <summary>
/// Builds a club with a dance floor on its roof, 12 wide and 6 deep, its door towards -z.
/// Its owner rolls the shutter up, as it does with a garage door, and switches the party on.
/// </summary>
public static class ClubHouseBuilder
{
    public const float RoofHeight = 2.9f;

    const float Width = 12, Depth = 6, DoorWidth = 2.6f, DoorHeight = 2.1f;

    /// <summary>
    /// Must stay above Confetti, DanceFloor and DiscoBall: static fields are set in the order of
    /// the text, and those read this one while they are built. The floor and ball also take colours
    /// modulo 4, so fewer than four would break them.
    /// </summary>
    static readonly uint[] LightColours = [0xFF5FA8, 0x53D8FF, 0xFFD84A, 0x9B6BFF];

    static readonly ParticleLook Confetti = new(ParticleShape.Star)
    {
        Colours = [.. LightColours.Select(light => (Rgba)light)], Size = 0.1f, EndSize = 0.3f,
        LifeSeconds = 1.6f, Speed = 0.9f, ScatterSpeed = 0.4f, Radius = 3.4f, Gravity = 0,
    };

    static readonly MeshData House = Shape.Model(house =>
    {
        // The frame is 0.4 higher than the door but shares its centre, so it shows 0.2 above the
        // door and sinks 0.2 into the ground.
        house.Paint(0x6A4FC0).At(0, RoofHeight / 2, 0).Box(Width, RoofHeight, Depth, 0.3f) // walls
            .Paint(0x53399F).At(0, 0.25f, 0).Box(Width + 0.14f, 0.5f, Depth + 0.14f, 0.12f, 1) // plinth
            .Paint(0xFF6FB5).At(0, RoofHeight - 0.1f, -Depth / 2).Box(Width + 0.2f, 0.2f, 0.2f, 0.1f, 1) // neon along the eaves
            .Paint(0x3B2B7A).At(0, RoofHeight + 0.01f, 0).Tile(Width - 0.9f, Depth - 0.9f) // roof
            .Paint(0xFFE08A).At(0, DoorHeight / 2, -Depth / 2).Box(DoorWidth + 0.5f, DoorHeight + 0.4f, 0.3f, 0.14f) // door frame
            .Paint(0x2A1E5C).At(0, DoorHeight / 2, -Depth / 2 - 0.1f).Box(DoorWidth, DoorHeight, 0.16f, 0.05f, 1); // door
        foreach (int side in Sides.Both)
        {
            // Loudspeakers as large as a car.
            house.Paint(0x2F2563).At(side * 3.9f, 1.15f, -Depth / 2 - 0.2f).Box(1.7f, 2.3f, 0.7f, 0.16f);
            // The pitch turns the cones' axis towards -z. They sit at Depth / 2 + 0.56, just 0.01
            // before the cabinet's face at Depth / 2 + 0.55.
            foreach (var (y, size) in new[] { (0.75f, 0.56f), (1.8f, 0.34f) })
                house.At(side * 3.9f, y, -Depth / 2 - 0.56f, 0, -MathF.PI / 2).Paint(0xB9A6F5)
                    .Lathe((size * 0.7f, 0.02f), (size, 0.08f), (size + 0.06f, 0))
                    .Paint(0x55479A).Lathe((0, 0.06f), (size * 0.3f, 0.04f), (size * 0.8f, 0));
            house.Paint(0xB9A6F5).At(side * (Width / 2 - 0.35f), RoofHeight + 0.5f, 0).Box(0.12f, 0.1f, Depth - 0.6f, 0.04f, 1); // railing
            // The posts keep the railing's paint, since none is set here.
            for (int i = -1; i <= 1; i++)
                house.At(side * (Width / 2 - 0.35f), RoofHeight + 0.25f, i * (Depth / 2 - 0.35f)).Box(0.12f, 0.6f, 0.12f, 0.04f, 1);
        }
        house.Paint(0xF04F6A, 0).At(0, 0.014f, -Depth / 2 - 2.1f).Tile(2.2f, 4, 0.01f); // red carpet
    });

    static readonly MeshData DanceFloor = Shape.Model(floor =>
    {
        // Steps of 1 along x and 3 along z, modulo 4, keep tiles that share an edge in different
        // colours. A pitch of 1.45 leaves gaps of 0.09 between tiles of 1.36.
        for (int x = 0; x < 7; x++)
            for (int z = 0; z < 3; z++)
                floor.Paint(LightColours[(x + z * 3) % 4], glow: 0.55f)
                    .At((x - 3) * 1.45f, RoofHeight + 0.05f, (z - 1) * 1.45f).Tile(1.36f, 1.36f);
    }, stands: false);

    static readonly MeshData DiscoBall = Shape.Model(ball =>
    {
        // Each band joins two neighbouring rims: row 0 is the top at 0.62, row 3 the equator, row
        // 6 the bottom.
        for (int i = 0; i < 6; i++) ball.Paint(i % 2 == 0 ? 0xF4F7FFu : 0xBFD0F7u, 1, 0.2f).Lathe(Rim(i), Rim(i + 1));
        for (int i = 0; i < 8; i++)
        {
            float yawRadians = i * MathF.Tau / 8;
            var (sin, cos) = MathF.SinCos(yawRadians);
            ball.Paint(LightColours[i % 4], 1, 0.5f).At(sin * 0.58f, i % 3 * 0.2f - 0.2f, cos * 0.58f, yawRadians).Box(0.18f, 0.18f, 0.08f, 0.02f, 1);
        }

        static (float, float) Rim(int row)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * row / 6);
            return (sin * 0.62f, cos * 0.62f);
        }
    }, stands: false);

    /// <summary>
    /// The arm passes 0.55 above the ball's middle, less than its radius of 0.62, so the ball hangs
    /// from it without a gap. Move both together.
    /// </summary>
    static readonly MeshData BallPole = Shape.Model(pole => pole
        .Paint(0xB9A6F5).At(0, RoofHeight + 1.3f, 2.5f).Capsule(0.08f, 2.5f, 2, 6)
        .At(0, RoofHeight + 2.55f, 1.4f, 0, MathF.PI / 2).Capsule(0.07f, 2.2f, 2, 6), stands: false);

    public static ClubHouseParts Build(SceneObject host)
    {
        host.Put(House, name: "House");
        // At z = -3.2 the shutter is just before the door panel, whose face is at -3.18.
        var shutter = Art.ShutterBuilder.Add(host, new(0, DoorHeight, -Depth / 2 - 0.2f), DoorWidth, DoorHeight, 0xC9D0E6);
        var sign = Labels.AddFixedBoard(host.AddEmpty("Name", new(0, RoofHeight + 0.15f, -Depth / 2 - 0.45f), new(-30, 180, 0)), 5, 1.6f);
        Elements.AddText(sign, "CLUB", Style.Outlined(120, 0x4A2F9A, 0.12f, 0.06f).In(0xFFE05C)).Fill();
        return new(shutter, Scenes.Create("Party", host, AddParty));
    }

    static void AddParty(SceneObject party)
    {
        party.Put(DanceFloor, name: "Dance floor");
        party.Put(BallPole, name: "Pole");
        party.Put(DiscoBall, 0, RoofHeight + 2, 0.4f, name: "Ball").Add<Turning>(turning =>
        {
            turning.DegreesPerSecond = 50;
            turning.IsWorking = true;
        });
        // The offset 1.5 centres four beams, at x = -5.4, -1.8, 1.8 and 5.4; another count of
        // colours needs another offset.
        for (int i = 0; i < LightColours.Length; i++)
            party.Put(MakeBeam(LightColours[i]), (i - 1.5f) * 3.6f, RoofHeight, Depth / 2 - 0.3f, name: "Beam")
                .Add<Swaying>(beam => beam.TiltDegrees = 16);
        party.AddEmpty("Notes", new(0, RoofHeight + 0.8f, 0)).AddStream(Confetti, 14, flows: true);
    }

    /// <summary>A beam of light that searches the sky; its lamp stands at y = 0. Soft towards its rims, for eyes before the house.</summary>
    static MeshData MakeBeam(uint colour)
    {
        const float length = 6;
        // Opacity falls from 0.6 at the lamp to 0.3 halfway and 0 at the top, and also fades as a
        // side turns away from -z. That uses the shape's own normals; both values are read from
        // the old corner, so replacing the normal with a common one does not disturb it.
        return new Shape().Paint(colour, 0, 1, 0.5f).Lathe((1.5f, length), (0.9f, length / 2), (0.2f, 0)).Build(stands: false)
            .WithCorners(static corner => corner with
            {
                Colour = corner.Colour.WithOpacity((1 - corner.Position.Y / length) * 0.6f * MathF.Max(0, -corner.Normal.Z)),
                Normal = Vector3.Normalize(new(0, 1, -1)),
            });
    }
}
