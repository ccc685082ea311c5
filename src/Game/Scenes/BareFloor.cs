/*
 * Creates a floor object with a walkable area of the given size and a mesh of square tiles in a
 * grid around its origin.
 */
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>A floor to walk on around the middle of a scene.</summary>
static class BareFloor
{
    const float Tile = 1.2f;

    public static void Create(uint colour, float width, float depth) => Scenes.Create("Floor", build: floor =>
    {
        floor.Add<NavFloor>(ground => ground.Size = new(width, depth));
        floor.Add<MeshView>(view => view.Mesh = Shape.Model(tiles =>
        {
            tiles.Paint(colour, 0.08f);
            // Starts half a tile inside the edge: width 12 gives x from -5.4 to 5.4, ten tiles.
            for (float x = (Tile - width) / 2; x < width / 2; x += Tile)
                for (float z = (Tile - depth) / 2; z < depth / 2; z += Tile) tiles.At(x, 0, z).Tile(Tile - 0.02f, Tile - 0.02f);
        }));
    });
}
