namespace Quenvar.Art.Laundry;

/// <summary>What comes to the laundry with a theme.</summary>
public static class ThemeModels
{
    const float FlagWidth = 0.5f;

    /// <summary>A heart on a string, in the view's tint; the string's end lies at the origin.</summary>
    public static readonly MeshData Balloon = Shape.Model(balloon => balloon
        .Paint(Palette.White).At(0, 0.75f, 0).Capsule(0.015f, 1.5f, 2, 5) // string
        .Paint(Dye.Main, shine: 0.6f).At(-0.17f, 1.98f, 0, 0, 0, 0.62f).Ball(0.25f, 1.55f, 7, 12)
        .At(0.17f, 1.98f, 0, 0, 0, -0.62f).Ball(0.25f, 1.55f, 7, 12)
        .Paint(Dye.Main, 0.8f).At(0, 1.54f, 0).Ball(0.07f, 1, 4, 7), stands: false); // knot

    /// <summary>What takes the place of the boxes of flowers at Halloween.</summary>
    public static readonly MeshData PumpkinBox = Shape.Model(box =>
    {
        box.Paint(0x5A4690).At(0, 0.26f, 0).Box(2.3f, 0.52f, 0.6f, 0.1f)
            .Paint(Palette.Earth).At(0, 0.5f, 0).Box(2.1f, 0.08f, 0.42f, 0.03f);
        for (int i = 0; i < 4; i++) AddPumpkin(box, i * 0.54f - 0.81f, 0.7f + i % 2 * 0.03f, i % 2 * 0.06f - 0.03f, 0.27f + i % 2 * 0.04f);
    });

    /// <summary>A ghost, small, friendly and half through the wall; its back lies on z = 0 and its middle on y = 0.</summary>
    public static readonly MeshData Ghost = Shape.Model(ghost =>
    {
        ghost.Paint(0xF6F3FF, glow: 0.35f).At(0, 0.06f, 0.16f)
            .Lathe((0, 0.42f), (0.16f, 0.38f), (0.28f, 0.2f), (0.3f, -0.05f), (0.34f, -0.34f), (0.26f, -0.3f), (0, -0.28f))
            .At(-0.33f, -0.02f, 0.24f, 0, 0, 0.7f).Ball(0.09f, 1.5f, 5, 8) // arms
            .At(0.33f, -0.02f, 0.24f, 0, 0, -0.7f).Ball(0.09f, 1.5f, 5, 8)
            .Paint(Palette.Ink);
        foreach (int side in Sides.Both) ghost.At(side * 0.1f, 0.2f, 0.38f).Ball(0.045f, 1.5f, 4, 7);
        ghost.At(0, 0.07f, 0.43f).Ball(0.04f, 1.2f, 4, 7).Paint(0xFF9DB8);
        foreach (int side in Sides.Both) ghost.At(side * 0.19f, 0.1f, 0.37f).Ball(0.035f, 0.7f, 3, 6);
    }, stands: false);

    /// <summary>A line of little flags along x that hangs through a little; its ends lie at y = 0.</summary>
    public static MeshData MakeBunting(float length)
    {
        int flags = (int)(length / FlagWidth);
        var line = new PlateShape();
        for (int i = 0; i < flags; i++)
        {
            float share = (i + 0.5f) / flags, sag = -0.45f * share * (1 - share);
            line.Paint(i % 3 == 0 ? 0xFFFFFFu : i % 3 == 1 ? 0xFF6FA5u : 0xFFB3D4u).At(share * length, sag, 0)
                .Plate(0.03f, 0.01f, 0.01f, (-0.19f, 0), (0.19f, 0), (0, -0.3f));
        }
        return line.Build(stands: false);
    }

    public static Shape AddPumpkin(Shape box, float x, float y, float z, float size, bool hasFace = false)
    {
        for (int i = 0; i < 5; i++)
        {
            float yawRadians = i * MathF.Tau / 5;
            box.Paint(i % 2 == 0 ? 0xFF8A2Au : 0xFF9C3Cu).At(x + MathF.Sin(yawRadians) * size * 0.42f, y, z + MathF.Cos(yawRadians) * size * 0.42f)
                .Ball(size * 0.68f, 1.12f, 5, 8);
        }
        if (hasFace)
        {
            box.Paint(0x7A3B1E);
            foreach (int side in Sides.Both) box.At(x + side * size * 0.36f, y + size * 0.18f, z + size * 0.98f).Ball(size * 0.14f, 1.4f, 5, 8);
            box.Stroke(size * 0.06f, z + size * 1.06f,
                (x - size * 0.34f, y - size * 0.16f), (x - size * 0.12f, y - size * 0.3f),
                (x + size * 0.12f, y - size * 0.3f), (x + size * 0.34f, y - size * 0.16f));
        }
        return box.Paint(0x4E8A4A).At(x, y + size * 0.85f, z).Capsule(size * 0.13f, size * 0.4f, 2, 5);
    }
}
