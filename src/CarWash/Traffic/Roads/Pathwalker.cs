namespace _Game.Scripts.CarWashSystems.RoadSystem;

/// <summary>Moves a car along the roads, from where it stands to a target. The car's engine starts each route and calls every step.</summary>
public sealed class Pathwalker : Component
{
    /// <summary>Roads to points further away than this are never taken.</summary>
    const float MaxTargetDistance = 1000;

    /// <summary>How often each step brings the car's speed nearer to what the engine asks for.</summary>
    const int EasingsPerStep = 2;

    const float StandstillSpeed = 0.01f, SpeedEasing = 10, DirectionSampleDistance = 0.1f, LookStepDistance = 0.5f;

    /// <summary>Factor on the time of all cars: 2 lets them drive twice as fast.</summary>
    public static float timeScale = 1;

    /// <summary>Where the car stands between two routes.</summary>
    public Point currentPoint = null!;

    /// <summary>Speed that the engine asks for, in units a second.</summary>
    public float speed;

    /// <summary>Distance that the car has covered on its route.</summary>
    public float progress;

    static int s_pathIndex;

    readonly List<float> _mergedCumulativeDistances = [];
    readonly List<Vector3> _mergedPoints = [];
    float _appliedSpeed;

    static Pathwalker() => Statics.OnReset(() =>
    {
        ResetTimeScale();
        s_pathIndex = 0;
    });

    /// <summary>Raised once for each route, at its end.</summary>
    public event Action? OnDestinationReached;

    /// <summary>Raised at each step but the last, with the share of the route that lies behind.</summary>
    public event Action<float>? OnDestinationTick;

    public static float DeltaTime => Clock.Delta * timeScale;

    /// <summary>Number of the car's route: the car with the lower one goes first.</summary>
    public int PathStart { get; private set; }

    public bool HasDestination { get; private set; }

    /// <summary>Direction in which the car moves, of length 1; zero on a route without roads.</summary>
    public Vector3 MovementDirection { get; private set; }

    /// <summary>Speed at which the car really drives, in units a second.</summary>
    public float AppliedSpeed => _appliedSpeed;

    /// <summary>Distance to the end of the route.</summary>
    public float DistanceLeft => RouteLength - progress;

    float RouteLength => _mergedCumulativeDistances.Count > 0 ? _mergedCumulativeDistances[^1] : 0;

    public static void ResetTimeScale() => timeScale = 1;

    /// <summary>Starts a route. Without a new number the car keeps the right of way that it has.</summary>
    public void SetPath(Point target, bool queuesAnew)
    {
        HasDestination = true;
        MergeRoads(target);
        Position = currentPoint.Position;
        progress = 0;
        if (queuesAnew)
        {
            s_pathIndex++;
            PathStart = s_pathIndex;
        }
        MovementDirection = GetDirectionAt(0);
    }

    /// <summary>The point of the route at a distance from its start. Before the start and past the end it is the route's end on that side.</summary>
    public Vector3 GetPointAtDistance(float distance)
    {
        if (_mergedPoints.Count == 0) return Vector3.Zero;
        int next = _mergedCumulativeDistances.BinarySearch(distance);
        if (next >= 0) return _mergedPoints[next];
        next = ~next;
        if (next == 0 || next == _mergedPoints.Count) return _mergedPoints[Math.Max(next - 1, 0)];
        float share = Numbers.InverseLerp(_mergedCumulativeDistances[next - 1], _mergedCumulativeDistances[next], distance);
        return Vector3.Lerp(_mergedPoints[next - 1], _mergedPoints[next], share);
    }

    /// <summary>Whether the next part of the way leads past a place on the ground, closer than a gap.</summary>
    public bool LeadsPast(Vector3 place, float gap, float noseDistance, float maxDistance)
    {
        for (float ahead = noseDistance; ahead <= maxDistance; ahead += LookStepDistance)
            if ((GetPointAtDistance(progress + ahead) - place).Flat().LengthSquared() < gap * gap) return true;
        return false;
    }

    public void Tick()
    {
        if (!HasDestination || MathF.Abs(speed) < StandstillSpeed)
        {
            _appliedSpeed = 0;
            return;
        }
        float share = Math.Clamp(SpeedEasing * DeltaTime, 0, 1);
        for (int i = 0; i < EasingsPerStep; i++) _appliedSpeed += (speed - _appliedSpeed) * share;
        progress += DeltaTime * _appliedSpeed;
        if (progress >= RouteLength)
        {
            HasDestination = false;
            OnDestinationReached.Raise();
            return;
        }
        OnDestinationTick.Raise(progress / RouteLength);
        Position = GetPointAtDistance(progress);
        MovementDirection = GetDirectionAt(progress);
    }

    public void OnDespawn()
    {
        OnDestinationReached = null;
        OnDestinationTick = null;
        HasDestination = false;
        currentPoint = null!;
        ClearRoute();
    }

    Vector3 GetDirectionAt(float distance) => (GetPointAtDistance(distance + DirectionSampleDistance) - GetPointAtDistance(distance)).Normalised();

    /// <summary>
    /// Puts the route together, going always to the neighbour that is nearest to the target. A car that finds no way counts as arrived.
    /// </summary>
    void MergeRoads(Point target)
    {
        ClearRoute();
        float distanceLeft = MaxTargetDistance;
        var point = currentPoint;
        while (point != target)
        {
            var road = FindRoadTowards(target, point, distanceLeft);
            if (road == null)
            {
                Log.Error($"No road leads from {currentPoint} to {target}");
                ClearRoute();
                return;
            }
            point = road.GetNeighbor(point);
            distanceLeft = target.Distances[point];
            Append(road, road.IsDesiredDirection(point));
        }
    }

    /// <summary>The road from a point whose other end is nearest to the target; null if none is nearer than a limit.</summary>
    static Road? FindRoadTowards(Point target, Point start, float maxDistance)
    {
        Road? nearest = null;
        foreach (var road in start.connectedRoads)
        {
            float distance = target.Distances[road.GetNeighbor(start)];
            if (distance >= maxDistance) continue;
            nearest = road;
            maxDistance = distance;
        }
        return nearest;
    }

    void ClearRoute()
    {
        _mergedCumulativeDistances.Clear();
        _mergedPoints.Clear();
    }

    void Append(Road road, bool isForward)
    {
        float offset = RouteLength;
        var (samples, distances) = (road.PointsOnCurve, road.CumulativeDistances);
        for (int i = 0; i < samples.Count; i++)
        {
            int sample = isForward ? i : samples.Count - 1 - i;
            _mergedCumulativeDistances.Add(offset + (isForward ? distances[sample] : road.Lenght - distances[sample]));
            _mergedPoints.Add(samples[sample]);
        }
    }
}
