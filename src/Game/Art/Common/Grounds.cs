using System.Numerics;
using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>What one walks on. All tops lie at y = 0, lawns a little lower.</summary>
public static class Grounds
{
    public const float Tile = 1.2f;

    /// <summary>Floor tiles from a corner on; neighbours differ a little, and the colour may lead the way.</summary>
    public static SceneObject Tiles(SceneObject parent, float x, float z, int columns, int rows, Func<float, float, uint> colour) => parent.Put(Floor(tiles =>
    {
        for (int column = 0; column < columns; column++)
            for (int row = 0; row < rows; row++)
            {
                float tileX = x + (column + 0.5f) * Tile, tileZ = z + (row + 0.5f) * Tile;
                tiles.Paint(Palette.Mix(colour(tileX, tileZ), 0xB98E78, (column + row) % 2 * 0.1f), 0.08f).At(tileX, 0, tileZ).Tile(Tile - 0.02f, Tile - 0.02f);
            }
        tiles.Paint(0xB59C88, 0).At(x + columns * Tile / 2, -0.03f, z + rows * Tile / 2).Tile(columns * Tile, rows * Tile);
    }), name: "Floor");

    /// <summary>
    /// Slabs before the house with a kerb and a strip of road at their far side, along x; its inner edge lies at z, the road at lower z.
    /// </summary>
    public static SceneObject Street(SceneObject parent, float z, float width) => parent.Put(Floor(street =>
    {
        const float slab = 1.8f;
        int columns = (int)MathF.Ceiling(width / slab);
        for (int column = 0; column < columns; column++)
            for (int row = 0; row < 2; row++)
                street.Paint((column + row) % 2 == 0 ? 0xE6E1F4u : 0xDAD3EEu, 0.05f).At((column - (columns - 1) / 2f) * slab, -0.02f, z - (row + 0.5f) * slab).Tile(slab - 0.03f, slab - 0.03f);
        street.Paint(0xB9B2D0, 0).At(0, -0.05f, z - slab).Tile(columns * slab, slab * 2)
            .Paint(Palette.White, 0.05f).At(0, 0, z - slab * 2 - 0.15f).Tile(columns * slab, 0.3f, 0.08f)
            .Paint(0x8E93B5, 0).At(0, -0.12f, z - slab * 2 - 2.9f).Tile(columns * slab, 5.2f);
        for (int dash = 0; dash < columns; dash += 2) street.Paint(Palette.White, 0).At((dash - (columns - 1) / 2f) * slab, -0.11f, z - slab * 2 - 2.7f).Tile(1.3f, 0.16f, 0.01f);
    }), name: "Street");

    /// <summary>Grass around everything, with round corners.</summary>
    public static SceneObject Lawn(SceneObject parent, float x, float z, float width, float depth) => parent.Put(new Pillow()
        .Paint(Palette.Lawn, 0).Stuff(0.6f, Pillow.Block(width, depth, 1.8f), bevel: 0.5f)
        .Bend(Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0, -0.8f, 0)).Build(false), x, 0, z, name: "Lawn");

    /// <summary>A soft disc where somebody waits.</summary>
    public static FloorMark WaitingPlace(SceneObject place, Rgba colour, float radius = 0.5f) => place.Add<FloorMark>(disc =>
    {
        disc.Size = new(radius * 2);
        disc.Corner = radius;
        disc.Dash = 0;
        disc.Plate = colour.Fade(0.85f);
        disc.Frame = Rgba.Clear;
    });

    /// <summary>Shows the way without a word; dyed, lying, pointing to +z.</summary>
    public static readonly MeshData Chevron = Floor(sign =>
    {
        foreach (int side in Clay.Sides) sign.Paint(Dye.Main, shine: 0.05f).At(side * 0.2f, 0.012f, 0, side * 0.7f).Box(0.66f, 0.03f, 0.22f, 0.015f);
    });

    /// <summary>A mat at an entrance, with the way to go on it, in the view's tint.</summary>
    public static readonly MeshData DoorMat = Floor(mat =>
    {
        mat.Paint(Dye.Main, shine: 0.05f).At(0, 0.01f, 0).Box(2.5f, 0.06f, 1.1f, 0.03f);
        foreach (int side in Clay.Sides) mat.Paint(Palette.White).At(side * 0.2f, 0.05f, 0, side * 0.7f).Box(0.66f, 0.03f, 0.22f, 0.015f);
    });

    static MeshData Floor(Action<Shape> model)
    {
        var shape = new Shape();
        model(shape);
        return shape.Build(false);
    }
}
