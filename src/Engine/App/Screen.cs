namespace Quenvar.Engine;

/// <summary>Size of what is drawn on, in pixels. The window keeps it up to date; without a window it is a tall phone.</summary>
public static class Screen
{
    /// <summary>The interface is laid out for this size and scaled to fit.</summary>
    public const int ReferenceWidth = 1080, ReferenceHeight = 1920;

    const int StartWidth = 720, StartHeight = 1280;

    /// <summary>Height of a common phone's screen in inches: what looks right there has the same share of the picture here.</summary>
    const float PhoneHeight = 5.3f;

    static Screen() => Statics.OnReset(() => Resize(StartWidth, StartHeight));

    public static int Width { get; private set; } = StartWidth;
    public static int Height { get; private set; } = StartHeight;

    /// <summary>Pixels for each unit of the interface.</summary>
    public static float Scale => MathF.Min((float)Width / ReferenceWidth, (float)Height / ReferenceHeight);

    /// <summary>Reported so that the screen counts as a phone's, unless a setting gives another.</summary>
    public static float DotsPerInch => DensityOverride ?? Height / PhoneHeight;

    public static float? DensityOverride { get; set; }

    public static void Resize(int width, int height) => (Width, Height) = (Math.Max(1, width), Math.Max(1, height));
}
