/*
 * Sets opacity through Rgba.WithOpacity, either overwriting the caller's variable or returning the
 * result.
 */
namespace PlovikStudio.Utilities.Extensions;

/// <summary>Colours with another opacity, 0 to 1.</summary>
public static class ColorExtensions
{
    /// <summary>
    /// Needs a writable variable because of the ref; a property or readonly field won't compile.
    /// </summary>
    public static void SetAlpha(this ref Rgba colour, float alpha) => colour = colour.WithOpacity(alpha);

    public static Rgba WithAlpha(this Rgba colour, float alpha) => colour.WithOpacity(alpha);

    public static Rgba WithAlpha2(this Rgba colour, float alpha) => colour.WithOpacity(alpha);
}
