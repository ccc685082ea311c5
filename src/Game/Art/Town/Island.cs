using Quenvar.Engine;

namespace Quenvar.Art.Town;

/// <summary>
/// The ground of the town: two pieces of land in the sea with a winding river between them. Grass ends at the lines given here; the beach
/// follows.
/// </summary>
public static class Island
{
    /// <summary>Half the width and depth of all the grass, and half the gap that the river leaves at its narrowest.</summary>
    public const float Right = 15.2f, Back = 21.2f, Bank = 2.4f;

    public const float Sea = -1.1f;

    const float Square = 6, Bend = 0.7f;
    const int Columns = 56;

    /// <summary>How much closer the columns stand at the round corners than on the long sides, 0 to 1.</summary>
    const float Crowding = 0.6f;

    /// <summary>Steps of the surface from the middle outwards: how far beyond the edge of the grass, and how high.</summary>
    static readonly (float Beyond, float Height)[]
        Grass = [(-0.5f, -0.05f), (-0.2f, -0.08f), (0, -0.2f), (0.02f, -0.4f)],
        Sand = [(-0.3f, -0.2f), (0.7f, -0.24f), (1.1f, -0.36f), (1.35f, -0.7f), (1.5f, -1.6f)];

    public static readonly MeshData Land = Model(land =>
    {
        foreach (int half in Clay.Sides) land.Paint(0xF9E3B4, 0).Cover(Surface(half, Sand), Sand.Length, Columns)
            .Paint(0x83D27C, 0).Cover(Surface(half, Grass), Grass.Length, Columns);
    });

    /// <summary>Lighter water over the sandy ground round the shore, and foam where it ends.</summary>
    public static readonly MeshData Shallows = Model(water =>
    {
        foreach (int half in Clay.Sides)
            water.Paint(0x6CCBEE, 0.1f).Cover(Surface(half, [(4.4f, Sea + 0.02f)]), 1, Columns)
                .Paint(0x8FDDF3, 0.1f).Cover(Surface(half, [(2.9f, Sea + 0.05f)]), 1, Columns);
    });

    public static readonly MeshData Surf = Model(foam =>
    {
        foreach (int half in Clay.Sides) foam.Paint(Palette.White, 0).Cover(Surface(half, [(1.85f, Sea + 0.08f)]), 1, Columns);
    });

    public static readonly MeshData Water = Shape.Model(sea => sea.Paint(0x4DB5E6, 0.1f).At(0, Sea, 0).Tile(220, 220), stands: false);

    /// <summary>How far the middle of the river lies behind z = 0; it crosses x = 0 straight.</summary>
    public static float RiverAt(float x) => Bend * MathF.Pow(MathF.Sin(x * 0.23f), 3) * 1.3f;

    /// <summary>One half of the land, front or back, as a surface that follows the steps outwards from its middle.</summary>
    static Skin Surface(int half, (float Beyond, float Height)[] steps) => (around, down) =>
    {
        int step = (int)MathF.Round(down * steps.Length);
        var (beyond, height) = steps[Math.Max(step - 1, 0)];
        float angle = around * MathF.Tau;
        var (sin, cos) = MathF.SinCos(angle + MathF.Sin(angle * 4) * Crowding / 4);
        float edge = step == 0 ? 0 : MathF.Pow(MathF.Pow(MathF.Abs(sin), Square) + MathF.Pow(MathF.Abs(cos), Square), -1 / Square);
        float x = sin * edge * (Right + beyond), share = (cos * edge * half + 1) / 2;
        // The river is narrow: its banks take up half of what a coast does.
        return new(x, height, float.Lerp(RiverAt(x) + half * (Bank - beyond * 0.5f), half * (Back + beyond), share));
    };

    static MeshData Model(Action<Clay> model)
    {
        var clay = new Clay();
        model(clay);
        return clay.Build(false);
    }
}
