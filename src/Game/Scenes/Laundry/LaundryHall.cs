/*
 * Builds the fixed surroundings of the laundry below one "Hall" object: ground, walls, garden,
 * signs and furniture. What is seen and what stops or carries people are often set apart: tiles
 * and flowers are for the eye, while AddFloor, AddBarrier and Blocking get sizes of their own.
 * Whoever moves a wall, a door or a piece of furniture must therefore keep both in step. Most
 * positions derive from the edges in LaundryPlan, but garden and furniture have fixed coordinates
 * that don't follow them.
 */
using Quenvar.Art;
using Quenvar.Art.Laundry;
using Quenvar.Engine;
using static Quenvar.Places.LaundryPlan;

namespace Quenvar.Places;

/// <summary>The house and what lies around it: floor, walls, street, greenery, and the small things that nobody buys.</summary>
static class LaundryHall
{
    public const uint WallColour = 0x63C3CF;

    const uint Floor = 0xFBE9D2, DirtyFloor = 0xFFC9B3, CleanFloor = 0xB4E8EF, PathColour = 0xE6E1F4;
    const int PathTiles = 8;
    const float Middle = (Left + Right) / 2;

    public static void Build() => Scenes.Create("Hall", build: hall =>
    {
        AddGround(hall);
        AddWalls(hall);
        AddGarden(hall);
        AddSigns(hall);
        AddThings(hall);
    });

    /// <summary>The colour of the floor tells the way of the clothes.</summary>
    static uint FloorColour(float x, float z) => x < DirtyUpTo ? DirtyFloor : x > CleanFrom ? CleanFloor : Floor;

    static void AddGround(SceneObject hall)
    {
        Grounds.Lawn(hall, Middle, 4, 60, 58, (Left, Front - 3.6f, Right, Back));
        // The tiles run on through LaterRows from the start, while the floor added below ends at
        // Wall.
        Grounds.Tiles(hall, Left, Front, Columns, Rows + LaterRows, FloorColour);
        Grounds.Street(hall, Front, 60);
        // Two rows, one on each side of Entrance, so that the path meets the middle of the door.
        Grounds.Tiles(hall, Left - PathTiles * Grounds.Tile, Entrance - Grounds.Tile, PathTiles, 2, (_, _) => PathColour);
        hall.AddFloor(new(Middle, 0, (Front + Wall) / 2), Right - Left, Wall - Front);
        // Shifted by 4 and widened by 8, which keeps the left end at Left and carries the right
        // end to Right + 8.
        hall.AddFloor(new(Middle + 4, 0, Front - 1.6f), Right - Left + 8, 3.2f);
        // Reaches from Left - 8.1 to Left + 0.1: the last 0.1 overlaps the floor of the house, so
        // the two join in the doorway.
        hall.AddFloor(new(Left - 4, 0, Entrance), 8.2f, 2);
    }

    static void AddWalls(SceneObject hall)
    {
        // The gap is measured along the wall from its first corner, which is the one at Back;
        // hence Back - Entrance. Swapping the corners would move the door.
        Walls.Wall(hall, new(Left, Back), new(Left, Front), WallColour, Walls.Low, new Gap(Back - Entrance, Doorway));
        Walls.Wall(hall, new(Right, Front), new(Right, Back), WallColour);
        Walls.Wall(hall, new(Left, Back), new(Right, Back), WallColour, Walls.High);
        // This barrier and the next leave an opening of Doorway around Entrance. They are worked
        // out apart from the gap in the wall, so a change to the door has to reach all three.
        hall.AddBarrier(new(Left, 0, (Front + Entrance - Doorway / 2) / 2), Walls.Thickness, Entrance - Doorway / 2 - Front);
        hall.AddBarrier(new(Left, 0, (Back + Entrance + Doorway / 2) / 2), Walls.Thickness, Back - Entrance - Doorway / 2);
        // Flowers stand where customers don't leave.
        for (float x = Left + 1.5f; x < Right - 0.5f; x += 2.55f)
        {
            // Keeps planters away from the way out by half the doorway and 1 more, since each is
            // placed by its centre and has a width of its own.
            if (MathF.Abs(x - WayOut) < Doorway / 2 + 1) continue;
            hall.Put(Greenery.Planter, x, 0, Front + 0.1f, name: "Flowers");
        }
        // The front has flowers instead of a wall, so these two barriers close it on both sides of
        // WayOut.
        hall.AddBarrier(new((Left + WayOut - Doorway / 2) / 2, 0, Front), WayOut - Doorway / 2 - Left, 0.6f);
        hall.AddBarrier(new((Right + WayOut + Doorway / 2) / 2, 0, Front), Right - WayOut - Doorway / 2, 0.6f);
    }

