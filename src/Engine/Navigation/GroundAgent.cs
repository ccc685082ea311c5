namespace Quenvar.Engine;

/// <summary>
/// Walks its object over the ground. It moves before every frame's hooks, owned by whoever calls GoTo. It has arrived when
/// the distance left is at most the stop distance and it has no path or stands still. Agents walk through each other.
/// </summary>
public sealed class GroundAgent : Component
{
    public const float UsualClearanceWidth = 0.7f, MaxClearanceWidth = 1.1f;

    /// <summary>Speed that an agent keeps at least, so that even the last bit of braking gets somewhere.</summary>
    const float MinSpeed = 0.15f;

    readonly List<Vector2> _corners = [];
    int _nextCorner, _mapVersion;
    bool _reachesTarget;
    Vector3 _target;

    public float Speed { get; set; } = 3.5f;
    public float Acceleration { get; set; } = 8;

    /// <summary>Degrees that the agent turns in a second.</summary>
    public float TurnDegreesPerSecond { get; set; } = 720;

    public float StopDistance { get; set; }

    /// <summary>Whether the agent slows down before the end of its path.</summary>
    public bool Brakes { get; set; } = true;

    /// <summary>Kept, but without effect: agents do not avoid each other.</summary>
    public int Priority { get; set; } = 50;

    /// <summary>Width of the free ground that the agent's figure asks for, at most <see cref="MaxClearanceWidth"/>.</summary>
    public float ClearanceWidth { get; set; } = UsualClearanceWidth;

    /// <summary>Whether the agent's figure is drawn where it is: others who stand in it make all the room.</summary>
    public bool PushesOthers { get; set; }

    /// <summary>Whether the agent keeps off floors that lead out of sight when it is steered by hand or put somewhere.</summary>
    public bool StaysInSight { get; set; }

    public Vector3 Velocity { get; set; }

    public bool HasPath => _nextCorner < _corners.Count;

    /// <summary>Whether there is ground to walk on where the agent stands.</summary>
    public bool IsOnGround => GroundMap.FindWalkable(Object.Scene)?.FindGround(Object.Position, Navigation.ToleranceDistance) is not null;

    /// <summary>Distance that is left along the path; 0 without one.</summary>
    public float DistanceLeft
    {
        get
        {
            float left = 0;
            Vector2 at = GroundPosition;
            for (int i = _nextCorner; i < _corners.Count; i++)
            {
                left += Vector2.Distance(at, _corners[i]);
                at = _corners[i];
            }
            return left;
        }
    }

    /// <summary>Whether the agent stands where it was sent, or near enough.</summary>
    public bool HasArrived => Enabled && DistanceLeft <= StopDistance && (!HasPath || Velocity == Vector3.Zero);

    /// <summary>
    /// How far the figure is to be drawn beside its place, so that figures in one spot can be told apart. One that pushes others keeps what it is
    /// given.
    /// </summary>
    public Vector3 DrawnOffset { get; set; }

    /// <summary>How far to the right of its way the figure is drawn while others walk close by; the left counts as less than 0.</summary>
    internal float SideDistance { get; set; }

    Vector2 GroundPosition => new(Object.Position.X, Object.Position.Z);

    /// <summary>
    /// Starts walking, and knows the whole way at once. A target out of reach leads to the nearest point that can be reached.
    /// Does nothing and returns false while switched off or away from the ground.
    /// </summary>
    public bool GoTo(Vector3 target)
    {
        if (!IsActiveAndEnabled || GroundMap.FindWalkable(Object.Scene, atOnce: true) is not { } map) return false;
        if (HasPath && target == _target && map.Version == _mapVersion) return true;
        if (!map.TryFindPath(Object.Position, target, Navigation.ToleranceDistance, _corners, out _reachesTarget)) return false;
        _nextCorner = 0;
        _target = target;
        _mapVersion = map.Version;
        return true;
    }

