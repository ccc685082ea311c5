namespace Quenvar.Art;

/// <summary>Where a dog without a home waits in the rain: its cardboard box below a forgotten umbrella. Faces +z.</summary>
public static class StrayCornerModels
{
    /// <summary>Height at which the dog sits below the umbrella.</summary>
    public const float SeatHeight = 0.06f;

    /// <summary>The dog's box, open at the top, with its flaps hanging out, a blanket inside and a heart on the front; 1.2 wide.</summary>
    public static readonly MeshData Box = Shape.Model(box =>
    {
        const float width = 1.2f, depth = 0.95f, height = 0.42f, thick = 0.05f;
        const uint card = 0xD9A56C, dark = 0xB9824C;
        box.Paint(dark).At(0, 0.03f, 0).Box(width, 0.06f, depth, 0.02f, 1) // bottom
            .Paint(0x9DB8F7).At(0, 0.08f, 0).Box(width - 0.12f, 0.1f, depth - 0.12f, 0.05f); // blanket
        foreach (int side in Sides.Both)
            box.Paint(card).At(side * (width - thick) / 2, height / 2, 0).Box(thick, height, depth, 0.015f, 1) // walls
                .At(0, height / 2, side * (depth - thick) / 2).Box(width, height, thick, 0.015f, 1)
                // Flaps.
                .Paint(0xE8B981).At(side * (width / 2 + 0.13f), height - 0.09f, 0, 0, 0, side * -0.9f).Box(0.32f, 0.035f, depth - 0.06f, 0.012f, 1)
                .At(0, height - 0.09f, side * (depth / 2 + 0.12f), 0, side * 0.9f).Box(width - 0.08f, 0.035f, 0.3f, 0.012f, 1);
        box.Paint(Palette.Red).At(-0.06f, 0.15f, depth / 2 + 0.005f, 0, 0, 0.6f).Capsule(0.045f, 0.1f, 4, 8)
            .At(0.06f, 0.15f, depth / 2 + 0.005f, 0, 0, -0.6f).Capsule(0.045f, 0.1f, 4, 8);
    });

    /// <summary>An umbrella that leans over whoever sits at the origin, with its stick on the floor behind.</summary>
    public static readonly MeshData Umbrella = SoftShape.Model(umbrella =>
    {
        umbrella.Paint(Palette.White).At(0, 0.95f, -0.42f, 0, 0.2f)
            .Tube(0.028f, isClosed: false, new(0, -0.95f, 0), new(0, 0, 0), new(0, 0.82f, 0))
            .At(0, 1.78f, -0.25f, 0, 0.2f).Blob(0.07f, 0.14f, 0.07f);
        for (int i = 0; i < 8; i++)
        {
            // Each panel sags between its ribs.
            int panel = i;
            umbrella.Paint(i % 2 == 0 ? 0xFF6F7Fu : 0xFFF3E0u).At(0, 1.3f, -0.35f, 0, 0.2f).Cover((around, down) =>
            {
                float yawRadians = (panel + around) / 8 * MathF.Tau, sag = MathF.Sin(around * MathF.PI) * down;
                var (sin, cos) = MathF.SinCos(down * 1.35f);
                return new(MathF.Sin(yawRadians) * sin * (0.96f - 0.06f * sag), cos * 0.5f - 0.1f + 0.05f * sag,
                    MathF.Cos(yawRadians) * sin * (0.96f - 0.06f * sag));
            }, 5, 4);
        }
        // The sun needs a side that faces away from it, or there is no shadow.
        umbrella.At(0, 1.3f, -0.35f, 0, 0.2f).Cover((around, down) =>
            new(MathF.Cos(around * MathF.Tau) * down * 0.92f, 0.03f, MathF.Sin(around * MathF.Tau) * down * 0.92f), 1, 12);
    });

    /// <summary>Water on the floor, 1.6 wide, with the sky in it.</summary>
    public static readonly MeshData Puddle = ReliefShape.Model(puddle => puddle
        .Paint(0x7FB4E0, 0.9f, 0.1f).AddCushion(0.012f, ReliefShape.Disc(0.72f, 0.12f, 3, 28), bevel: 0.05f)
        .Paint(0xB9DDF7, 0.9f, 0.2f).At(0.08f, 0.1f, 0.012f).AddCushion(0.004f, ReliefShape.Disc(0.42f, 0.14f, 3, 20), bevel: 0.05f)
        .Paint(Palette.White, glow: 0.4f).At(-0.25f, 0.26f, 0.014f, 0.5f).AddCushion(0.004f, ReliefShape.Block(0.26f, 0.05f), bevel: 0.01f)
        .Bend(Matrix4x4.CreateRotationX(-MathF.PI / 2)), stands: false);

    static readonly ParticleLook
        Drops = new(ParticleShape.Drop)
        {
            Colour = new Rgba(0x9F, 0xD4, 0xF7, 220), Size = 0.17f, EndSize = 0.17f, LifeSeconds = 0.5f, Speed = -9, ScatterSpeed = 0.15f,
            Radius = 2.3f, Gravity = 4,
        },
        Splashes = new(ParticleShape.Bubble)
        {
            Colour = Rgba.White, Size = 0.03f, EndSize = 0.24f, LifeSeconds = 0.35f, Speed = 0.1f, ScatterSpeed = 0, Radius = 0.55f, Gravity = 0,
        };

    /// <summary>Rain about a place; the laundry next to it stays dry.</summary>
    public static ParticleEmitter AddRain(SceneObject parent, bool flows = true) =>
        parent.AddEmpty("Rain", new(0, 4.4f, 0)).AddStream(Drops, 70, flows);

    /// <summary>A puddle in which drops splash.</summary>
    public static SceneObject AddPuddle(SceneObject parent, float x, float z, float yawDegrees = 0, float size = 1)
    {
        var puddle = parent.Put(Puddle, x, 0.004f, z, yawDegrees, size, "Puddle");
        puddle.AddStream(Splashes, 7, flows: true);
        return puddle;
    }
}
