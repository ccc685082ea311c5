namespace Quenvar.Engine;

/// <summary>Questions about the walkable ground of the scene that was loaded last. Cheap enough for a hundred a frame.</summary>
public static class Navigation
{
    /// <summary>How far from the ground a point may lie and still belong to it.</summary>
    internal const float ToleranceDistance = 1;

    internal static void Install() => FrameLoop.AddWork(FramePhase.Navigation, GroundAgents.Run);

    /// <summary>The nearest walkable point within a distance, if there is one.</summary>
    public static Vector3? FindGround(Vector3 point, float distance) => GroundMap.FindWalkable(null)?.FindGround(point, distance);

    /// <summary>Whether one can walk from one point to another; each may lie up to 1 beside the ground.</summary>
    public static bool PathExists(Vector3 from, Vector3 to) =>
        GroundMap.FindWalkable(null, atOnce: true) is { } map && map.PathExists(from, to, ToleranceDistance);
}