    static void AddGarden(SceneObject hall)
    {
        foreach (var (x, z, size) in new[]
        {
            (-12.6f, 7.4f, 1.2f), (-15.2f, 11, 1.4f), (-12.2f, 14.6f, 1.1f), (-13.4f, -1.2f, 1.3f), (-16.4f, -4.4f, 1.1f), (-11.8f, -5.2f, 1f),
            (13.8f, 8.6f, 1.3f), (15.6f, 2.4f, 1.2f), (13.4f, -2.6f, 1.1f), (14, 15, 1.2f), (-15, 18, 1.3f), (17, 11.6f, 1.4f),
        }) Greenery.Tree(hall, x, z, size);
        Greenery.Hedge(hall, Middle, Back + 1.8f, 13);
        foreach (var (x, z) in new[] { (-11f, 5.4f), (-13.8f, 1.1f), (-11.2f, 1.2f), (-10.9f, 10.4f), (12.3f, 5.4f), (12.4f, 0.6f), (12.2f, 12), (-16.6f, 5.6f) })
            hall.Put(Greenery.Bush, x, 0, z, name: "Bush");
    }

    static void AddSigns(SceneObject hall)
    {
        hall.PutAt(Grounds.DoorMat, new(Left - 0.2f, 0, Entrance), 90).Dyed(Palette.Dirty);
        hall.PutAt(Grounds.DoorMat, new(WayOut, 0, Front - 0.2f), 180).Dyed(Palette.Clean);
        // Customers go on to the queue, and clean clothes come there, too.
        foreach (float z in new[] { -1.2f, -2.6f }) hall.PutAt(Grounds.Chevron, new(-7.2f, 0, z), 180).Dyed(Palette.Dirty);
        foreach (float z in new[] { 2.6f, -2.6f }) hall.PutAt(Grounds.Chevron, new(5.2f, 0, z), 180).Dyed(Palette.Clean);
    }

    static void AddThings(SceneObject hall)
    {
        foreach (var (x, z) in new[] { (-8.9f, -7.3f), (-8.9f, -0.1f), (-8.9f, 4.9f), (3.1f, 7.8f) })
        {
            Greenery.PottedPlant(hall, x, z);
            hall.AddBarrier(new(x, 0, z), 0.7f, 0.7f);
        }
        hall.PutAt(Furniture.Bench, new(-9, 0, -1.9f), 90).Dyed(Palette.Blue).Blocking(2, 0.7f);
        hall.PutAt(Furniture.Sofa, new(-8.8f, 0, -5), 90).Dyed(Palette.Rose).Blocking(2.2f, 1);
        hall.PutAt(Furniture.Lamp, new(-8.9f, 0, -3.5f)).Dyed(Palette.White).Blocking(0.5f, 0.5f);
        hall.PutAt(Furniture.Cooler, new(-7.4f, 0, -7.6f)).Dyed(Palette.White).Blocking(0.5f, 0.5f);
        // Not blocking, unlike the furniture around it: people walk over the rug.
        hall.PutAt(Furniture.Rug, new(-7.3f, 0, -5)).Dyed(0xFFE3C2);
        hall.PutAt(Supplies.SoapBox, new(-4.4f, 0, 7.7f), 160).Dyed(Palette.Teal);
        hall.PutAt(Supplies.SoapBox, new(-3.9f, 0, 7.8f), 200).Dyed(Palette.Rose);
        hall.PutAt(Furniture.Bench, new(-1, 0, Front - 1.1f), 180).Dyed(Palette.Sale);
        // Half a wall's thickness before Back, which puts the windows on the inner face of the
        // wall and not within it.
        for (float x = Left + 2.4f; x < Right - 1; x += 3.9f) hall.Put(Walls.Window, x, 1.35f, Back - Walls.Thickness / 2, 180, name: "Window");
    }
}
