namespace Quenvar.Art.Laundry;

/// <summary>A white sneaker in relief: the emblem of everything that is about shoes. Stands upright on z = 0 and faces +z.</summary>
static class ShoeSignModels
{
    static readonly Vector2[] Upper =
    [
        new(-0.3f, -0.12f), new(0.3f, -0.12f), new(0.31f, -0.04f), new(0.24f, 0.02f), new(0.09f, 0.05f), new(0, 0.17f), new(-0.1f, 0.19f),
        new(-0.17f, 0.13f), new(-0.28f, 0.18f), new(-0.32f, 0.1f),
    ];

    /// <summary>The emblem alone, 0.6 wide.</summary>
    public static readonly MeshData Emblem = ReliefShape.Model(sign => AddEmblem(sign, 0), stands: false);

    /// <summary>The emblem on a violet plate, to be seen from afar.</summary>
    public static readonly MeshData Plate = ReliefShape.Model(sign =>
    {
        sign.Paint(Palette.White).AddCushion(0.08f, ReliefShape.Block(1.06f, 0.66f, 0.3f), bevel: 0.05f)
            .Paint(Palette.Violet).At(0, 0, 0.07f).AddCushion(0.03f, ReliefShape.Block(0.94f, 0.54f, 0.25f), bevel: 0.03f);
        AddEmblem(sign, 0.09f);
    }, stands: false);

    static void AddEmblem(ReliefShape sign, float z) => sign
        .Paint(Palette.White).At(0, 0.03f, z).AddCushion(0.06f, Upper, -0.08f, 0.04f)
        .Paint(Palette.Yellow).At(0, -0.13f, z).AddCushion(0.07f, ReliefShape.Block(0.64f, 0.09f, 0.045f), bevel: 0.03f);
}
