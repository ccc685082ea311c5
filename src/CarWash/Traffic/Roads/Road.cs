namespace _Game.Scripts.CarWashSystems.RoadSystem;

/// <summary>A curve between two points, which cars follow along samples. Resolved by the road map; what moves afterwards changes nothing.</summary>
public sealed class Road : Component
{
    const float SampleStepShare = 0.01f;

    public Point point1 = null!, point2 = null!;

    /// <summary>Handles of the curve at the first and at the second point.</summary>
    public SceneObject controlPoint1 = null!, controlPoint2 = null!;

    readonly List<Vector3> _pointsOnCurve = [];
    readonly List<float> _cumulativeDistances = [];

    /// <summary>Samples of the curve, from the first point to the second.</summary>
    public IReadOnlyList<Vector3> PointsOnCurve => _pointsOnCurve;

    /// <summary>Distance of each sample from the road's start.</summary>
    public IReadOnlyList<float> CumulativeDistances => _cumulativeDistances;

    public float Lenght => _cumulativeDistances[^1];

    public Point GetNeighbor(Point end) => end == point1 ? point2 : point1;

    /// <summary>Whether a car that drives to this end goes the way of the samples.</summary>
    public bool IsDesiredDirection(Point end) => end == point2;

    public void ResolveDependencies()
    {
        _pointsOnCurve.Clear();
        _cumulativeDistances.Clear();
        Vector3 start = point1.Position, end = point2.Position, handle1 = controlPoint1.Position, handle2 = controlPoint2.Position;
        for (float t = 0; t <= 1; t += SampleStepShare)
        {
            var sample = Arcs.Cubic(start, handle1, handle2, end, t);
            _cumulativeDistances.Add(t == 0 ? 0 : Lenght + Vector3.Distance(_pointsOnCurve[^1], sample));
            _pointsOnCurve.Add(sample);
        }
    }
}
