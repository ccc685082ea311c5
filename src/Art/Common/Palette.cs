namespace Quenvar.Art;

/// <summary>The colours of the world. One code holds everywhere: coral is dirty, aqua is clean, yellow is for sale.</summary>
public static class Palette
{
    public const uint Dirty = 0xFF7A5C, DirtySoft = 0xFFBFA4, Clean = 0x20B8CF, CleanSoft = 0x9FE0EA, Yellow = 0xFFC21F;
    public const uint White = 0xFFFFFF, Cream = 0xFFF1DC, Lilac = 0xD9CCF5, Ink = 0x39406E, Navy = 0x27356B;
    public const uint Wood = 0xE2A468, WoodDark = 0xB97845, WoodLight = 0xF3C088, Metal = 0xB9C4DE, Glass = 0xCDEFFA, Water = 0x3FB4F5;
    public const uint Leaf = 0x3FB873, LeafDark = 0x2C9A68, LeafLight = 0x6ACB8B, Lawn = 0xA4DFB4, Pot = 0xF08A5D, Earth = 0x8A5A44;
    public const uint Blue = 0x3B8BFF, Violet = 0x8E6BE8, Teal = 0x2FB7A8, Rose = 0xFF6FA5, Red = 0xF2574B, Green = 0x45C46B, Gold = 0xFFB92E;

    /// <summary>Colours for rows of like things that should differ.</summary>
    public static readonly uint[] Blossoms = [0xFF7FA8, 0xFFD15C, White], Doors = [0xFF9A6B, 0xFFD15C, 0x63D0C4, 0x9DB8F7];

    public static uint Mix(uint from, uint to, float amount)
    {
        var mixed = Rgba.Blend(from, to, amount);
        return (uint)(mixed.R << 16 | mixed.G << 8 | mixed.B);
    }
}
