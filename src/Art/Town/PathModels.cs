/*
 * Builds the meshes of a door path and a bridge for a given length. Both fit a whole number of
 * pieces into that length and then stretch the pieces, so the row ends flush. The path starts at z
 * = 0, while the bridge is centred on it, which matters when placing them.
 */
namespace Quenvar.Art.Town;

/// <summary>What leads over the river and from door to street. Tops lie at y = 0.</summary>
public static class PathModels
{
    public const float Width = 3.4f;

    /// <summary>Slabs that lead from a door to the street, from z = 0 towards +z.</summary>
    public static MeshData MakeSlabs(float length) => Shape.Model(path =>
    {
        // Rounding keeps a slab near 0.9 long: a length of 5 gives 6 rows of 0.83. A length below
        // 0.45 gives no rows at all.
        int rows = (int)MathF.Round(length / 0.9f);
        for (int i = 0; i < rows; i++)
            foreach (int side in Sides.Both)
                path.Paint((i + side) % 2 == 0 ? 0xFFF0D8u : 0xF6E0C0u, 0.05f).At(side * 0.66f, 0, (i + 0.5f) * length / rows)
                    .Tile(1.26f, length / rows - 0.06f);
    }, stands: false);

    /// <summary>Planks and railings across the river, along z.</summary>
    public static MeshData MakeBridge(float length) => Shape.Model(bridge =>
    {
        const float railDistance = Width / 2 + 0.35f;
        // The cast cuts off, so planks get longer rather than shorter: 7 / 0.62 gives 11 planks
        // spaced 0.636 apart.
        int planks = (int)(length / 0.62f), posts = 5;
        bridge.Paint(Palette.WoodDark).At(0, -0.3f, 0).Box(railDistance * 2 + 0.3f, 0.44f, length, 0.1f);
        for (int i = 0; i < planks; i++)
            bridge.Paint(i % 2 == 0 ? Palette.WoodLight : 0xEBB679u, 0.1f)
                .At(0, 0.03f, (i - (planks - 1) / 2f) * length / planks).Tile(railDistance * 2, length / planks - 0.05f);
        foreach (int edge in Sides.Both)
        {
            for (int i = 0; i < posts; i++)
            {
                float z = (i / (posts - 1f) - 0.5f) * (length - 0.4f);
                // True for the posts at both ends, as 0 % 4 and 4 % 4 are 0; these are thicker,
                // taller and carry a ball.
                bool isLast = i % (posts - 1) == 0;
                bridge.Paint(Palette.White).At(edge * railDistance, isLast ? 0.6f : 0.5f, z)
                    .Box(isLast ? 0.46f : 0.2f, isLast ? 1.3f : 1, isLast ? 0.46f : 0.2f, 0.08f, 1);
                if (isLast) bridge.Paint(Palette.Yellow).At(edge * railDistance, 1.36f, z).Ball(0.24f, 1, 4, 8);
            }
            bridge.Paint(0xFF7A5C).At(edge * railDistance, 1, 0).Box(0.26f, 0.2f, length - 0.7f, 0.09f)
                .At(edge * railDistance, 0.52f, 0).Box(0.14f, 0.12f, length - 0.7f, 0.05f);
        }
    }).WithFootprints();
}
