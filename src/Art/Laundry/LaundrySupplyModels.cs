namespace Quenvar.Art.Laundry;

/// <summary>Small things that tell what the laundry is about.</summary>
public static class LaundrySupplyModels
{
    /// <summary>A packet of washing powder, in the view's tint.</summary>
    public static readonly MeshData SoapBox = Shape.Model(box => box
        .Paint(Dye.Main).At(0, 0.3f, 0).Box(0.46f, 0.6f, 0.28f, 0.05f) // packet
        .Paint(Palette.White).At(0, 0.61f, 0).Box(0.41f, 0.06f, 0.23f, 0.025f) // lid
        .At(0, 0.3f, 0.137f, 0, MathF.PI / 2).Cylinder(0.16f, 0.02f, 0.008f) // label with bubbles
        .Paint(Palette.Water).At(0.03f, 0.28f, 0.15f, 0, MathF.PI / 2).Cylinder(0.075f, 0.02f, 0.008f)
        .At(-0.07f, 0.36f, 0.15f, 0, MathF.PI / 2).Cylinder(0.04f, 0.02f, 0.008f));

    /// <summary>A pair of shoes, in the view's tint.</summary>
    public static readonly MeshData Shoes = Shape.Model(pair =>
    {
        foreach (float x in new[] { -0.14f, 0.14f })
            pair.Paint(Palette.White).At(x, 0.04f, 0).Box(0.24f, 0.08f, 0.54f, 0.04f) // sole
                .Paint(Dye.Main).At(x, 0.13f, 0.1f).Box(0.22f, 0.18f, 0.32f, 0.08f)
                .At(x, 0.2f, -0.13f).Box(0.21f, 0.32f, 0.25f, 0.07f);
    });
}
