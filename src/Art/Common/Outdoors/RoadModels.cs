namespace Quenvar.Art;

/// <summary>A road for cars: the corners of its middle, and its width without the kerb.</summary>
public readonly record struct RoadStrip(float Width, params Vector3[] Corners);

/// <summary>Roads that lie flat on the ground, and what is painted on them. However many meet, they join softly inside one kerb.</summary>
public static class RoadModels
{
    internal const uint Asphalt = 0x656C8F;

    const uint KerbColour = 0xF7F4FB;

    const float KerbWidth = 0.26f, KerbHeight = 0.005f, RoadHeight = 0.01f, PaintHeight = 0.015f, CornerCutDistance = 3.4f, DashDistance = 2.4f,
        PlateSide = 3.1f;

    /// <summary>Greatest length of a piece of road: what another road covers is left out piece by piece.</summary>
    const float MaxPieceLength = 4;

    public static MeshData MakeRoads(params IReadOnlyList<RoadStrip> roads)
    {
        var ground = new Paving();
        var ways = roads.Select(road => (road.Width, Points: Divide(new RoundedPath(road.Corners, CornerCutDistance).Points))).ToArray();
        for (int i = 0; i < ways.Length; i++)
        {
            var (width, points) = ways[i];
            foreach (var piece in CutPieces(points, -width / 2, width / 2, RoadHeight))
                if (!ways.Take(i).Any(earlier => Covers(earlier, piece))) ground.Paint(Asphalt).LayPlates(PlateSide, piece);
            foreach (int side in Sides.Both)
            {
                float kerbMiddle = side * (width / 2 + KerbWidth / 2);
                foreach (var piece in CutPieces(points, kerbMiddle - KerbWidth / 2, kerbMiddle + KerbWidth / 2, KerbHeight))
                    if (!ways.Any(other => Covers(other, piece))) ground.Paint(KerbColour).Lay(piece);
            }
            foreach (var end in new[] { points[0], points[^1] })
                ground.Paint(Asphalt).LayPlates(PlateSide, OutlineDisc(end, width / 2, RoadHeight))
                    .Paint(KerbColour).Lay(OutlineDisc(end, width / 2 + KerbWidth, KerbHeight));
        }
        return ground.Build();
    }

    /// <summary>Dashes along the middle of straight roads. Where they meet, nothing is painted.</summary>
    public static MeshData MakeDashes(params IReadOnlyList<RoadStrip> roads) => Shape.Model(dashes =>
    {
        foreach (var road in roads)
        {
            var offset = road.Corners[^1] - road.Corners[0];
            int count = (int)(offset.Length() / DashDistance);
            for (int i = 0; i < count; i++)
            {
                var at = road.Corners[0] + offset * (i + 0.5f) / count;
                if (roads.Any(other => other != road && IsNear(at, other))) continue;
                dashes.Paint(Palette.White, 0).At(at.X, PaintHeight, at.Z, MathF.Atan2(-offset.Z, offset.X)).Tile(1, 0.15f, 0.01f);
            }
        }
    }, stands: false);

    /// <summary>Coloured dashes along the middle of winding ways, by which drivers find theirs.</summary>
    /// <param name="from">Where they begin, counted from the start of each way.</param>
    public static MeshData MakeGuideLines(uint colour, float from, IEnumerable<Vector3[]> ways)
    {
        const float dashLength = 0.9f, gap = 0.8f, width = 0.2f;
        var paint = new Paving().Paint(colour);
        foreach (var path in ways)
        {
            var course = new RoundedPath(path, CornerCutDistance);
            for (float at = from; at + dashLength < course.Length; at += dashLength + gap)
                foreach (var piece in CutPieces([course.PlaceAt(at), course.PlaceAt(at + dashLength)], -width / 2, width / 2, PaintHeight))
                    paint.Lay(piece);
        }
        return paint.Build();
    }

    /// <summary>White bars on which people cross a road that runs along z.</summary>
    public static MeshData MakeCrossing(float width) => Shape.Model(bars =>
    {
        int count = (int)(width / 0.7f);
        for (int i = 0; i < count; i++)
            bars.Paint(Palette.White, 0).At((i - (count - 1) / 2f) * width / count, PaintHeight, 0).Tile(0.42f, 1.5f, 0.01f);
    }, stands: false);

    /// <summary>The line before which cars stop on a road along z.</summary>
    public static MeshData MakeStopLine(float width) => Shape.Model(line =>
        line.Paint(Palette.White, 0).At(0, PaintHeight, 0).Tile(width - 0.5f, 0.28f, 0.01f), stands: false);

    /// <summary>The strip between two distances to the right of a way.</summary>
    static IEnumerable<Vector3[]> CutPieces(Vector3[] points, float left, float right, float height)
    {
        Vector3 Beside(int i, float distance)
        {
            var ahead = Vector3.Normalize(points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)]);
            return points[i] + new Vector3(ahead.Z, 0, -ahead.X) * distance + Vector3.UnitY * height;
        }
        for (int i = 0; i + 1 < points.Length; i++) yield return [Beside(i, left), Beside(i, right), Beside(i + 1, right), Beside(i + 1, left)];
    }

    static Vector3[] OutlineDisc(Vector3 middle, float radius, float height) => [.. Enumerable.Range(0, 16)
        .Select(i => middle + new Vector3(MathF.Cos(i * MathF.PI / 8) * radius, height, MathF.Sin(i * MathF.PI / 8) * radius))];

    static bool Covers((float Width, Vector3[] Points) road, Vector3[] piece) => piece.All(corner =>
    {
        for (int i = 1; i < road.Points.Length; i++)
            if (FindDistanceToLine(corner with { Y = 0 }, road.Points[i - 1], road.Points[i]) < road.Width / 2 + 0.01f) return true;
        return false;
    });

    static Vector3[] Divide(Vector3[] points)
    {
        var divided = new List<Vector3> { points[0] };
        for (int i = 1; i < points.Length; i++)
        {
            int pieces = (int)MathF.Ceiling(Vector3.Distance(points[i - 1], points[i]) / MaxPieceLength);
            for (int piece = 1; piece <= pieces; piece++) divided.Add(Vector3.Lerp(points[i - 1], points[i], (float)piece / pieces));
        }
        return [.. divided];
    }

    static bool IsNear(Vector3 place, RoadStrip road) => FindDistanceToLine(place, road.Corners[0], road.Corners[^1]) < road.Width / 2 + DashDistance;

    static float FindDistanceToLine(Vector3 place, Vector3 from, Vector3 to)
    {
        float share = Math.Clamp(Vector3.Dot(place - from, to - from) / (to - from).LengthSquared(), 0, 1);
        return Vector3.Distance(place, Vector3.Lerp(from, to, share));
    }
}
