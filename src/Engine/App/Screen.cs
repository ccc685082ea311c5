namespace Quenvar.Engine;

/// <summary>Size of what is drawn on, in pixels. The window keeps it up to date; without a window it is a tall phone.</summary>
public static class Screen
{
    /// <summary>The interface is laid out for a screen of this size and scaled to fit the real one.</summary>
    public const int ReferenceWidth = 1080, ReferenceHeight = 1920;

    const int StartWidth = 720, StartHeight = 1280;

    /// <summary>Inches from corner to corner of a common phone: what looks right there has the same share of the picture here.</summary>
    public const float PhoneDiagonalInches = 6.1f;

    static Screen() => Statics.OnReset(() =>
    {
        Resize(StartWidth, StartHeight);
        DiagonalInches = PhoneDiagonalInches;
    });

    public static int Width { get; private set; } = StartWidth;
    public static int Height { get; private set; } = StartHeight;

    /// <summary>Pixels for each unit of the interface.</summary>
    public static float Scale => MathF.Min((float)Width / ReferenceWidth, (float)Height / ReferenceHeight);

    /// <summary>The size from corner to corner that the game believes in, whatever the window's is.</summary>
    public static float DiagonalInches { get; set; } = PhoneDiagonalInches;

    public static float DotsPerInch => MathF.Sqrt(Width * Width + Height * Height) / DiagonalInches;

    public static void Resize(int width, int height)
    {
        Width = Math.Max(1, width);
        Height = Math.Max(1, height);
    }
}
