using Quenvar.Art.Carpet;
using static Quenvar.SceneBuilders.CarpetPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds floors and walls of the carpet shop's rooms, as wide as the house.</summary>
static class CarpetRoomShellBuilder
{
    /// <summary>Distance that people keep from the back wall, which makes way when the next room opens.</summary>
    public const float BackWallDistance = 0.5f;

    /// <summary>Length of a path from a door to where people come from and go.</summary>
    public const float PathLength = PathTileCount * FloorModels.TileSize;

    const uint PathColour = 0xE6E1F4;
    const int PathTileCount = 8;

    /// <summary>Lays a room's floor. The middle of the floor is that of its object, so that it can grow.</summary>
    /// <param name="host">The room that gets the floor.</param>
    /// <param name="front">z at which the floor begins.</param>
    /// <param name="rows">Number of rows of tiles.</param>
    /// <param name="colour">Colour of the tiles at an x. They are deeper along the rim of what has a colour of its own.</param>
    public static SceneObject LayFloor(SceneObject host, float front, int rows, Func<float, uint> colour)
    {
        float half = rows * FloorModels.TileSize / 2;
        var floor = host.AddEmpty("Floor", new(0, 0, front + half));
        FloorModels.LayTiles(floor, Left, -half, ColumnCount, rows, (x, z) =>
        {
            bool isRim = half - MathF.Abs(z) < FloorModels.TileSize || Right - MathF.Abs(x) < FloorModels.TileSize
                || colour(x) != colour(x - MathF.Sign(x) * FloorModels.TileSize);
            return isRim && MathF.Abs(x) > HalfPassageWidth ? Palette.Mix(colour(x), Palette.Ink, 0.12f) : colour(x);
        });
        floor.AddRoomFloor(new(0, 0, -BackWallDistance), Right - Left, half * 2);
        return floor;
    }

    /// <param name="host">The room that gets the walls.</param>
    /// <param name="front">z at which the walls begin.</param>
    /// <param name="back">z at which the walls end.</param>
    /// <param name="isOpenOnBothSides">Whether both walls have the gaps, not just the left one.</param>
    /// <param name="gaps">Gaps in the walls, counted from the back.</param>
    public static SceneObject[] AddSideWalls(SceneObject host, float front, float back, bool isOpenOnBothSides = false, params WallGap[] gaps) =>
    [
        BuildWall(host, new(Left, back), new(Left, front), gaps),
        BuildWall(host, new(Right, back), new(Right, front), isOpenOnBothSides ? gaps : []),
    ];

    /// <summary>Adds the wall towards the room before, which is open in the middle.</summary>
    public static SceneObject AddFrontWall(SceneObject host, float z) =>
        BuildWall(host, new(Left, z), new(Right, z), new WallGap(Right, HalfPassageWidth * 2));

    /// <summary>Lays a path to a door in the left wall, for a side of -1, or in the right one.</summary>
    public static void LayPath(SceneObject host, int side, float doorZ) =>
        FloorModels.LayTiles(host, side < 0 ? Left - PathLength : Right, doorZ - FloorModels.TileSize, PathTileCount, 2, static (_, _) => PathColour);

    /// <summary>Adds a wall. Nobody can be where it rises, not even before: there is no floor yet.</summary>
    static SceneObject BuildWall(SceneObject host, Vector2 from, Vector2 to, params WallGap[] gaps)
    {
        host.AddGroundBlockers(from, to, gaps);
        return SinkingWallBuilder.PutWall(host, from, to, CarpetHallBuilder.WallColour, WallModels.LowHeight, gaps);
    }
}
