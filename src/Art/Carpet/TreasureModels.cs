namespace Quenvar.Art.Carpet;

/// <summary>What lies about in the hall of the golden carpet, and the light that falls on it.</summary>
public static class TreasureModels
{
    const uint BrightGold = 0xFFC93A, DeepGold = 0xE88F1C, RayColour = 0xFFE9A3;

    const float BeamBrightness = 0.42f;

    static readonly uint[] Gems = [0xFF4F86, 0x4FD0E8, 0x62D96B, 0xB67BFF];

    /// <summary>Coins and jewels, 2.6 wide and a metre high.</summary>
    public static readonly MeshData Heap = Shape.Model(heap =>
    {
        heap.Paint(DeepGold, 0.8f, 0.08f).At(0, 0, 0).Ball(1.3f, 0.62f, 6, 11)
            .Paint(BrightGold, 0.8f, 0.12f).At(-0.7f, 0, 0.5f).Ball(0.8f, 0.6f, 5, 9)
            .At(0.8f, 0, 0.4f).Ball(0.7f, 0.5f, 5, 9);
        for (int i = 0; i < 16; i++)
        {
            // Spread like the seeds of a sunflower, so that no two lie alike.
            float turnRadians = i * 2.4f, away = 0.32f * MathF.Sqrt(i + 0.5f), y = 0.8f * MathF.Sqrt(MathF.Max(0, 1 - away * away / 1.7f)) + 0.03f;
            heap.Paint(i % 3 == 0 ? 0xFFDC78 : BrightGold, 0.9f, 0.12f)
                .At(MathF.Sin(turnRadians) * away, y, MathF.Cos(turnRadians) * away, turnRadians, 0.7f * away + 0.2f)
                .Lathe((0, 0.03f), (0.19f, 0.03f), (0.19f, -0.05f));
        }
        for (int i = 0; i < Gems.Length; i++)
        {
            float turnRadians = i * 1.7f + 0.6f;
            heap.Paint(Gems[i], 1, 0.25f).At(MathF.Sin(turnRadians) * 0.8f, 0.68f, MathF.Cos(turnRadians) * 0.8f, turnRadians, 0.3f)
                .Lathe((0, 0.1f), (0.1f, 0.1f), (0.16f, 0.02f), (0, -0.18f));
        }
    });

    /// <summary>An open chest that holds more than it can, 1.5 wide.</summary>
    public static readonly MeshData Chest = Shape.Model(chest =>
    {
        chest.Paint(0x8A4A2B).At(0, 0.36f, 0).Box(1.5f, 0.72f, 0.96f, 0.08f, 1) // chest
            .At(0, 1.06f, -0.56f, 0, -0.5f).Box(1.5f, 0.82f, 0.24f, 0.1f, 1) // lid
            .Paint(Palette.Gold, 0.8f, 0.1f);
        foreach (int side in Sides.Both)
            chest.At(side * 0.58f, 0.37f, 0).Box(0.14f, 0.76f, 1.02f, 0.04f, 1)
                .At(side * 0.58f, 1.07f, -0.55f, 0, -0.5f).Box(0.14f, 0.86f, 0.3f, 0.04f, 1);
        chest.At(0, 0.56f, 0.5f).Box(0.3f, 0.32f, 0.08f, 0.03f, 1) // lock
            .Paint(BrightGold, 0.8f, 0.15f).At(0, 0.66f, 0).Ball(0.66f, 0.5f, 5, 10) // gold
            .Paint(Gems[0], 1, 0.25f).At(0.3f, 0.94f, 0.2f, 0.4f).Lathe((0, 0.1f), (0.1f, 0.1f), (0.16f, 0.02f), (0, -0.18f))
            .Paint(Gems[1], 1, 0.25f).At(-0.26f, 0.96f, 0.16f, 0.9f).Lathe((0, 0.1f), (0.1f, 0.1f), (0.16f, 0.02f), (0, -0.18f));
    });

    /// <summary>Light that falls from high up, seen from the front; its foot lies at y = 0. It fades towards its rims.</summary>
    public static readonly MeshData Beam = new Shape().Paint(RayColour, 0, 1, 0.5f).Lathe((0.5f, 16), (1.1f, 3), (1.25f, 0)).Build(stands: false)
        .WithCorners(static corner => corner with
        {
            Colour = corner.Colour.WithOpacity(corner.Position.Y == 0 ? 0 : BeamBrightness * MathF.Pow(MathF.Max(0, -corner.Normal.Z), 1.6f)),
            Normal = Vector3.Normalize(new(0, 1, -1)), // to the eye, or it would shine at its rims like glass
        });
}
