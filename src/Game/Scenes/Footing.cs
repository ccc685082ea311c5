using System.Numerics;
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>Where people can walk, and what stands in their way.</summary>
static class Footing
{
    public static void AddFloor(this SceneObject parent, Vector3 middle, float width, float depth) =>
        parent.Marker("Ground", middle).Add<NavFloor>(floor => floor.Size = new(width, depth));

    public static void AddBarrier(this SceneObject parent, Vector3 middle, float width, float depth) =>
        parent.Marker("Barrier", middle).Blocking(width, depth);

    public static SceneObject Blocking(this SceneObject thing, float width, float depth)
    {
        thing.Add<NavBlocker>(blocker => blocker.Size = new(width, depth));
        return thing;
    }
}
