namespace Quenvar.Art;

/// <summary>A way along corners that are cut round, as people stroll and cars drive it, addressed by the distance from its start.</summary>
public sealed class RoundedPath
{
    const int CornerStepCount = 7;

    /// <summary>Cosine of the angle below which a bend stays as it is.</summary>
    const float SlightBendCosine = 0.88f;

    readonly float[] _distances;
    readonly bool _isClosed;

    /// <param name="cutDistance">How early a corner is cut.</param>
    /// <param name="isClosed">Whether the last corner leads back to the first.</param>
    public RoundedPath(Vector3[] corners, float cutDistance, bool isClosed = false)
    {
        _isClosed = isClosed;
        Points = CutCorners(corners, cutDistance, isClosed);
        _distances = new float[Points.Length];
        for (int i = 1; i < Points.Length; i++) _distances[i] = _distances[i - 1] + Vector3.Distance(Points[i - 1], Points[i]);
    }

    public Vector3[] Points { get; }

    public float Length => _distances[^1];

    public Vector3 PlaceAt(float distance)
    {
        if (_isClosed) distance = (distance + Length) % Length;
        int next = Array.BinarySearch(_distances, distance);
        next = Math.Clamp(next < 0 ? ~next : next, 1, Points.Length - 1);
        return Vector3.Lerp(Points[next - 1], Points[next], Numbers.InverseLerp(_distances[next - 1], _distances[next], distance));
    }

    /// <summary>
    /// Puts a traveller at this distance from the start, at its own height. It looks from as far behind to as far ahead, so that it turns softly.
    /// </summary>
    public void PlaceTraveller(SceneObject traveller, float distance, float lookAheadDistance)
    {
        var (back, front) = (PlaceAt(distance - lookAheadDistance), PlaceAt(distance + lookAheadDistance));
        traveller.LocalPosition = ((back + front) / 2) with { Y = traveller.LocalPosition.Y };
        traveller.LocalEulerAngles = new(0, MathF.Atan2(front.X - back.X, front.Z - back.Z) * Angles.DegreesPerRadian, 0);
    }

    static Vector3[] CutCorners(Vector3[] corners, float cutDistance, bool isClosed)
    {
        var points = new List<Vector3>();
        for (int i = 0; i < corners.Length; i++)
        {
            Vector3 here = corners[i], from = Toward(i - 1), to = Toward(i + 1);
            bool isEnd = !isClosed && (i == 0 || i == corners.Length - 1);
            if (isEnd || Vector3.Dot(Vector3.Normalize(here - from), Vector3.Normalize(to - here)) > SlightBendCosine)
            {
                points.Add(here);
                continue;
            }
            for (int step = 0; step <= CornerStepCount; step++)
            {
                float share = step / (float)CornerStepCount;
                points.Add(Vector3.Lerp(Vector3.Lerp(from, here, share), Vector3.Lerp(here, to, share), share));
            }

            Vector3 Toward(int next)
            {
                var corner = corners[(next + corners.Length) % corners.Length];
                return Vector3.Lerp(here, corner, MathF.Min(0.49f, cutDistance / Vector3.Distance(here, corner)));
            }
        }
        if (isClosed) points.Add(points[0]);
        return [.. points];
    }
}
