namespace Quenvar.Art;

/// <summary>What one walks on. All tops lie at y = 0, lawns a little lower.</summary>
public static class FloorModels
{
    public const float TileSize = 1.2f;

    static readonly Material Pavement = new("Pavement") { Colour = 0xE6E1F4 }, Grass = new("Grass") { Colour = Palette.Lawn };

    /// <summary>An arrow on the floor that shows the way without a word; dyed, lying, pointing to +z.</summary>
    public static readonly MeshData Chevron = MakeFloorModel(sign =>
    {
        foreach (int side in Sides.Both)
            sign.Paint(Dye.Main, shine: 0.05f).At(side * 0.2f, 0.012f, 0, side * 0.7f).Box(0.66f, 0.03f, 0.22f, 0.015f);
    });

    /// <summary>A mat at an entrance, with the way to go on it, in the view's tint.</summary>
    public static readonly MeshData DoorMat = MakeFloorModel(mat =>
    {
        mat.Paint(Dye.Main, shine: 0.05f).At(0, 0.01f, 0).Box(2.5f, 0.06f, 1.1f, 0.03f);
        foreach (int side in Sides.Both) mat.Paint(Palette.White).At(side * 0.2f, 0.05f, 0, side * 0.7f).Box(0.66f, 0.03f, 0.22f, 0.015f);
    });

    /// <summary>Lays floor tiles from a corner on; neighbours differ a little, and the colour may lead the way.</summary>
    public static SceneObject LayTiles(SceneObject parent, float x, float z, int columns, int rows, Func<float, float, uint> colour) =>
        LayTiles(parent, x, z, columns, rows, colour, static (floor, colour) => floor.Paint(colour));

    /// <summary>Lays floor tiles in shared colours: the first for the parts in <see cref="Dye.Main"/>, then Trim and Extra.</summary>
    public static SceneObject LayTiles(SceneObject parent, float x, float z, int columns, int rows, Func<float, float, Dye> part,
        params ReadOnlySpan<Material> materials) =>
        LayTiles(parent, x, z, columns, rows, part, static (floor, part) => floor.Paint(part)).SetMaterials(materials);

    /// <summary>Lays a floor of wood, with as much room as tiles would take.</summary>
    public static SceneObject LayBoards(SceneObject parent, float x, float z, int columns, int rows, uint colour) => parent.Put(
        new Paving().Paint(colour).Boards(x, z, x + columns * TileSize, z + rows * TileSize, TileSize / 3, TileSize * 1.5f).Build(), name: "Floor");

    /// <summary>
    /// A pavement before the house, with a lane of small stones to walk on and beds of flowers along its kerb, and a strip of road. It runs along x;
    /// its inner edge lies at z, the road at lower z.
    /// </summary>
    /// <param name="isNarrow">Leaves out the slabs between the lane and the kerb.</param>
    public static SceneObject LayStreet(SceneObject parent, float z, float width, Material? material = null, bool isNarrow = false)
    {
        const float height = -0.02f;
        int columns = (int)MathF.Ceiling(width / TileSize);
        float right = columns * TileSize / 2, kerb = z - TileSize * (isNarrow ? 2 : 3), road = kerb - 5.5f;
        var street = new Paving().Paint(Dye.Main).Slabs(-right, z - TileSize, TileSize, default, columns, 1, height);
        if (!isNarrow) street.Slabs(-right, kerb, TileSize, default, columns, 1, height);
        street.Paint(Dye.Main, 0.93f).Slabs(-right, z - TileSize * 2, TileSize / 2, default, columns * 2, 2, height)
            .Paint(Palette.White).Lay(-right, kerb - 0.3f, right, kerb)
            .Paint(RoadModels.Asphalt).Lay(-right, road, right, kerb - 0.3f, -0.12f)
            .Paint(Palette.White);
        for (float dash = 0.9f - right; dash < right; dash += 3.6f) street.Lay(dash - 0.65f, kerb - 2.78f, dash + 0.65f, kerb - 2.62f, -0.11f);
        var made = parent.Put(street.Build(), name: "Street").SetMaterials(material ?? Pavement);
        for (float x = StreetModels.BedLength / 2 - right; x < right; x += StreetModels.BedLength)
            made.Put(StreetModels.Bed, x, 0, kerb - 0.2f, name: "Bed");
        return made;
    }

    /// <summary>Grass around everything, spared where a house stands.</summary>
    public static SceneObject LayLawn(SceneObject parent, float x, float z, float width, float depth,
        (float Left, float Front, float Right, float Back)? house = null, Material? material = null)
    {
        float left = x - width / 2, front = z - depth / 2;
        return parent.Put(new Paving().Paint(Dye.Main)
            .LayAround(house ?? (left, front, left, front), left, front, left + width, front + depth, -0.18f)
            .Build(), name: "Lawn").SetMaterials(material ?? Grass);
    }

    /// <summary>A soft disc where somebody waits.</summary>
    public static FloorMark MarkWaitingPlace(SceneObject host, Rgba colour, float radius = 0.5f) => host.Add<FloorMark>(disc =>
    {
        disc.Size = new(radius * 2);
        disc.CornerRadius = radius;
        disc.DashLength = 0;
        disc.PlateColour = colour.WithOpacity(0.85f);
        disc.FrameColour = Rgba.Clear;
    });

    static SceneObject LayTiles<T>(SceneObject parent, float x, float z, int columns, int rows, Func<float, float, T> colour,
        Func<Paving, T, Paving> paint) where T : struct
    {
        // Neighbours of one colour are laid as one piece: first columns that are alike, then the rows in them.
        var floor = new Paving();
        for (int column = 0, width; column < columns; column += width)
        {
            width = 1;
            while (column + width < columns && AreAlike(column, column + width)) width++;
            for (int row = 0, depth; row < rows; row += depth)
            {
                depth = 1;
                while (row + depth < rows && ColourAt(column, row + depth).Equals(ColourAt(column, row))) depth++;
                paint(floor, ColourAt(column, row)).Slabs(x + column * TileSize, z + row * TileSize, TileSize, (column, row), width, depth);
            }
        }
        return parent.Put(floor.Build(), name: "Floor");

        T ColourAt(int column, int row) => colour(x + (column + 0.5f) * TileSize, z + (row + 0.5f) * TileSize);

        bool AreAlike(int column, int other) => Enumerable.Range(0, rows).All(row => ColourAt(column, row).Equals(ColourAt(other, row)));
    }

    static MeshData MakeFloorModel(Action<Shape> model)
    {
        var shape = new Shape();
        model(shape);
        return shape.Build(stands: false);
    }
}
