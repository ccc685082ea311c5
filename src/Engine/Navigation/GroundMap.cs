namespace Quenvar.Engine;

/// <summary>
/// The ground of one scene: floors minus blockers, which figures keep a radius away from. Path queries use the grid
/// made of it, steered steps the exact edges. Both follow the areas as soon as anybody asks.
/// </summary>
sealed class GroundMap(SceneRoot scene)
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

    /// <summary>The map to which areas of a scene belong.</summary>
    public static GroundMap In(SceneRoot scene)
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
    public static GroundMap? For(SceneRoot? scene, bool atOnce = false)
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

    SceneRoot Scene { get; } = scene;

    public void Add(GroundArea area)
    {
        if (area is WalkableFloor floor) _floors.Add(floor);
        else _blockers.Add((GroundBlocker)area);
        Note(area);
    }

    public void Remove(GroundArea area)
    {
        if (area is WalkableFloor floor) _floors.Remove(floor);
        else _blockers.Remove((GroundBlocker)area);
        Note(area);
        if (_floors.Count + _blockers.Count == 0) Maps.Remove(this);
    }

    /// <summary>The nearest walkable point, at the height of its floor.</summary>
    public Vector3? Sample(Vector3 point, float distance)
    {
        Vector2 ground = new(point.X, point.Z);
        int cell = _grid.Nearest(ground, distance);
        if (cell < 0) return null;
        if (cell != _grid.At(ground)) ground = _grid.Middle(cell);
        return new(ground.X, HeightAt(ground), ground.Y);
    }

    public bool PathExists(Vector3 from, Vector3 to, float tolerance)
    {
        int start = _grid.Nearest(new(from.X, from.Z), tolerance), end = _grid.Nearest(new(to.X, to.Z), tolerance);
        return start >= 0 && end >= 0 && _grid.Region(start) == _grid.Region(end);
    }

    /// <summary>
    /// The corners of the way to a target, or to the reachable cell nearest to it. False if the start is too far from any floor.
    /// </summary>
    public bool FindPath(Vector3 from, Vector3 to, float tolerance, List<Vector2> corners, out bool complete)
    {
        Vector2 start = new(from.X, from.Z), end = new(to.X, to.Z);
        complete = false;
        int startCell = _grid.Nearest(start, tolerance);
        if (startCell < 0) return false;
        int endCell = _grid.Nearest(end, float.PositiveInfinity, _grid.Region(startCell));
        complete = endCell == _grid.At(end);
        if (!complete) end = _grid.Middle(endCell);
        bool outside = startCell != _grid.At(start);
        PathSearch.Find(_grid, outside ? _grid.Middle(startCell) : start, end, corners);
        if (outside) corners.Insert(0, _grid.Middle(startCell));
        return true;
    }

    public bool IsClear(Vector2 from, Vector2 to) => _grid.IsClear(from, to);

    /// <summary>Where a steered step ends. It slides along edges, and whoever was built over is let out.</summary>
    public Vector2 Slide(Vector2 from, Vector2 step, bool inSight)
    {
        const float longest = 0.25f;
        int parts = Math.Max(1, (int)MathF.Ceiling(step.Length() / longest));
        if (!IsFree(from, inSight)) return LetOut(from, 2 * step.Length(), inSight);
        Vector2 at = from;
        for (int i = 0; i < parts; i++)
        {
            Vector2 next = Correct(at + step / parts, inSight);
            if (!IsFree(next, inSight)) break;
            at = next;
        }
        return at;
    }

    Vector2 LetOut(Vector2 from, float distance, bool inSight)
    {
        Vector2 outside = Correct(from, inSight);
        float way = Vector2.Distance(from, outside);
        return way <= distance ? outside : Vector2.Lerp(from, outside, distance / way);
    }

    /// <summary>The nearest place at which a figure can stand, found by stepping away from edges.</summary>
    public Vector2 Correct(Vector2 point, bool inSight)
    {
        for (int round = 0; round < 4; round++)
        {
            Vector2 before = point;
            point = OntoFloor(point, inSight);
            foreach (GroundBlocker blocker in _blockers)
            {
                if (blocker.Ground.IsThere && blocker.Ground.IsWithin(point, AgentRadius)) point = blocker.Ground.KeepAway(point, AgentRadius);
            }
            if (point == before) break;
        }
        return point;
    }

    public float HeightAt(Vector2 point)
    {
        foreach (WalkableFloor floor in _floors)
        {
            if (floor.Ground.Contains(point)) return floor.Ground.Height;
        }
        return _floors[0].Ground.Height;
    }

    /// <summary>Whether a figure can stand there, with a little room for rounding at the edges.</summary>
    bool IsFree(Vector2 point, bool inSight)
    {
        const float tolerance = 0.01f;
        foreach (GroundBlocker blocker in _blockers)
        {
            if (blocker.Ground.IsThere && blocker.Ground.IsWithin(point, AgentRadius - tolerance)) return false;
        }
        return Vector2.Distance(OntoFloor(point, inSight), point) <= tolerance;
    }

    Vector2 OntoFloor(Vector2 point, bool inSight)
    {
        Vector2 nearest = point;
        float best = float.PositiveInfinity;
        foreach (WalkableFloor floor in _floors)
        {
            if (inSight && floor.LeadsAway) continue;
            if (floor.Ground.Contains(point)) return point;
            Vector2 edge = floor.Ground.Nearest(point);
            float distance = Vector2.DistanceSquared(edge, point);
            if (distance < best) (best, nearest) = (distance, edge);
        }
        return nearest;
    }

    void Note(GroundArea changed)
    {
        if (changed is WalkableFloor) _floorsChanged = true;
        else _blockersChanged = true;
    }

    public void Refresh(bool atOnce)
    {
        if (!atOnce && !_floorsChanged && !_blockersChanged && _checkedFrame == Clock.Frame) return;
        _checkedFrame = Clock.Frame;
        foreach (WalkableFloor floor in _floors) _floorsChanged |= floor.Refresh();
        foreach (GroundBlocker blocker in _blockers) _blockersChanged |= blocker.Refresh();
        if (!_floorsChanged && !_blockersChanged) return;
        Version++;
        if (_floorsChanged) LayFloors();
        _grid.Unblock();
        foreach (GroundBlocker blocker in _blockers)
        {
            if (blocker.Ground.IsThere) _grid.Close(blocker.Ground, AgentRadius);
        }
        _floorsChanged = _blockersChanged = false;
    }

    void LayFloors()
    {
        Vector2 min = new(float.PositiveInfinity), max = -min;
        foreach (WalkableFloor floor in _floors)
        {
            min = Vector2.Min(min, floor.Ground.Center - floor.Ground.Reach);
            max = Vector2.Max(max, floor.Ground.Center + floor.Ground.Reach);
        }
        _grid.Clear(min, max);
        foreach (WalkableFloor floor in _floors) _grid.Open(floor.Ground);
    }
}
