using Quenvar.Art;
using Quenvar.Art.Carpet;
using Quenvar.Engine;
using static Quenvar.Places.CarpetPlan;

namespace Quenvar.Places;

/// <summary>Floors and walls of the carpet shop's rooms, as wide as the house.</summary>
static class Shell
{
    /// <summary>Its own middle is that of its object, so that it can grow.</summary>
    public static SceneObject Floor(SceneObject place, float front, int rows, Func<float, uint> colour)
    {
        float half = rows * Grounds.Tile / 2;
        var floor = place.Marker("Floor", new(0, 0, front + half));
        Grounds.Tiles(floor, Left, -half, Columns, rows, (x, _) => colour(x));
        floor.AddRoom(default, Right - Left, half * 2);
        return floor;
    }

    /// <param name="gaps">Counted from the back, on the left and, if told, also on the right.</param>
    public static SceneObject[] Sides(SceneObject place, float front, float back, bool isThrough = false, params Gap[] gaps) =>
    [
        Hundredths.Wall(place, new(Left, back), new(Left, front), CarpetHall.WallColour, Walls.Low, gaps),
        Hundredths.Wall(place, new(Right, back), new(Right, front), CarpetHall.WallColour, Walls.Low, isThrough ? gaps : []),
    ];

    /// <summary>The wall towards the room before, open in the middle.</summary>
    public static SceneObject Front(SceneObject place, float z) =>
        Hundredths.Wall(place, new(Left, z), new(Right, z), CarpetHall.WallColour, Walls.Low, new Gap(Right, Way * 2));
}