    /// <summary>Forgets the way and stands still.</summary>
    public void DropPath()
    {
        _corners.Clear();
        _nextCorner = 0;
        Velocity = Vector3.Zero;
    }

    /// <summary>Puts the object somewhere at once, on the ground if that is near.</summary>
    public void PlaceAt(Vector3 point)
    {
        DropPath();
        if (GroundMap.FindWalkable(Object.Scene) is { } map && map.FindGround(point, Navigation.ToleranceDistance) is not null)
        {
            Vector2 ground = map.FindStandingPlace(new(point.X, point.Z), StaysInSight);
            point = new(ground.X, map.HeightAt(ground), ground.Y);
        }
        Object.Position = point;
    }

    /// <summary>Where a straight way to a place ends, as it slides along walls.</summary>
    public Vector3 FindEndOfWay(Vector3 place)
    {
        var goal = new Vector2(place.X, place.Z);
        if (GroundMap.FindWalkable(Object.Scene) is not { } map || map.IsClear(GroundPosition, goal)) return place;
        var end = map.Slide(GroundPosition, goal - GroundPosition, StaysInSight);
        return new(end.X, place.Y, end.Y);
    }

    /// <summary>Steers by hand: moves at once and slides along walls.</summary>
    public void Move(Vector3 delta)
    {
        if (!IsActiveAndEnabled || GroundMap.FindWalkable(Object.Scene) is not { } map) return;
        MoveTo(map.Slide(GroundPosition, new(delta.X, delta.Z), StaysInSight));
    }

    protected override void OnEnable() => GroundAgents.Add(this);

    protected override void OnDisable()
    {
        GroundAgents.Remove(this);
        DropPath();
        DrawnOffset = Vector3.Zero;
    }

    internal void Walk(float delta)
    {
        if (!HasPath || delta <= 0) return;
        if (!FollowChanges()) return;
        float left = DistanceLeft - StopDistance;
        if (left <= 0)
        {
            DropPath();
            return;
        }
        float speed = MathF.Min(Speed, Velocity.Length() + Acceleration * delta);
        float maxBrakingSpeed = MathF.Sqrt(2 * Acceleration * left); // any faster, it couldn't stop in time
        if (Brakes) speed = MathF.Min(speed, MathF.Max(MinSpeed, maxBrakingSpeed));
        Vector2 before = GroundPosition;
        Vector2 at = Advance(before, MathF.Min(speed * delta, left));
        MoveTo(at);
        Vector3 offset = new Vector3(at.X - before.X, 0, at.Y - before.Y).Normalised();
        Velocity = offset * speed;
        Object.Rotation = Rotations.RotateTowards(Object.Rotation, Rotations.LookRotation(offset, Object.Rotation), TurnDegreesPerSecond * delta);
        if (speed * delta >= left) DropPath();
    }

    /// <summary>Searches the way again if it was cut, or if a target out of reach may have come into it. False if no way is left.</summary>
    bool FollowChanges()
    {
        if (GroundMap.FindWalkable(Object.Scene) is not { } map)
        {
            DropPath();
            return false;
        }
        if (map.Version == _mapVersion) return true;
        if (_reachesTarget && IsWayClear(map)) _mapVersion = map.Version;
        else if (!GoTo(_target)) DropPath();
        return HasPath;
    }

    bool IsWayClear(GroundMap map)
    {
        Vector2 at = GroundPosition;
        for (int i = _nextCorner; i < _corners.Count; i++)
        {
            if (!map.IsClear(at, _corners[i])) return false;
            at = _corners[i];
        }
        return true;
    }

    Vector2 Advance(Vector2 at, float distance)
    {
        while (HasPath)
        {
            Vector2 corner = _corners[_nextCorner];
            float length = Vector2.Distance(at, corner);
            if (distance < length) return at + (corner - at) * (distance / length);
            distance -= length;
            at = corner;
            _nextCorner++;
        }
        return at;
    }

    void MoveTo(Vector2 ground) => Object.Position = new(ground.X, Object.Position.Y, ground.Y);
}
