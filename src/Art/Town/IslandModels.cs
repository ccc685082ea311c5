namespace Quenvar.Art.Town;

/// <summary>
/// The ground of the town: two pieces of land in the sea with a winding river between them. Grass ends at the lines given here; the beach follows.
/// </summary>
public static class IslandModels
{
    /// <summary>Half the width and depth of all the grass, and half the gap that the river leaves at its narrowest.</summary>
    public const float HalfWidth = 15.2f, HalfDepth = 21.2f, HalfRiverWidth = 2.4f;

    public const float SeaHeight = -1.1f;

    const float Squareness = 6, RiverBendDistance = 0.7f;
    const int ColumnCount = 56;

    /// <summary>How much closer the columns stand at the round corners than on the long sides, 0 to 1.</summary>
    const float CrowdingShare = 0.6f;

    /// <summary>Steps of a surface outwards: how far beyond the edge of the grass, and how high. Grass begins in the middle.</summary>
    static readonly (float Beyond, float Height)[]
        Grass = [(-0.5f, -0.05f), (-0.2f, -0.08f), (0, -0.2f), (0.02f, -0.4f)],
        Sand = [(-0.7f, -0.2f), (-0.3f, -0.2f), (0.7f, -0.24f), (1.1f, -0.36f), (1.35f, -0.7f), (1.5f, -1.6f)];

    public static readonly MeshData Land = MakeLand();

    /// <summary>The sea, lighter over the sandy ground round the shore, and foam where it ends. Nothing lies below the land.</summary>
    public static readonly MeshData Water = new Paving()
        .Ring(0x6CCBEE, 2.9f, 4.4f, SeaHeight + 0.02f)
        .Ring(0x8FDDF3, 1.85f, 2.9f, SeaHeight + 0.05f)
        .Ring(Palette.White, 1.2f, 1.85f, SeaHeight + 0.08f)
        .Paint(0x4DB5E6).Lay(-110, -110, 110, 110, SeaHeight).Build();

    /// <summary>How far the middle of the river lies behind z = 0; it crosses x = 0 straight.</summary>
    public static float RiverZAt(float x) => RiverBendDistance * MathF.Pow(MathF.Sin(x * 0.23f), 3) * 1.3f;

    static MeshData MakeLand()
    {
        int lastSandStep = Sand.Length - 1;
        var land = new SoftShape();
        foreach (int half in Sides.Both)
            land.Paint(0xF9E3B4, 0).Cover((around, down) => SandAt(half, around, (int)MathF.Round(down * lastSandStep)), lastSandStep, ColumnCount)
                .Paint(0x83D27C, 0).Cover((around, down) => GrassAt(half, around, (int)MathF.Round(down * Grass.Length)), Grass.Length, ColumnCount);
        return land.Build(stands: false);

        static Vector3 SandAt(int half, float around, int step) => ShoreAt(half, around, Sand[step]);

        static Vector3 GrassAt(int half, float around, int step) =>
            step > 0 ? ShoreAt(half, around, Grass[step - 1]) : ShoreAt(half, around, Grass[0], 0);
    }

    /// <summary>A band of water round both halves of the land.</summary>
    static Paving Ring(this Paving water, uint colour, float from, float to, float height)
    {
        water.Paint(colour);
        foreach (int half in Sides.Both)
            for (int i = 0; i < ColumnCount; i++)
            {
                float left = i / (float)ColumnCount, right = (i + 1) / (float)ColumnCount;
                water.Lay(
                    ShoreAt(half, left, (from, height)), ShoreAt(half, right, (from, height)),
                    ShoreAt(half, right, (to, height)), ShoreAt(half, left, (to, height)));
            }
        return water;
    }

    /// <summary>A place round one half of the land, front or back, that far beyond the edge of its grass or towards its middle.</summary>
    static Vector3 ShoreAt(int half, float around, (float Beyond, float Height) step, float share = 1)
    {
        float turnRadians = around * MathF.Tau;
        var (sin, cos) = MathF.SinCos(turnRadians + MathF.Sin(turnRadians * 4) * CrowdingShare / 4);
        float edge = share * MathF.Pow(MathF.Pow(MathF.Abs(sin), Squareness) + MathF.Pow(MathF.Abs(cos), Squareness), -1 / Squareness);
        float x = sin * edge * (HalfWidth + step.Beyond), depth = (cos * edge * half + 1) / 2;
        // The river is narrow: its banks take up half of what a coast does.
        return new(x, step.Height, float.Lerp(RiverZAt(x) + half * (HalfRiverWidth - step.Beyond * 0.5f), half * (HalfDepth + step.Beyond), depth));
    }
}
