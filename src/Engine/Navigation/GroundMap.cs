namespace Quenvar.Engine;

/// <summary>
/// The ground of one scene: floors minus blockers, which figures keep a radius away from. Path queries use the grid
/// made of it, steered steps the exact edges. Both follow the areas as soon as anybody asks.
/// </summary>
sealed class GroundMap(LoadedScene scene)
{
    const float AgentRadius = 0.3f;

    static readonly List<GroundMap> Maps = [];

    readonly List<WalkableFloor> _floors = [];
    readonly List<GroundBlocker> _blockers = [];
    readonly GroundGrid _grid = new();
    int _checkedFrame = -1;
    bool _floorsChanged, _blockersChanged;

    static GroundMap() => Statics.OnReset(Maps.Clear);

    /// <summary>Changes whenever ways may have opened or closed.</summary>
    public int Version { get; private set; }

    LoadedScene Scene { get; } = scene;

    /// <summary>The map to which areas of a scene belong.</summary>
    public static GroundMap GetOrAdd(LoadedScene scene)
    {
        foreach (GroundMap map in Maps)
        {
            if (map.Scene == scene) return map;
        }
        Maps.Add(new(scene));
        return Maps[^1];
    }

    /// <summary>
    /// The map to walk on: that of the scene, or for a scene without floors the one loaded last. Areas that have moved are
    /// noticed once a frame, or at once for whoever asks for it.
    /// </summary>
    public static GroundMap? FindWalkable(LoadedScene? scene, bool atOnce = false)
    {
        GroundMap? newest = null;
        foreach (GroundMap map in Maps)
        {
            if (map._floors.Count == 0) continue;
            newest = map;
            if (map.Scene == scene) break;
        }
        newest?.Refresh(atOnce);
        return newest;
    }

    public void Add(GroundArea area)
    {
        if (area is WalkableFloor floor) _floors.Add(floor);
        else _blockers.Add((GroundBlocker)area);
        MarkChanged(area);
    }

    public void Remove(GroundArea area)
    {
        if (area is WalkableFloor floor) _floors.Remove(floor);
        else _blockers.Remove((GroundBlocker)area);
        MarkChanged(area);
        if (_floors.Count + _blockers.Count == 0) Maps.Remove(this);
    }

    /// <summary>The nearest walkable point, at the height of its floor.</summary>
    public Vector3? FindGround(Vector3 point, float distance)
    {
        Vector2 ground = new(point.X, point.Z);
        int cell = _grid.FindNearest(ground, distance);
        if (cell < 0) return null;
        if (cell != _grid.CellAt(ground)) ground = _grid.MiddleOf(cell);
        return new(ground.X, HeightAt(ground), ground.Y);
    }

    public bool PathExists(Vector3 from, Vector3 to, float tolerance)
    {
        int start = _grid.FindNearest(new(from.X, from.Z), tolerance), end = _grid.FindNearest(new(to.X, to.Z), tolerance);
        return start >= 0 && end >= 0 && _grid.RegionOf(start) == _grid.RegionOf(end);
    }

    /// <summary>The corners of the way to a target, or to the reachable cell nearest to it. False if the start is too far from any floor.</summary>
    public bool TryFindPath(Vector3 from, Vector3 to, float tolerance, List<Vector2> corners, out bool isComplete)
    {
        Vector2 start = new(from.X, from.Z), end = new(to.X, to.Z);
        isComplete = false;
        int startCell = _grid.FindNearest(start, tolerance);
        if (startCell < 0) return false;
        int endCell = _grid.FindNearest(end, float.PositiveInfinity, _grid.RegionOf(startCell));
        isComplete = endCell == _grid.CellAt(end);
        if (!isComplete) end = _grid.MiddleOf(endCell);
        bool isOutside = startCell != _grid.CellAt(start);
        PathSearch.Find(_grid, isOutside ? _grid.MiddleOf(startCell) : start, end, corners);
        if (isOutside) corners.Insert(0, _grid.MiddleOf(startCell));
        return true;
    }

    public bool IsClear(Vector2 from, Vector2 to) => _grid.IsClear(from, to);

