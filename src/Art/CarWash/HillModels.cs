namespace Quenvar.Art.CarWash;

/// <summary>Green hills at the ends of the streets, with the tunnels in which cars come and go. Made for eyes far above.</summary>
public static class HillModels
{
    const float RidgeHeight = 7, SlopeWidth = 5.5f, MouthDepth = 0.5f, ColumnGap = 3;

    /// <summary>Half the width of a tunnel inside and outside, the height at which its vault begins, and how far that rises.</summary>
    const float InnerHalfWidth = 3.2f, OuterHalfWidth = 3.9f, WallHeight = 1.5f, VaultHeight = 2.7f;

    static readonly float[] RowDistances = [0, 0.9f, 1.9f, 3, 4.2f, 5.6f, 8, 12, 18, 28],
        TunnelColumnDistances = [-4.5f, -4.05f, -3.8f, -3.2f, -2, 0, 2, 3.2f, 3.8f, 4.05f, 4.5f];

    /// <summary>A ridge along z whose foot lies at x = 0; it rises towards +x. Streets run into it at the depths given.</summary>
    public static MeshData MakeRidge(float from, float to, params float[] tunnels)
    {
        var open = Enumerable.Range(0, (int)((to - from) / ColumnGap)).Select(i => from + i * ColumnGap)
            .Where(z => tunnels.All(tunnel => MathF.Abs(z - tunnel) > TunnelColumnDistances[^1]));
        float[] columns = [.. open.Concat(tunnels.SelectMany(tunnel => TunnelColumnDistances.Select(side => tunnel + side))).OrderDescending()];
        var hill = new SoftShape().Paint(0x86D48C, 0, glow: 0.3f).Cover((around, down) =>
        {
            float z = columns[(int)MathF.Round(around * (columns.Length - 1))], x = RowDistances[(int)MathF.Round(down * (RowDistances.Length - 1))];
            float beside = tunnels.Select(tunnel => MathF.Abs(z - tunnel) / OuterHalfWidth).DefaultIfEmpty(1).Min();
            // Above a tunnel the grass begins behind the stones of its mouth.
            return beside < 1 ? new(MathF.Max(x, MouthDepth), MathF.Max(HeightAt(x, z), VaultHeightAt(beside, OuterHalfWidth, 0.1f)), z)
                : new Vector3(x, HeightAt(x, z), z);
        }, RowDistances.Length - 1, columns.Length - 1);
        return new Shape().Put(hill.Build(stands: false)).Put(MakeMouths(tunnels)).Build(stands: false);
    }

    /// <summary>Height of the hill at this distance from its foot.</summary>
    public static float HeightAt(float x, float z) =>
        Numbers.Smooth(x / SlopeWidth) * (RidgeHeight + MathF.Sin(z * 0.31f) * 0.9f + MathF.Sin(x * 0.4f + z * 0.13f) * 0.8f) - 0.04f;

    static MeshData MakeMouths(float[] tunnels)
    {
        var mouths = new PlateShape();
        foreach (float z in tunnels)
            // Inner walls.
            mouths.Paint(0x2B3157, 0).At(4, 0, z, MathF.PI / 2).Plate(7, 0.02f, 0, OutlineArch(InnerHalfWidth + 0.05f, OuterHalfWidth - 0.15f))
                .Paint(0x232849, 0).At(7.6f, 0, z, MathF.PI / 2) // the dark at their end
                    .Plate(0.2f, 0.02f, 0, (-OuterHalfWidth, 0), (OuterHalfWidth, 0), (OuterHalfWidth, 4), (-OuterHalfWidth, 4))
                // Stones of the mouth.
                .Paint(0xFFF3E0).At(0.35f, 0, z, MathF.PI / 2).Plate(0.9f, 0.14f, 0, OutlineArch(InnerHalfWidth, OuterHalfWidth + 0.25f));
        return mouths.Build(stands: false);
    }

    /// <summary>An upright arch, open below.</summary>
    static (float, float)[] OutlineArch(float inside, float outside) =>
        [.. OutlineHalf(outside, 1), .. OutlineHalf(inside, -1)];

    static IEnumerable<(float, float)> OutlineHalf(float width, int side)
    {
        const int steps = 12;
        yield return (side * width, 0);
        for (int i = 0; i <= steps; i++)
        {
            float x = MathF.Cos(i * MathF.PI / steps);
            yield return (side * x * width, VaultHeightAt(MathF.Abs(x), width, 0));
        }
        yield return (-side * width, 0);
    }

    /// <summary>Height of the vault at a share of its half width.</summary>
    static float VaultHeightAt(float share, float width, float extraHeight) =>
        WallHeight + (VaultHeight + width - InnerHalfWidth) * MathF.Sqrt(MathF.Max(0, 1 - share * share)) + extraHeight;
}
