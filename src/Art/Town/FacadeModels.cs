namespace Quenvar.Art.Town;

/// <summary>What the houses of the town share: walls with a door between two shop windows, awnings, and shutters for those that are closed.</summary>
public static class FacadeModels
{
    /// <summary>All houses cover this ground and face +z.</summary>
    public const float Width = 9, Depth = 6, Height = 3.6f;

    const float FrontZ = Depth / 2 - 0.35f, WindowDistance = 2.85f, DoorHeight = 2.4f;

    /// <summary>Adds plinth, walls, door and windows; the roof is up to the house.</summary>
    public static Shape House(this Shape house, uint wall, uint trim, uint door)
    {
        house.Paint(0xE9E4F2).At(0, 0.08f, 0.1f).Box(Width, 0.2f, Depth, 0.08f) // plinth
            .Paint(wall).At(0, Height / 2, 0).Box(Width - 0.7f, Height, Depth - 0.7f, 0.3f, 2) // walls
            .Paint(trim).At(0, 0.4f, 0).Box(Width - 0.6f, 0.5f, Depth - 0.6f, 0.1f, 1) // skirting
            .Paint(Palette.White).At(0, DoorHeight / 2 + 0.1f, FrontZ).Box(2.5f, DoorHeight + 0.2f, 0.24f, 0.1f, 1); // door frame
        house.Pane(0, 0.1f, FrontZ + 0.13f, 2.1f, DoorHeight - 0.1f, door).Pane(0, 0.75f, FrontZ + 0.15f, 1.6f, 1.5f, 0x9FDDF7, 0.35f)
            .Paint(Palette.White).At(0, 1.35f, FrontZ + 0.16f).Box(0.1f, DoorHeight - 0.3f, 0.1f, 0.03f, 1); // gap between both leaves
        foreach (int side in Sides.Both)
            house.Paint(Palette.White).At(side * WindowDistance, 1.6f, FrontZ).Box(2.3f, 1.7f, 0.24f, 0.1f, 1)
                .Pane(side * WindowDistance, 0.88f, FrontZ + 0.13f, 2, 1.45f, 0x9FDDF7, 0.35f)
                .Pane(side * WindowDistance + 0.35f, 0.95f, FrontZ + 0.15f, 0.3f, 1.3f, 0xD9F4FF, 0.4f);
        return house;
    }

    /// <summary>Adds a flat piece of the front: ten triangles instead of a box.</summary>
    /// <param name="y">Its lower edge.</param>
    public static Shape Pane(this Shape house, float x, float y, float z, float width, float height, uint colour, float glow = 0) =>
        house.Paint(colour, glow: glow).At(x, y + height / 2, z, 0, MathF.PI / 2).Tile(width, height, 0.02f);

    /// <summary>Adds stripes of cloth over the front, with round ends.</summary>
    public static Shape Awning(this Shape house, float x, float width, int stripes, params ReadOnlySpan<uint> colours)
    {
        float stripe = width / stripes;
        for (int i = 0; i < stripes; i++)
        {
            float at = x + (i - (stripes - 1) / 2f) * stripe;
            house.Paint(colours[i % colours.Length]).At(at, 3.2f, FrontZ + 0.42f, 0, 0.46f).Tile(stripe, 0.96f, 0.02f)
                .At(at, 2.86f, FrontZ + 0.84f).Box(stripe, 0.42f, 0.12f, 0.06f, 1);
        }
        return house;
    }

    /// <summary>Lets the shutters of a closed house down, below an object over the door.</summary>
    public static SceneObject AddShutters(SceneObject house)
    {
        var shutters = house.AddEmpty("Shutters", new(0, DoorHeight + 0.1f, FrontZ + 0.2f));
        Hang(0, 0, 2.3f, DoorHeight);
        foreach (int side in Sides.Both) Hang(side * WindowDistance, -0.1f, 2.1f, 1.6f);
        shutters.Put(LockedCurtainBuilder.Padlock, 0, -1.4f, 0.15f, name: "Padlock");
        return shutters;

        void Hang(float x, float y, float width, float height) => ShutterBuilder.Add(shutters, new(x, y, 0), width, height, 0xC9D0E6, 180);
    }
}