    /// <summary>Where a steered step ends, of which ten units count at most. It slides along edges, and whoever was built over is let out.</summary>
    public Vector2 Slide(Vector2 from, Vector2 step, bool staysInSight)
    {
        const float maxPartLength = 0.25f, maxStepLength = 10;
        if (step.Length() > maxStepLength) step = step.Normalised() * maxStepLength;
        int parts = Math.Max(1, (int)MathF.Ceiling(step.Length() / maxPartLength));
        if (!IsFree(from, staysInSight)) return LetOut(from, 2 * step.Length(), staysInSight);
        Vector2 at = from;
        for (int i = 0; i < parts; i++)
        {
            Vector2 next = StepAway(at + step / parts, staysInSight);
            if (!IsFree(next, staysInSight)) break;
            at = next;
        }
        return at;
    }

    /// <summary>A place nearby at which a figure can stand.</summary>
    public Vector2 FindStandingPlace(Vector2 point, bool staysInSight)
    {
        Vector2 place = StepAway(point, staysInSight);
        return IsFree(place, staysInSight) ? place : SearchFreePlace(point, staysInSight);
    }

    public float HeightAt(Vector2 point)
    {
        foreach (WalkableFloor floor in _floors)
        {
            if (floor.Ground.Contains(point)) return floor.Ground.Height;
        }
        return _floors[0].Ground.Height;
    }

    /// <summary>Takes over areas that have come, gone or moved; unless it is to happen at once, those that have moved only once a frame.</summary>
    public void Refresh(bool atOnce)
    {
        if (!atOnce && !_floorsChanged && !_blockersChanged && _checkedFrame == Clock.Frame) return;
        _checkedFrame = Clock.Frame;
        foreach (WalkableFloor floor in _floors) _floorsChanged |= floor.Refresh();
        foreach (GroundBlocker blocker in _blockers) _blockersChanged |= blocker.Refresh();
        if (!_floorsChanged && !_blockersChanged) return;
        Version++;
        if (_floorsChanged) _grid.LayFloors(_floors);
        _grid.CloseBlocked(_blockers, AgentRadius);
        _floorsChanged = false;
        _blockersChanged = false;
    }

    void MarkChanged(GroundArea changed)
    {
        if (changed is WalkableFloor) _floorsChanged = true;
        else _blockersChanged = true;
    }

    Vector2 LetOut(Vector2 from, float distance, bool staysInSight)
    {
        Vector2 outside = FindStandingPlace(from, staysInSight);
        float way = Vector2.Distance(from, outside);
        return way <= distance ? outside : Vector2.Lerp(from, outside, distance / way);
    }

    /// <summary>Steps away from edges until there is room for a figure, unless there is none between them.</summary>
    Vector2 StepAway(Vector2 point, bool staysInSight)
    {
        for (int round = 0; round < 4; round++)
        {
            Vector2 before = point;
            point = FindFloorPoint(point, staysInSight);
            foreach (GroundBlocker blocker in _blockers)
            {
                if (blocker.Ground.HasArea && blocker.Ground.IsWithin(point, AgentRadius)) point = blocker.Ground.KeepAway(point, AgentRadius);
            }
            if (point == before) break;
        }
        return point;
    }

    /// <summary>Looks in ever wider circles for a place to stand, for whoever is pushed to and fro between a wall and what is before it.</summary>
    Vector2 SearchFreePlace(Vector2 point, bool staysInSight)
    {
        const float maxRadius = 5, radiusStep = 0.1f, angleStep = MathF.PI / 8;
        for (float radius = radiusStep; radius < maxRadius; radius += radiusStep)
            for (float angle = 0; angle < MathF.Tau; angle += angleStep)
            {
                Vector2 place = point + radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
                if (IsFree(place, staysInSight)) return place;
            }
        return point;
    }

    /// <summary>Whether a figure can stand there, with a little room for rounding at the edges.</summary>
    bool IsFree(Vector2 point, bool staysInSight)
    {
        const float tolerance = 0.01f;
        foreach (GroundBlocker blocker in _blockers)
        {
            if (blocker.Ground.HasArea && blocker.Ground.IsWithin(point, AgentRadius - tolerance)) return false;
        }
        return Vector2.Distance(FindFloorPoint(point, staysInSight), point) <= tolerance;
    }

    Vector2 FindFloorPoint(Vector2 point, bool staysInSight)
    {
        Vector2 nearest = point;
        float best = float.PositiveInfinity;
        foreach (WalkableFloor floor in _floors)
        {
            if (staysInSight && floor.LeadsAway) continue;
            if (floor.Ground.Contains(point)) return point;
            Vector2 edge = floor.Ground.FindNearest(point);
            float distance = Vector2.DistanceSquared(edge, point);
            if (distance < best) (best, nearest) = (distance, edge);
        }
        return nearest;
    }
}
