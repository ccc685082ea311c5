namespace Quenvar.Art;

/// <summary>The roof of a room that opens: light boards that a bunch of balloons carries away. Its eaves lie at y = 0.</summary>
public static class FlyingRoofModels
{
    const float SlopeRadians = 0.32f, Overhang = 0.5f, StringLength = 3.2f;
    const int StripeCount = 12;

    /// <param name="width">Width of the room, along x.</param>
    /// <param name="depth">Depth of the room.</param>
    /// <param name="colour">Colour of every other stripe; the others are white.</param>
    public static MeshData MakeModel(float width, float depth, uint colour) => Shape.Model(roof =>
    {
        float halfDepth = depth / 2 + Overhang, length = halfDepth / MathF.Cos(SlopeRadians), ridge = halfDepth * MathF.Tan(SlopeRadians),
            stripeWidth = (width + Overhang * 2) / StripeCount;
        for (int i = 0; i < StripeCount; i++)
            foreach (int side in Sides.Both)
                roof.Paint(i % 2 == 0 ? colour : Palette.White)
                    .At((i - (StripeCount - 1) / 2f) * stripeWidth, ridge / 2, side * halfDepth / 2, 0, side * SlopeRadians)
                    .Box(stripeWidth, 0.16f, length, 0.05f, 1);
        roof.Paint(Palette.Yellow).Roller(0, ridge + 0.04f, 0, 0.16f, width + Overhang * 2);
        for (int i = 0; i < 5; i++)
        {
            float x = (i - 2) * width / 6, balloonHeight = ridge + StringLength + i % 2 * 0.7f;
            roof.Paint(Palette.White).At(x, (ridge + balloonHeight) / 2, 0).Capsule(0.025f, balloonHeight - ridge, 2, 5)
                .Paint(Palette.Blossoms[i % 3], 0.6f).At(x, balloonHeight + 0.7f, 0).Ball(0.75f, 1.15f, 8, 12)
                .At(x, balloonHeight - 0.12f, 0).Ball(0.12f, 0.8f, 3, 6);
        }
    }, stands: false);
}
