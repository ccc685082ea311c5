namespace Quenvar.Art.Carpet;

/// <summary>What is woven into carpets: plain functions from a place to its colour, painted once for each pattern.</summary>
public static class CarpetPatterns
{
    const int ColumnCount = 256, RowCount = 168;

    /// <summary>Lines blur over this many units, so that they stay smooth.</summary>
    const float BlurWidth = 0.014f;

    static readonly Vector2 HalfSize = CarpetModels.Size / 2;

    public static readonly PixelSource Medallion = MakeDiamonds(0xE5484D, 0x22427C, 0xFFC857), Royal = MakeDiamonds(0xFFC42E, 0x8E4FC8, 0xFFF0B8);

    public static readonly PixelSource Sunrise = MakePattern(at =>
    {
        Rgba colour = 0xFFE9C9;
        float radius = Vector2.Distance(at, new(0, -HalfSize.Y));
        ReadOnlySpan<uint> rings = [0x2A9D8F, Palette.Cream, 0xF4A340, 0xEF6F5B, Palette.Cream, 0xC8456C, 0xFFC857];
        for (int ring = 0; ring < rings.Length; ring++) colour = PaintOver(colour, rings[ring], 2.1f - ring * 0.27f - radius);
        return PaintBorder(colour, at, 0x2A9D8F, Palette.Cream, 0xF4A340);
    });

    public static readonly PixelSource Daisies = MakePattern(at =>
    {
        var cell = new Vector2(OffsetFromNearestWhole(at.X / 0.9f + MathF.Floor(at.Y / 0.7f + 0.5f) * 0.5f) * 0.9f,
            OffsetFromNearestWhole(at.Y / 0.7f) * 0.7f);
        float petals = 0.24f + 0.06f * MathF.Cos(MathF.Atan2(cell.Y, cell.X) * 6);
        var colour = PaintOver(PaintOver(0x7C6BD6, Palette.White, petals - cell.Length()), 0xFFC531, 0.1f - cell.Length());
        return PaintBorder(colour, at, 0xF27FB2, Palette.Cream, 0xFFC531);
    });

    public static readonly PixelSource Tiles = MakePattern(at =>
    {
        var tile = new Vector2(MathF.Floor(at.X / 0.56f + 0.5f), MathF.Floor(at.Y / 0.56f + 0.5f));
        var cell = Vector2.Abs(new Vector2(OffsetFromNearestWhole(at.X / 0.56f), OffsetFromNearestWhole(at.Y / 0.56f))) * 0.56f;
        bool isOdd = (int)(tile.X + tile.Y + 20) % 2 == 1;
        var colour = PaintOver(isOdd ? 0x3FB68Bu : 0xFFF1DCu, isOdd ? 0xFFF1DCu : 0xF2784Bu, 0.18f - cell.X - cell.Y);
        return PaintBorder(colour, at, 0x23755E, 0xF2784B, Palette.Cream);
    });

    /// <summary>Paints all patterns on worker threads, for the first carpet that is laid down must not wait for its pattern.</summary>
    public static Task Prepare() => Task.Run(() => Parallel.ForEach([Medallion, Royal, Sunrise, Daisies, Tiles], pattern => pattern.Paint()));

    /// <summary>Diamonds in each other, and a part of one in every corner.</summary>
    static PixelSource MakeDiamonds(uint ground, uint band, uint line)
    {
        const float cornerSize = 0.62f;
        (float Size, uint Colour)[] diamonds = [(0.78f, line), (0.7f, band), (0.5f, Palette.Cream), (0.42f, ground), (0.2f, line)];
        return MakePattern(at =>
        {
            Vector2 fromMiddle = Vector2.Abs(at) / HalfSize, fromCorner = Vector2.One - fromMiddle;
            float middleDistance = fromMiddle.X + fromMiddle.Y, cornerDistance = fromCorner.X + fromCorner.Y;
            var colour = PaintOver(ground, band, cornerSize - cornerDistance);
            colour = PaintOver(colour, line, 0.05f - MathF.Abs(cornerDistance - cornerSize));
            foreach (var (size, diamond) in diamonds) colour = PaintOver(colour, diamond, size - middleDistance);
            return PaintBorder(colour, at, band, Palette.Cream, line);
        });
    }

    static PixelSource MakePattern(Func<Vector2, Rgba> colour)
    {
        var pixels = new Lazy<Rgba[]>(() => Paint(colour));
        return new(ColumnCount, RowCount, () => pixels.Value);
    }

    /// <summary>
    /// Paints a pattern. Rows run from the near edge to the far one, as the layers of surfaces do. Four looks at each pixel keep lines smooth.
    /// </summary>
    static Rgba[] Paint(Func<Vector2, Rgba> colour)
    {
        var pixels = new Rgba[ColumnCount * RowCount];
        for (int i = 0; i < pixels.Length; i++)
        {
            var sum = Vector4.Zero;
            for (int sample = 0; sample < 4; sample++)
            {
                var share = new Vector2(i % ColumnCount + 0.25f + sample % 2 * 0.5f, i / ColumnCount + 0.25f + sample / 2 * 0.5f)
                    / new Vector2(ColumnCount, RowCount);
                sum += colour((share * 2 - Vector2.One) * HalfSize).ToVector() / 4;
            }
            float tuft = 0.94f + 0.06f * Noise.At(i % ColumnCount * 0.5f, i / ColumnCount * 0.9f);
            pixels[i] = Rgba.From(sum * new Vector4(tuft, tuft, tuft, 1));
        }
        return pixels;
    }

    /// <summary>A band with beads on it, and a thin line inside.</summary>
    static Rgba PaintBorder(Rgba inner, Vector2 at, uint band, uint line, uint bead)
    {
        const float width = 0.32f, gap = 0.25f;
        var edge = HalfSize - Vector2.Abs(at);
        float nearest = MathF.Min(edge.X, edge.Y);
        var colour = PaintOver(PaintOver(inner, line, width + 0.06f - nearest), band, width - nearest);
        float along = OffsetFromNearestWhole((edge.Y < edge.X ? at.X : at.Y) / gap) * gap;
        bool isCorner = MathF.Max(edge.X, edge.Y) < width;
        float inside = isCorner ? 0.1f - Vector2.Distance(edge, new(width / 2)) : 0.07f - new Vector2(along, nearest - width / 2).Length();
        return PaintOver(colour, bead, inside);
    }

    static Rgba PaintOver(Rgba below, uint above, float inside) => Rgba.Blend(below, above, inside / BlurWidth / 2 + 0.5f);

    static float OffsetFromNearestWhole(float value) => value - MathF.Floor(value + 0.5f);
}
