namespace Quenvar.Engine;

/// <summary>
/// A smooth open curve through control points, addressed by the distance along it in world units. Follows its points when they are moved.
/// </summary>
public sealed class Spline : Component
{
    const int SamplesPerPart = 16;

    float[] _distances = [];
    Vector3[] _places = [], _slopes = [];
    long _version = -1;

    /// <summary>The control points, set by the scene's builder; the curve goes through all of them in this order.</summary>
    public List<SceneObject> Points { get; } = [];

    public float Length
    {
        get
        {
            Refresh();
            return Points.Count > 1 ? _distances[(Points.Count - 1) * SamplesPerPart] : 0;
        }
    }

    /// <summary>How far along the curve a control point lies.</summary>
    public float DistanceOf(int point)
    {
        Refresh();
        return Points.Count > 1 ? _distances[point * SamplesPerPart] : 0;
    }

    public Vector3 PositionAt(float distance)
    {
        Refresh();
        if (Points.Count < 2) return Points.Count == 0 ? Position : _places[0];
        (int part, float t) = FindPart(distance);
        GetHandles(part, out Vector3 a, out Vector3 b, out Vector3 c, out Vector3 d);
        return Arcs.Cubic(a, b, c, d, t);
    }

    /// <summary>The direction of travel, of length 1; zero for a curve without length.</summary>
    public Vector3 TangentAt(float distance)
    {
        Refresh();
        if (Points.Count < 2) return Vector3.Zero;
        (int part, float t) = FindPart(distance);
        GetHandles(part, out Vector3 a, out Vector3 b, out Vector3 c, out Vector3 d);
        return Arcs.Quadratic(b - a, c - b, d - c, t).Normalised();
    }

    (int Part, float T) FindPart(float distance)
    {
        int last = (Points.Count - 1) * SamplesPerPart;
        int low = 0, high = last - 1;
        while (low < high)
        {
            int middle = (low + high + 1) / 2;
            if (_distances[middle] <= distance) low = middle;
            else high = middle - 1;
        }
        float sample = low + Numbers.InverseLerp(_distances[low], _distances[low + 1], distance);
        int part = Math.Min((int)sample / SamplesPerPart, Points.Count - 2);
        return (part, sample / SamplesPerPart - part);
    }

    /// <summary>
    /// The four points that bend a part of the curve: both its ends, and between them the way it leaves the first and reaches the last.
    /// </summary>
    void GetHandles(int part, out Vector3 a, out Vector3 b, out Vector3 c, out Vector3 d)
    {
        a = _places[part];
        d = _places[part + 1];
        float third = Vector3.Distance(a, d) / 3;
        b = a + _slopes[part] * third;
        c = d - _slopes[part + 1] * third;
    }

    void Refresh()
    {
        long version = Points.Count;
        foreach (SceneObject point in Points) version += point.PoseVersion;
        if (version == _version) return;
        _version = version;
        int count = Points.Count;
        if (_places.Length < count)
        {
            _places = new Vector3[count];
            _slopes = new Vector3[count];
            _distances = new float[count * SamplesPerPart];
        }
        for (int i = 0; i < count; i++) _places[i] = Points[i].Position;

        // Slopes weigh both neighbours by their distance, so that a short part beside a long one doesn't swing out.
        for (int i = 0; i < count; i++)
        {
            Vector3 before = _places[Math.Max(0, i - 1)], after = _places[Math.Min(count - 1, i + 1)];
            float distance = Vector3.Distance(before, _places[i]) + Vector3.Distance(_places[i], after);
            _slopes[i] = distance > 0 ? (after - before) / distance : Vector3.Zero;
        }
        if (count > 1) Measure();
    }

    void Measure()
    {
        Vector3 last = _places[0];
        _distances[0] = 0;
        for (int sample = 1; sample <= (Points.Count - 1) * SamplesPerPart; sample++)
        {
            int part = (sample - 1) / SamplesPerPart;
            GetHandles(part, out Vector3 a, out Vector3 b, out Vector3 c, out Vector3 d);
            Vector3 next = Arcs.Cubic(a, b, c, d, (float)sample / SamplesPerPart - part);
            _distances[sample] = _distances[sample - 1] + Vector3.Distance(last, next);
            last = next;
        }
    }
}
