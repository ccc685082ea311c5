namespace ZandrelSDK;

/// <summary>Names of enumerations as they are sent.</summary>
public static class EnumExtensions
{
    /// <summary>The member that the text names; the zero value if it names none.</summary>
    public static T ToEnum<T>(this string? text, bool ignoreCase = false) where T : struct, Enum =>
        Enum.TryParse(text, ignoreCase, out T value) ? value : default;

    public static string ToSnakeCaseString<T>(this T value) where T : struct, Enum => $"{value}".ToSnakeCase();

    public static string ToUpperString<T>(this T value) where T : struct, Enum => $"{value}".ToUpperInvariant();
}
