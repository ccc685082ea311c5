namespace Quenvar.Art;

/// <summary>The colours and sizes that every screen shares.</summary>
public static class Style
{
    public static readonly Rgba Ink = 0x2B2D5E, SoftInk = 0x62668F, Paper = 0xFFF8EC, Card = Palette.White, Line = 0xEADCC8, Well = 0xF2E6D5;

    /// <summary>
    /// Green: buy, claim, on. Blue: watch an ad, chosen tab. Yellow: progress, today, chosen item. Red: close, flags, dots.
    /// Purple: pay with diamonds, special offers. Dear: not enough money yet. Stone: off, full, locked.
    /// </summary>
    public static readonly Tone
        Green = new(0x84E05C, 0x3DBB4B, 0x23893C), Blue = new(0x5CC8FF, 0x2390F2, 0x1665BF), Yellow = new(0xFFE35A, 0xFFB524, 0xD67F12),
        Red = new(0xFF8A8F, 0xF0475F, 0xB82A4B), Purple = new(0xC39BFF, 0x8A5BF2, 0x5F37B8), Stone = new(0xDADDE8, 0xBCC1D3, 0x949BB4),
        White = new(Palette.White, 0xF1F3FB, 0xC3C9DE), Dear = new(0xFFF2F0, 0xFFDAD8, 0xE3A6AC);

    /// <summary>Distance from a panel's edge to its contents, and between cards.</summary>
    public const float PanelPadding = 44, Gap = 20;

    public const float PanelRadius = 56, CardRadius = 36, ButtonRadius = 34, WellRadius = 28, PillRadius = 999;

    /// <summary>How far buttons stand out, and how far cards do.</summary>
    public const float LipHeight = 12, CardLipHeight = 6;

    /// <summary>The smallest type that is still easy to read.</summary>
    public const float MinTypeSize = 20;

    public static readonly TextStyle
        Title = Outlined(58, Ink, 0.1f, 0.07f), OnButton = Outlined(41, Ink, 0.082f, 0.058f), OnWorld = Outlined(26, Ink, 0.13f, 0.06f),
        Heading = new(39, Ink), Body = new(31, Ink), Small = new(26, SoftInk), Plain = new(36, Rgba.White);

    public static TextStyle Outlined(float size, Rgba edge, float rim = 0.1f, float drop = 0.05f) =>
        new(size, new TextLook(Rgba.White).Outlined(edge, rim, drop));

    /// <summary>Adds the soft shadow below what stands on the screen.</summary>
    public static BoxLook Raised(this BoxLook look, float drop = 8, float blur = 12, float strength = 0.24f) =>
        look.Shadow(drop, blur, Ink.WithOpacity(strength));
}
