namespace Quenvar.Desktop;

/// <summary>Turns a picture's coverage into how far every pixel lies from the edge: 127 on it, more inside, less outside.</summary>
static class DistanceField
{
    const float FarDistanceSquared = 1e9f;

    /// <summary>
    /// Measures the distances of a picture and makes them <paramref name="shrink"/> times smaller;
    /// 0 and 255 lie <paramref name="reach"/> pixels of the picture from the edge.
    /// </summary>
    public static byte[] Of(ReadOnlySpan<byte> coverage, int width, int height, int shrink, float reach)
    {
        var toShape = MeasureSquaredDistances(coverage, width, height, 0);
        var toGround = MeasureSquaredDistances(coverage, width, height, 255);
        int columns = width / shrink, rows = height / shrink;
        var field = new byte[columns * rows];
        for (int i = 0; i < field.Length; i++)
        {
            float depth = 0;
            for (int j = 0; j < shrink * shrink; j++)
            {
                int at = (i / columns * shrink + j / shrink) * width + i % columns * shrink + j % shrink;
                depth += MathF.Sqrt(toGround[at]) - MathF.Sqrt(toShape[at]);
            }
            field[i] = (byte)Math.Clamp(127.5f + 127.5f * depth / (shrink * shrink) / reach, 0, 255);
        }
        return field;
    }

    /// <summary>
    /// Exact in two passes: along every column, then along every row. A half-covered pixel lies on the edge, so smooth pictures give smooth
    /// distances.
    /// </summary>
    static float[] MeasureSquaredDistances(ReadOnlySpan<byte> coverage, int width, int height, int emptyCoverage)
    {
        var grid = new float[width * height];
        int longest = Math.Max(width, height);
        var (line, result) = (new float[longest], new float[longest]);
        var (owner, start) = (new int[longest], new float[longest + 1]);
        for (int x = 0; x < width; x++)
        {
            for (int y = 0; y < height; y++)
            {
                float cover = Math.Abs(coverage[y * width + x] - emptyCoverage) / 255f, missing = MathF.Max(0, 0.5f - cover);
                line[y] = cover > 0 ? missing * missing : FarDistanceSquared;
            }
            FindLowerEnvelope(line.AsSpan(0, height), result, owner, start);
            for (int y = 0; y < height; y++) grid[y * width + x] = result[y];
        }
        for (int y = 0; y < height; y++)
        {
            var row = grid.AsSpan(y * width, width);
            FindLowerEnvelope(row, result, owner, start);
            result.AsSpan(0, width).CopyTo(row);
        }
        return grid;
    }

    /// <summary>For every place i: the least of heights[j] + (i - j)², found by keeping only the parabolas that show from below.</summary>
    static void FindLowerEnvelope(ReadOnlySpan<float> heights, float[] result, int[] owner, float[] start)
    {
        int last = 0;
        owner[0] = 0;
        start[0] = float.NegativeInfinity;
        for (int i = 1; i < heights.Length; i++)
        {
            float meet = FindCrossing(heights, owner[last], i);
            while (meet <= start[last])
            {
                last--;
                meet = FindCrossing(heights, owner[last], i);
            }
            last++;
            owner[last] = i;
            start[last] = meet;
        }
        start[last + 1] = float.PositiveInfinity;
        for (int i = 0, k = 0; i < heights.Length; i++)
        {
            while (start[k + 1] < i) k++;
            result[i] = heights[owner[k]] + (i - owner[k]) * (i - owner[k]);
        }
    }

    /// <summary>Where the parabolas of two places cross.</summary>
    static float FindCrossing(ReadOnlySpan<float> heights, int a, int b) =>
        (heights[b] - heights[a] + (float)b * b - (float)a * a) / (2 * (b - a));
}
