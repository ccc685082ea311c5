namespace Quenvar.Art;

/// <summary>The colours of the laundry's house and of what lies around it. They are shared, so that a theme changes them all at once.</summary>
public static class LaundryMaterials
{
    static readonly List<EnvironmentBlock> Known = [];

    /// <summary>The colours of the usual, the pink and the Halloween theme. Coral stays dirty and aqua clean in every one.</summary>
    public static readonly Material
        Walls = Add("Walls", 0x63C3CF, 0xFF9CC8, 0x6B5AA8),
        Floor = Add("Floor", 0xFBE9D2, 0xFFE3F0, 0xD8CBEF),
        DirtyFloor = Add("Dirty floor", 0xFFC9B3, 0xFFC2B8, 0xF2B08A),
        CleanFloor = Add("Clean floor", 0xB4E8EF, 0xC4E6F2, 0x9FD3DC),
        ShoeWalls = Add("Shoe walls", 0xB9A4F0, 0xE0A8EE, 0x594A96),
        ShoeSelfServiceWalls = Add("Shoe self-service walls", 0xFFC38A, 0xFFB59C, 0xA8674F),
        SelfServiceWalls = Add("Self-service walls", 0xFF9DB8, 0xFF9DB8, 0x8B4F86),
        SelfServiceFloor = Add("Self-service floor", 0xBFEBDD, 0xD6EFEA, 0xA4CBC2),
        Lawn = Add("Lawn", Palette.Lawn, 0xF6CFE2, 0x86A98C),
        Street = Add("Street", 0xE6E1F4, 0xFBE0EE, 0xA79BC9);

    /// <summary>All that changes with the theme.</summary>
    public static IEnumerable<EnvironmentBlock> Blocks => Known;

    static Material Add(string name, Rgba normal, Rgba pink, Rgba halloween)
    {
        var material = new Material(name) { Colour = normal };
        Known.Add(new() { material = material, color = normal, pinkColor = pink, halloweenColor = halloween });
        return material;
    }
}
