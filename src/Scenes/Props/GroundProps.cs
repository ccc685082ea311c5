namespace Quenvar.SceneBuilders;

/// <summary>Adds ground on which people can walk, and what stands in their way.</summary>
static class GroundProps
{
    public static SceneObject AddFloor(this SceneObject parent, Vector3 middle, float width, float depth)
    {
        var ground = parent.AddEmpty("Ground", middle);
        ground.Add<WalkableFloor>(floor => floor.Size = new(width, depth));
        return ground;
    }

    /// <summary>Adds the floor between two rooms. Signs keep away from it and its sides, as whoever comes in stops to look around.</summary>
    public static void AddDoorway(this SceneObject parent, Vector3 middle, float width, float depth)
    {
        const float minSize = 2.4f;
        var doorway = parent.AddFloor(middle, width, depth);
        ZoneProps.AddTrigger(doorway, MathF.Max(width, minSize), MathF.Max(depth, minSize));
        doorway.Add<Doorway>();
    }

    /// <summary>Adds a way on which people come from afar and go home. The player, who would get lost there, stays where it begins.</summary>
    public static void AddWayOut(this SceneObject parent, Vector3 middle, float width, float depth) =>
        parent.AddFloor(middle, width, depth).Find<WalkableFloor>()!.LeadsAway = true;

    /// <summary>Adds a floor from wall to wall, to build on and to be seen.</summary>
    public static void AddRoomFloor(this SceneObject parent, Vector3 middle, float width, float depth) =>
        parent.AddFloor(middle, width, depth).Add<RoomGround>(room => room.Size = new(width, depth));

    public static void AddGroundBlocker(this SceneObject parent, Vector3 middle, float width, float depth) =>
        parent.AddEmpty("Barrier", middle).BlockGround(width, depth);

    public static SceneObject BlockGround(this SceneObject obstacle, float width, float depth)
    {
        obstacle.Add<GroundBlocker>(blocker => blocker.Size = new(width, depth));
        return obstacle;
    }

    /// <summary>Whether a place lies where people can't walk because of this, or so near to it.</summary>
    public static bool Reaches(this GroundBlocker blocker, Vector3 place, float distance = 0)
    {
        var offset = Vector3.Abs(blocker.Object.ToLocal(place) - blocker.Centre);
        return offset.X < blocker.Size.X / 2 + distance && offset.Z < blocker.Size.Y / 2 + distance;
    }

    /// <summary>Adds a wall along x or z that can only be passed through its gaps.</summary>
    public static void AddWall(
        this SceneObject parent, Vector2 from, Vector2 to, PaintCoat colour, float height = WallModels.LowHeight, params WallGap[] gaps)
    {
        WallModels.PutWall(parent, from, to, colour, height, gaps);
        parent.AddGroundBlockers(from, to, gaps);
    }

    /// <summary>Adds what keeps people out of a wall.</summary>
    public static void AddGroundBlockers(this SceneObject parent, Vector2 from, Vector2 to, params WallGap[] gaps)
    {
        float length = Vector2.Distance(from, to), start = 0;
        var offset = (to - from) / length;
        foreach (var gap in gaps.OrderBy(gap => gap.Middle).Append(new(length, 0)))
        {
            float end = gap.Middle - gap.Width / 2;
            var middle = from + offset * (start + end) / 2;
            var size = Vector2.Abs(offset) * (end - start);
            parent.AddGroundBlocker(new(middle.X, 0, middle.Y), MathF.Max(size.X, WallModels.Thickness), MathF.Max(size.Y, WallModels.Thickness));
            start = gap.Middle + gap.Width / 2;
        }
    }

    /// <summary>Adds boxes of flowers along x, as many as fit between two points.</summary>
    public static List<SceneObject> AddFlowers(this SceneObject parent, float from, float to, float z)
    {
        var boxes = new List<SceneObject>();
        const float boxWidth = 2.36f;
        int count = (int)((to - from) / boxWidth + 0.1f);
        float boxDistance = (to - from) / count;
        for (int i = 0; i < count; i++) boxes.Add(parent.Put(PlantModels.Planter, from + (i + 0.5f) * boxDistance, 0, z + 0.1f, name: "Flowers"));
        parent.AddGroundBlocker(new((from + to) / 2, 0, z), to - from, 0.6f);
        return boxes;
    }
}
