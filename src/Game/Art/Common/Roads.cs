using System.Numerics;
using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>A road for cars: the corners of its middle, and its width without the kerb.</summary>
public readonly record struct Road(float Width, params Vector3[] Corners);

/// <summary>Roads that lie flat on the ground, and what is painted on them. However many meet, they join softly inside one kerb.</summary>
public static class Roads
{
    const float Kerb = 0.26f, KerbHeight = 0.005f, Height = 0.01f, PaintHeight = 0.015f, Cut = 3.4f, Dash = 2.4f;

    /// <summary>
    /// Of a piece. Light is worked out at its corners, so that long pieces would be a little brighter than the short ones that lie on them.
    /// </summary>
    const float Longest = 4;

    public static MeshData Lay(params IReadOnlyList<Road> roads)
    {
        var bands = new Clay();
        foreach (var road in roads) Band(bands.Paint(0xF7F4FB, 0), road, road.Width + Kerb * 2, KerbHeight);
        foreach (var road in roads) Band(bands.Paint(0x858DBD, 0), road, road.Width, Height);
        return bands.Build(false);
    }

    /// <summary>Dashes along the middle of straight roads. Where they meet, nothing is painted.</summary>
    public static MeshData Dashes(params IReadOnlyList<Road> roads) => Shape.Model(dashes =>
    {
        foreach (var road in roads)
        {
            var way = road.Corners[^1] - road.Corners[0];
            int count = (int)(way.Length() / Dash);
            for (int i = 0; i < count; i++)
            {
                var at = road.Corners[0] + way * (i + 0.5f) / count;
                if (roads.Any(other => other != road && IsNear(at, other))) continue;
                dashes.Paint(Palette.White, 0).At(at.X, PaintHeight, at.Z, MathF.Atan2(-way.Z, way.X)).Tile(1, 0.15f, 0.01f);
            }
        }
    }, stands: false);

    /// <summary>White bars on which people cross a road that runs along z.</summary>
    public static MeshData Crossing(float width) => Shape.Model(bars =>
    {
        int count = (int)(width / 0.7f);
        for (int i = 0; i < count; i++) bars.Paint(Palette.White, 0).At((i - (count - 1) / 2f) * width / count, PaintHeight, 0)
            .Tile(0.42f, 1.5f, 0.01f);
    }, stands: false);

    /// <summary>Before which cars stop on a road along z.</summary>
    public static MeshData StopLine(float width) => Shape.Model(line =>
        line.Paint(Palette.White, 0).At(0, PaintHeight, 0).Tile(width - 0.5f, 0.28f, 0.01f), stands: false);

    static void Band(Clay bands, Road road, float width, float height)
    {
        var points = Divide(new Course(road.Corners, Cut).Points);
        bands.At(0, height, 0).Cover((across, along) =>
        {
            int i = (int)MathF.Round(along * (points.Length - 1));
            var ahead = Vector3.Normalize(points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)]);
            return points[i] + new Vector3(ahead.Z, 0, -ahead.X) * (across - 0.5f) * width;
        }, points.Length - 1, 1);
        foreach (var end in new[] { points[0], points[^1] }) bands.At(end.X, height, end.Z).Cover((around, down) =>
        {
            var (sin, cos) = MathF.SinCos(around * MathF.Tau);
            return new Vector3(sin, 0, cos) * down * width / 2;
        }, 1, 16);
    }

    static Vector3[] Divide(Vector3[] points)
    {
        var divided = new List<Vector3> { points[0] };
        for (int i = 1; i < points.Length; i++)
        {
            int pieces = (int)MathF.Ceiling(Vector3.Distance(points[i - 1], points[i]) / Longest);
            for (int piece = 1; piece <= pieces; piece++) divided.Add(Vector3.Lerp(points[i - 1], points[i], (float)piece / pieces));
        }
        return [.. divided];
    }

    static bool IsNear(Vector3 place, Road road)
    {
        var way = road.Corners[^1] - road.Corners[0];
        float share = Math.Clamp(Vector3.Dot(place - road.Corners[0], way) / way.LengthSquared(), 0, 1);
        return Vector3.Distance(place, road.Corners[0] + way * share) < road.Width / 2 + Dash;
    }
}
