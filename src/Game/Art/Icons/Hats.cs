/*
 * Models hats as chains of calls in which the colour from Paint and the place from At hold until
 * the next such call, so the order within a chain matters. Hats made of one Shape are returned
 * unbuilt; Crown and Helmet pair a Shape with a Solid and return two built meshes. Round parts
 * come from Lathe profiles of radius and height, often through Dome.
 */
using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>Hats for a head of radius 1 at the origin, facing +z.</summary>
public static class Hats
{
    const float Fine = Icons.Detail;

    public static Shape Cap(uint color) => new Shape(Fine).Paint(color).At(0, 0.3f, 0).Lathe(Dome(1.06f, 0.86f))
        .At(0, 0.34f, 0.95f, 0, 0.16f).Box(1.3f, 0.12f, 1.1f, 0.06f, 4).Paint(0xFFFFFF).At(0, 1.17f, 0).Ball(0.12f, 0.7f);

    public static Shape Beanie()
    {
        var beanie = new Shape(Fine).Paint(0x2FB7A6).At(0, 0.3f, 0).Lathe(Dome(1.06f, 0.98f)).Paint(0xFFFFFF).At(0, 1.42f, 0).Ball(0.28f);
        foreach (var (x, z) in Outline.Polar(20, _ => 1.04f)) beanie.Paint(0x58D6C4u).At(x, 0.3f, z).Capsule(0.21f, 0.14f, 6, 8);
        return beanie;
    }

    /// <summary>
    /// The first profile runs down the crown, out along the brim to 1.84 and back underneath, which
    /// gives the straw its thickness. The ribbon's radii stay just outside the crown's side.
    /// </summary>
    public static Shape Straw() => new Shape(Fine).Paint(0xFFD980).At(0, 0.4f, 0)
        .Lathe((0, 0.84f), (0.55f, 0.82f), (0.86f, 0.66f), (0.98f, 0.05f), (1.4f, -0.02f),
            (1.8f, 0.06f), (1.84f, 0), (1.8f, -0.06f), (1.4f, -0.14f), (0.9f, -0.08f))
        .Paint(0xFF5470).At(0, 0.58f, 0).Lathe((0.97f, 0.14f), (1.02f, 0.12f), (1.05f, -0.12f), (1, -0.15f));

    public static MeshData[] Crown()
    {
        var (band, gems) = (new Solid(), new Shape(Fine));
        for (int i = 0; i < 8; i++)
        {
            // The half step puts a joint between two plates at the front, not a plate. Plates 0.8
            // wide overlap a little, as an octagon 0.9 from its centre has sides of about 0.75.
            float turn = (i + 0.5f) * MathF.Tau / 8, x = MathF.Sin(turn), z = MathF.Cos(turn);
            band.Paint(0xFFC02E).At(x * 0.9f, 0.76f, z * 0.9f, turn, 0.12f)
                .Plate(0.16f, 0.06f, 0.05f, (-0.4f, -0.32f), (0.4f, -0.32f), (0.4f, 0.06f), (0, 0.56f), (-0.4f, 0.06f));
            gems.Paint(0xFFE070).At(x * 0.98f, 1.34f, z * 0.98f).Ball(0.12f)
                .Paint(i % 2 == 0 ? 0xFF5470u : 0x3FA2FFu).At(x * 0.97f, 0.72f, z * 0.97f).Ball(0.13f);
        }
        return [band.Build(), gems.Build()];
    }

    public static Shape Chef()
    {
        var hat = new Shape(Fine).Paint(0xFFFFFF).At(0, 0.75f, 0).Cylinder(0.88f, 0.7f, 0.08f).At(0, 1.35f, 0).Ball(0.75f, 0.7f);
        foreach (var (x, z) in Outline.Polar(7, _ => 0.66f)) hat.At(x, 1.28f, z).Ball(0.48f, 0.85f);
        return hat;
    }

    public static Shape Party()
    {
        var hat = new Shape(Fine).Paint(0xFFE070).At(0, 1.95f, 0).Ball(0.2f);
        // Rings are 0.24 high and rise by 0.24, and each top radius equals the next bottom one:
        // 0.62 for the first two. The ball covers the last opening.
        for (int i = 0; i < 5; i++)
            hat.Paint(i % 2 == 0 ? 0x9A63F5u : 0xFF7FB0u).At(0, 0.76f + i * 0.24f, 0).Lathe((0.62f - i * 0.13f, 0.12f), (0.75f - i * 0.13f, -0.12f));
        return hat;
    }

    public static Shape Headphones() => new Shape(Fine).Paint(0x353A66).Stroke(0.1f, 0, Outline.Arc(0, 0.05f, 1.16f, 0, 0.5f, 16))
        .Paint(0xFF5470).At(-1.08f, 0, 0, 0, 0, MathF.PI / 2).Cylinder(0.42f, 0.34f, 0.1f)
        .At(1.08f, 0, 0, 0, 0, MathF.PI / 2).Cylinder(0.42f, 0.34f, 0.1f);

    public static MeshData[] Helmet() =>
    [
        new Shape(Fine).Paint(0xFFB524).At(0, 0.3f, 0).Lathe(Dome(1.1f, 0.95f))
            .Lathe((1.05f, 0.08f), (1.34f, 0.04f), (1.37f, -0.02f), (1.34f, -0.07f), (1.05f, -0.08f)).Build(),
        new Solid().Paint(0xFFD65C).At(0, 0.3f, 0, MathF.PI / 2).Plate(0.42f, 0.1f, 0, Outline.Arc(0, 0, 1.18f, 0, 0.5f, 16)).Build(),
    ];

    /// <summary>
    /// Nine points go from (0, height) to (radius, 0) in a quarter turn; the tenth tucks the rim
    /// in.
    /// </summary>
    static (float, float)[] Dome(float radius, float height) =>
        [.. Enumerable.Range(0, 9).Select(i => i * MathF.PI / 16).Select(turn => (radius * MathF.Sin(turn), height * MathF.Cos(turn))),
            (radius * 0.96f, -0.08f)];
}
