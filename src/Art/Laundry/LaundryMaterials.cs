namespace Quenvar.Art;

/// <summary>The colours of the laundry's house and of what lies around it. They are shared, so that a theme changes them all at once.</summary>
public static class LaundryMaterials
{
    /// <summary>All colours that change with the theme. Coral stays dirty and aqua clean in every one.</summary>
    static readonly EnvironmentBlock[] All =
    [
        MakeBlock("Walls", 0x63C3CF, 0xFF9CC8, 0x6B5AA8), MakeBlock("Floor", 0xFBE9D2, 0xFFE3F0, 0xD8CBEF),
        MakeBlock("Dirty floor", 0xFFC9B3, 0xFFC2B8, 0xF2B08A), MakeBlock("Clean floor", 0xB4E8EF, 0xC4E6F2, 0x9FD3DC),
        MakeBlock("Lawn", Palette.Lawn, 0xF6CFE2, 0x86A98C), MakeBlock("Street", 0xE6E1F4, 0xFBE0EE, 0xA79BC9),
    ];

    public static readonly Material Walls = All[0].material, Floor = All[1].material, DirtyFloor = All[2].material, CleanFloor = All[3].material,
        Lawn = All[4].material, Street = All[5].material;

    public static IEnumerable<EnvironmentBlock> Blocks => All;

    static EnvironmentBlock MakeBlock(string name, Rgba normal, Rgba pink, Rgba halloween) => new()
    {
        material = new(name) { Colour = normal }, color = normal, pinkColor = pink, halloweenColor = halloween,
    };
}
