using static Quenvar.Engine.ReliefShape;

namespace Quenvar.Art.Laundry;

/// <summary>The parts of a washing machine. Its front slopes towards the camera, so that the drum is the largest thing on it.</summary>
static class WasherModels
{
    public const float FaceLeanRadians = 0.7f, PortholeHeight = 1.0f, PortholeZ = 0.37f, OpenDoorDegrees = 115;

    /// <summary>The machine's housing, whose trim takes the view's tint.</summary>
    public static readonly MeshData Body = Shape.Model(body =>
    {
        const float facingRadians = MathF.PI / 2 - FaceLeanRadians;
        body.Paint(Palette.Ink).At(0, 0.08f, 0).Box(1.4f, 0.16f, 1.3f, 0.06f) // plinth
            .Paint(Dye.Main).At(0, 0.33f, 0).Box(1.6f, 0.38f, 1.46f, 0.13f) // base
            .Paint(Palette.White).At(0, 0.74f, -0.37f).Box(1.52f, 1.2f, 0.7f, 0.11f) // back
            .At(0, 0.72f, 0.09f, 0, -FaceLeanRadians).Box(1.54f, 1.25f, 0.74f, 0.15f) // sloping front
            .Paint(Dye.Main).At(0, 1.4f, -0.46f).Box(1.6f, 0.34f, 0.58f, 0.13f) // console
            .Paint(Palette.Yellow).At(-0.56f, 1.47f, -0.17f, 0, facingRadians).Cylinder(0.11f, 0.1f) // knob
            .Paint(Palette.White).At(0.1f, 1.493f, -0.143f, 0, facingRadians).Tile(0.62f, 0.17f, 0.03f) // plate for the stars
            .Paint(Palette.Metal).At(0, 0.98f, 0.35f, 0, facingRadians).Lathe((0.48f, 0.04f), (0.56f, 0.05f), (0.6f, -0.08f)) // rim of the porthole
            .Paint(Palette.Navy).At(0, 0.98f, 0.35f, 0, facingRadians).Lathe((0, 0.025f), (0.49f, 0.025f)); // drum
    });

    /// <summary>The four wet things behind the glass, to be turned about z.</summary>
    public static readonly MeshData Clothes = ModelPlacing.MakeFineAndCoarse(detail =>
    {
        var clothes = new ReliefShape(detail);
        foreach (var (x, y, size, colour) in new[]
        {
            (-0.2f, 0.14f, 0.2f, 0xFF5C95u), (0.21f, 0.1f, 0.17f, Palette.Yellow),
            (0.04f, -0.24f, 0.19f, 0x9566F0u), (-0.25f, -0.17f, 0.12f, Palette.White)
        })
            clothes.Paint(colour).At(x, y, 0.02f, x * 9).AddCushion(0.07f, Disc(size, 0.12f, 3, 14), bevel: 0.07f);
        return clothes.Build(stands: false);
    }).WithoutShadow();

    /// <summary>Water up to the middle with foam on it, to be rocked about z.</summary>
    public static readonly MeshData Water = ModelPlacing.MakeFineAndCoarse(detail =>
    {
        var water = new ReliefShape(detail).Paint(Palette.Water, 0.4f, 0.1f, 0.35f)
            .At(0, 0, 0.06f).AddCushion(0.05f, Mirror((0, -0.46f), (0.28f, -0.385f), (0.44f, -0.15f), (0.455f, 0.02f), (0.2f, 0.05f), (0, -0.01f)),
                -0.2f)
            .Paint(Palette.White, glow: 0.15f);
        foreach (var (x, y, size) in new[]
        {
            (-0.355f, 0.02f, 0.08f), (-0.235f, 0.06f, 0.095f), (-0.08f, 0.02f, 0.08f),
            (0.08f, 0.04f, 0.095f), (0.225f, 0.07f, 0.08f), (0.345f, 0.035f, 0.085f),
            (-0.19f, -0.2f, 0.04f), (-0.06f, -0.33f, 0.05f), (0.2f, -0.25f, 0.035f)
        })
            water.At(x, y, 0.08f).AddCushion(size * 0.8f, Disc(size, 0, 1, 10), bevel: size * 0.7f);
        return water.Build(stands: false);
    }).WithoutShadow();

    /// <summary>
    /// The door, a ring with glass. Its hinge is the origin, at the side; the ring takes the view's tint.
    /// Has no coarse form: corners would show first here.
    /// </summary>
    public static readonly MeshData Door = new Shape()
        .Paint(Dye.Main).At(-0.6f, 0, 0.05f, 0, MathF.PI / 2)
            .Lathe((0.46f, 0.02f), (0.48f, 0.12f), (0.555f, 0.14f), (0.62f, 0.07f), (0.63f, -0.06f))
        .Paint(Palette.Glass, 0.8f, 0.1f, 0.86f).At(-0.6f, 0, 0.14f, 0, MathF.PI / 2).Lathe((0, 0.06f), (0.3f, 0.04f), (0.47f, -0.02f))
        .Paint(Palette.White, glow: 0.5f)
            .At(Matrix4x4.CreateRotationY(-0.8f) * Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(-0.83f, 0.25f, 0.21f))
            .Tile(0.2f, 0.06f, 0)
        .At(-0.69f, 0.35f, 0.2f, 0, MathF.PI / 2).Tile(0.06f, 0.06f, 0)
        .Paint(Palette.Metal).At(-1.2f, 0, 0.12f).Box(0.1f, 0.26f, 0.1f, 0.04f).Build(stands: false); // hinge

    /// <summary>What a machine gains with its second and third level: a soap tank, then golden pipes.</summary>
    public static readonly MeshData[] Extras =
    [
        Shape.Model(tank => tank
            .Paint(Palette.White).At(0.42f, 1.62f, -0.5f).Cylinder(0.24f, 0.12f)
            .Paint(0x7FE3C0, 0.5f).At(0.42f, 1.8f, -0.5f).Lathe((0.12f, 0.16f), (0.2f, 0.12f), (0.22f, 0.04f), (0.22f, -0.16f))
            .Paint(Palette.Rose).At(0.42f, 1.98f, -0.5f).Cylinder(0.13f, 0.1f), stands: false),
        Shape.Model(pipes => pipes
            .Paint(Palette.Gold, 0.6f).At(-0.42f, 1.76f, -0.5f).Capsule(0.09f, 0.4f)
            .At(-0.42f, 1.98f, -0.5f).Lathe((0.09f, 0.12f), (0.18f, 0.1f), (0.18f, 0.04f), (0.09f, -0.06f))
            .At(0, 1.66f, -0.5f, 0, 0, MathF.PI / 2).Capsule(0.07f, 0.5f)
            .At(0, 0.16f, 0.7f).Box(1.3f, 0.08f, 0.1f, 0.04f), stands: false),
    ];

    /// <summary>Gold stars on the console count the levels.</summary>
    public static readonly MeshData Star = ReliefShape.Model(star =>
        star.Paint(Palette.Gold, 0.5f).AddCushion(0.03f, ReliefShape.Star(5, 0.085f, 0.042f), bevel: 0.02f), stands: false);
}
