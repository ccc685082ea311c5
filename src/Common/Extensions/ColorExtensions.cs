namespace PlovikStudio.Utilities.Extensions;

/// <summary>Colours with another opacity, 0 to 1.</summary>
public static class ColorExtensions
{
    public static void SetAlpha(this ref Rgba color, float alpha) => color = color.Fade(alpha);

    public static Rgba WithAlpha(this Rgba color, float alpha) => color.Fade(alpha);

    public static Rgba WithAlpha2(this Rgba color, float alpha) => color.Fade(alpha);
}
