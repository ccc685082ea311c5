using System.Numerics;
using _Game.Scripts;
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>Where people can walk, and what stands in their way.</summary>
static class Footing
{
    public static SceneObject AddFloor(this SceneObject parent, Vector3 middle, float width, float depth)
    {
        var ground = parent.Marker("Ground", middle);
        ground.Add<NavFloor>(floor => floor.Size = new(width, depth));
        return ground;
    }

    /// <summary>A floor from wall to wall, to build on and to be seen.</summary>
    public static void AddRoom(this SceneObject parent, Vector3 middle, float width, float depth) =>
        parent.AddFloor(middle, width, depth).Add<RoomGround>(room => room.Size = new(width, depth));

    public static void AddBarrier(this SceneObject parent, Vector3 middle, float width, float depth) =>
        parent.Marker("Barrier", middle).Blocking(width, depth);

    public static SceneObject Blocking(this SceneObject thing, float width, float depth)
    {
        thing.Add<NavBlocker>(blocker => blocker.Size = new(width, depth));
        return thing;
    }
}
