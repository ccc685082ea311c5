namespace Quenvar.Art.Carpet;

/// <summary>Carpets as they lie unrolled.</summary>
public static class CarpetModels
{
    const float Thickness = 0.06f, TasselLength = 0.17f;

    /// <summary>Size of an unrolled carpet across and along, without the fringe.</summary>
    public static readonly Vector2 Size = new(4, 2.6f);

    /// <summary>An unrolled carpet, finely divided, so that foam can swell it. Its pattern comes from the surface that it wears.</summary>
    public static readonly MeshData Carpet = ModelPlacing.MakeFineAndCoarse(detail =>
    {
        var cloth = new SoftShape(detail).Paint(Dye.Main, shine: 0.05f).Cover((around, down) =>
            new((around - 0.5f) * Size.X, Thickness * HullShapes.Rim(around, 0.02f) * HullShapes.Rim(down, 0.03f), (down - 0.5f) * Size.Y), 20, 30);
        var carpet = new Shape(detail).Put(cloth.Build(stands: false)).Paint(0xFFF4DE, shine: 0.05f);
        int tassels = detail < 1 ? 9 : 21;
        for (int i = 0; i < tassels; i++)
            foreach (int side in Sides.Both)
                carpet.At(side * (Size.X + TasselLength) / 2, 0.03f, ((i + 0.5f) / tassels - 0.5f) * Size.Y, side * 0.12f * (i % 3 - 1))
                    .Tile(TasselLength, Size.Y / tassels * 0.55f, 0.02f);
        return carpet.Build(stands: false);
    });
}
