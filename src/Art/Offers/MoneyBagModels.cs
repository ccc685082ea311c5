namespace Quenvar.Art;

/// <summary>The bag of money that lies about for a while and wants to be taken. It stands on y = 0 and faces +z.</summary>
public static class MoneyBagModels
{
    static readonly MeshData Sack = SoftShape.Model(sack =>
    {
        sack.Paint(0x57C27A).Loft(2.3f, new(0.84f, 0, 0), new(0.82f, 0.17f, 0.16f), new(0.7f, 0.27f, 0.25f), new(0.46f, 0.45f, 0.41f),
            new(0.2f, 0.5f, 0.46f), new(0.02f, 0.4f, 0.37f), new(0, 0, 0))
            .At(0, 0.98f, 0).Cover((around, down) => Ruff(around, down, 0.15f), 3, 28)
            .Cover((around, down) => Ruff(-around, down, 0.13f), 3, 28)
            .Paint(Palette.Yellow, 0.5f).At(0, 0.86f, 0)
                .Tube(0.045f, isClosed: true, new(0.18f, 0, 0), new(0, 0, 0.17f), new(-0.18f, 0, 0), new(0, 0, -0.17f)); // string with a bow
        foreach (int side in Sides.Both) sack.At(side * 0.1f, 0.84f, 0.2f, 0, 0, side * 0.5f).Blob(0.17f, 0.1f, 0.07f, 2.4f);
        sack.Paint(Palette.Gold, 0.6f).At(0, 0.4f, 0.4f, 0, -0.18f).Blob(0.44f, 0.44f, 0.12f, 2.3f) // coin on the front
            .Paint(0xFFE38A, 0.6f).At(0, 0.405f, 0.44f, 0, -0.18f).Blob(0.32f, 0.32f, 0.09f, 2.3f)
            .Paint(0xE8961E).At(0, 0.41f, 0.485f, 0, -0.18f).Blob(0.075f, 0.22f, 0.04f, 3);

        // The cloth above the string, outside and, turned the other way, inside.
        static Vector3 Ruff(float around, float down, float neck)
        {
            var (sin, cos) = MathF.SinCos(around * MathF.Tau);
            float wide = neck + 0.15f * MathF.Sin(down * MathF.PI / 2) * (1 + 0.12f * MathF.Sin(around * MathF.Tau * 7));
            return new(sin * wide, -0.12f + down * 0.24f, cos * wide);
        }
    });

    /// <summary>A sack that can hardly hold its notes, 1 wide.</summary>
    public static readonly MeshData MoneyBag = Shape.Model(bag =>
    {
        foreach (var (x, y, yaw, roll) in new[] { (-0.13f, 1.08f, 0.3f, 0.35f), (0.02f, 1.14f, -0.2f, -0.05f), (0.15f, 1.07f, 0.1f, -0.4f) })
            bag.At(x, y, 0, yaw, -MathF.PI / 2, roll, 0.85f).Put(MoneyModels.Note);
        bag.At(0, 0, 0).Put(Sack);
        foreach (var (x, z, y) in new[] { (-0.5f, 0.28f, 0f), (-0.36f, 0.46f, 0f), (0.52f, 0.3f, 0f), (0.5f, 0.3f, 0.07f) })
            bag.At(x, y, z).Put(MoneyModels.Coin);
    });
}
