namespace Quenvar.Art;

/// <summary>What pets are washed and brushed on. All stand on y = 0 and face +z; Main takes the view's tint.</summary>
public static class SalonModels
{
    /// <summary>Heights at which a pet stands in the tub and on the table.</summary>
    public const float TubFloorHeight = 0.34f, TableTopHeight = 0.72f;

    /// <summary>Height of the joints that carry arm and lamp.</summary>
    public const float ArmHeight = 1.75f, LampHeight = 2;

    /// <summary>A tub on golden feet, full of foam, with a shower and a duck; 1.7 wide.</summary>
    public static readonly MeshData Tub = Shape.Model(tub =>
    {
        tub.At(0, 0, 0).Put(TubShell);
        tub.Paint(Palette.White, glow: 0.15f);
        for (int i = 0; i < 11; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 11);
            tub.At(sin * 0.6f, 0.64f, cos * 0.33f).Ball(0.14f + i * 5 % 3 * 0.025f, 0.75f, 4, 8);
        }
        tub.Paint(Palette.Yellow).At(0.56f, 0.8f, 0.2f).Ball(0.11f, 0.85f) // duck
            .At(0.52f, 0.92f, 0.24f).Ball(0.075f)
            .Paint(0xFF8A3C).At(0.49f, 0.91f, 0.31f).Box(0.05f, 0.025f, 0.06f, 0.01f, 1) // its beak
            .Paint(Palette.Metal, 0.7f).At(-0.82f, 0.95f, -0.3f).Capsule(0.035f, 1.3f, 2, 8) // pipe of the shower
            .At(-0.64f, 1.6f, -0.24f, 0.4f, 0, MathF.PI / 2).Capsule(0.035f, 0.36f, 2, 8)
            // Head of the shower.
            .At(-0.46f, 1.54f, -0.16f, 0, 0.2f, -0.3f).Lathe((0, 0.09f), (0.05f, 0.08f), (0.15f, -0.02f), (0.15f, -0.05f), (0, -0.05f));
    });

    /// <summary>A table on one leg, at which pets are brushed; 1.2 wide.</summary>
    public static readonly MeshData Table = Shape.Model(table => table
        .Paint(Palette.Ink).At(0, 0.04f, 0).Cylinder(0.4f, 0.08f) // foot
        .Paint(Palette.Metal, 0.6f).At(0, 0.36f, 0).Capsule(0.09f, 0.54f)
        .Paint(Dye.Main).At(0, TableTopHeight - 0.09f, 0).Box(1.24f, 0.14f, 0.84f, 0.07f) // top
        .Paint(Palette.White).At(0, TableTopHeight - 0.015f, 0).Box(1.08f, 0.03f, 0.68f, 0.014f, 1)); // mat

    /// <summary>A post with a joint on top, for the arm.</summary>
    public static readonly MeshData Post = Shape.Model(post => post
        .Paint(Palette.Ink).At(0, 0.05f, 0).Cylinder(0.34f, 0.1f)
        .Paint(Palette.White).At(0, ArmHeight / 2, 0).Capsule(0.09f, ArmHeight - 0.2f)
        .Paint(Palette.Gold, 0.6f).At(0, ArmHeight, 0).Ball(0.17f)); // joint

    /// <summary>An arm that ends in a round brush; upright from its joint, the same from all sides.</summary>
    public static readonly MeshData Arm = Shape.Model(arm =>
    {
        arm.Paint(Palette.White).At(0, 0.4f, 0).Capsule(0.07f, 0.66f)
            .Paint(Dye.Main).At(0, 1.08f, 0).Capsule(0.15f, 0.5f); // core of the brush
        for (int i = 0; i < 4; i++)
            arm.Paint(i % 2 == 0 ? 0xFFC93Au : 0xFFE08Au).At(0, 0.86f + i * 0.14f, 0).Lathe((0.14f, 0.07f), (0.3f, 0), (0.14f, -0.07f));
    }, stands: false);

    public static readonly MeshData LampPost = Shape.Model(post => post
        .Paint(Palette.Ink).At(0, 0.04f, 0).Cylinder(0.2f, 0.08f)
        .Paint(Palette.White).At(0, LampHeight / 2, 0).Capsule(0.05f, LampHeight - 0.1f));

    /// <summary>A ring of light, upright round its joint.</summary>
    public static readonly MeshData Lamp = Shape.Model(lamp => lamp
        .Paint(Dye.Main).At(0, 0, -0.03f, 0, MathF.PI / 2).Lathe((0.24f, 0), (0.26f, 0.08f), (0.46f, 0.08f), (0.48f, 0), (0.4f, -0.08f))
        .Paint(0xFFF3B0, glow: 0.8f).At(0, 0, 0.03f, 0, MathF.PI / 2).Lathe((0.28f, 0.02f), (0.36f, 0.07f), (0.44f, 0.02f)), stands: false);

    static MeshData TubShell => SoftShape.Model(tub =>
    {
        tub.Paint(Dye.Main).At(0, 0.1f, 0)
            .Loft(2.5f, new(0.56f, 0.74f, 0.44f), new(0.62f, 0.84f, 0.53f), new(0.56f, 0.88f, 0.57f), new(0.5f, 0.82f, 0.51f),
                new(0.28f, 0.78f, 0.48f), new(0.06f, 0.62f, 0.38f), new(0, 0, 0))
            .Paint(0xA9E4F7, 0.6f, 0.1f).At(0, 0.6f, 0).Blob(1.54f, 0.1f, 0.94f, 2.6f); // water
        foreach (int x in Sides.Both)
            foreach (int z in Sides.Both) tub.Paint(Palette.Gold, 0.6f).At(x * 0.52f, 0.08f, z * 0.28f).Blob(0.17f, 0.18f, 0.17f);
        AddBone(tub, 0.4f, 0.6f);
    });

    /// <summary>A white bone, upright.</summary>
    static void AddBone(SoftShape shape, float y, float z)
    {
        shape.Paint(Palette.White).At(0, y, z).Blob(0.312f, 0.096f, 0.05f, 3);
        foreach (int side in Sides.Both)
            foreach (int end in Sides.Both) shape.At(side * 0.156f, y + end * 0.048f, z).Blob(0.12f, 0.12f, 0.05f);
    }
}
