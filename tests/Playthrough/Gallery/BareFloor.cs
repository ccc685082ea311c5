namespace Quenvar.Playthrough;

/// <summary>A tiled floor to walk on around the middle of a scene.</summary>
static class BareFloor
{
    public static void Create(uint colour, int columns, int rows) => Scenes.Create("Floor", build: floor =>
    {
        var (width, depth) = (columns * FloorModels.TileSize, rows * FloorModels.TileSize);
        floor.Add<WalkableFloor>(ground => ground.Size = new(width, depth));
        FloorModels.LayTiles(floor, -width / 2, -depth / 2, columns, rows, (_, _) => colour);
    });
}
