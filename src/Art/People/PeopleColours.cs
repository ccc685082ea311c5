namespace Quenvar.Art;

/// <summary>Colours of people, their clothes and their pets that come again and again.</summary>
static class PeopleColours
{
    public const uint FairSkin = 0xFFD0AC, RosySkin = 0xF9BE95, TanSkin = 0xDB9A66, BrownSkin = 0xA86B42, DarkSkin = 0x7A4A2E;

    public const uint BlackHair = 0x2A1D1A, RavenHair = 0x2E211F, DarkBrownHair = 0x3B2620, BrownHair = 0x7A4528, CopperHair = 0xC25430,
        GingerHair = 0xD9662A;

    /// <summary>What the staff of the laundry wears.</summary>
    public const uint HouseTeal = 0x12A59B, HouseCoral = 0xFF7250;

    public const uint Golden = 0xFFC12E, Sunny = 0xFFC53D, Orange = 0xFF8A3C, Brick = 0xE0493F, Scarlet = 0xE0314B, Raspberry = 0xE23A6E,
        Pink = 0xFF5A7A, Magenta = 0xFF5A9C, Lavender = 0xB98AE0, Plum = 0x3B3550, RoyalBlue = 0x2F6FDE, SkyBlue = 0x4E8FE8, Denim = 0x3B5B92,
        Emerald = 0x2FAE66, Forest = 0x3F9E5A, Lime = 0x8CCB6A, Ivory = 0xFFF3E0, Peach = 0xFFE3BD, Snow = 0xFFFDF7;
}
