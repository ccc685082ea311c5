/*
 * Converts names between their C# spelling and other spellings, and dates into microseconds of
 * Unix time. The enum helpers first turn a member into its name as text; the snake-case one then
 * leaves the splitting into words to StringExtensions, so a change there also changes enum names.
 * Nothing here keeps state between calls.
 */
using System.Text;

namespace ZandrelSDK;

/// <summary>Names of enumerations as they are sent.</summary>
public static class EnumExtensions
{
    /// <summary>The zero value for a text that names none.</summary>
    public static T ToEnum<T>(this string? text, bool ignoreCase = false)
        where T : struct, Enum => Enum.TryParse(text, ignoreCase, out T value) ? value : default;

    public static string ToSnakeCaseString<T>(this T value)
        where T : struct, Enum => $"{value}".ToSnakeCase();

    public static string ToUpperString<T>(this T value)
        where T : struct, Enum => $"{value}".ToUpperInvariant();
}

/// <summary>The two ways in which names are written.</summary>
public static class StringExtensions
{
    public static string ToSnakeCase(this string text)
    {
        var made = new StringBuilder(text.Length + 4);
        for (int i = 0; i < text.Length; i++)
        {
            char letter = text[i];
            if (i > 0)
            {
                char before = text[i - 1];
                if (letter == '-' || char.IsWhiteSpace(letter))
                {
                    made.Append('_');
                    continue;
                }
                bool isNewWord = before != '_' && char.IsUpper(letter) && !char.IsUpper(before);
                bool isNumber = char.IsDigit(letter) && (char.IsLetter(before) || before == '_');
                // Digits are split from the letters on both sides, while a run of capitals stays
                // whole: "Level2Boss" gives "level_2_boss", but "HTTPServer" gives "httpserver".
                if (isNewWord || isNumber || char.IsLetter(letter) && char.IsDigit(before)) made.Append('_');
            }
            made.Append(char.ToLowerInvariant(letter));
        }
        return made.ToString();
    }

    public static string ToPascalCase(this string text)
    {
        var made = new StringBuilder(text.Length);
        bool isFirst = true;
        foreach (char letter in text)
        {
            if (letter is ' ' or '_') isFirst = true;
            else
            {
                // Letters after the first of a word are lowered, so capitals inside it are lost:
                // "level_up" gives "LevelUp", but "levelUp" gives "Levelup".
                made.Append(isFirst ? char.ToUpperInvariant(letter) : char.ToLowerInvariant(letter));
                isFirst = false;
            }
        }
        return made.ToString();
    }
}

/// <summary>Unix time.</summary>
public static class DateTimeExtensions
{
    public static readonly DateTimeOffset UnixEpoch = DateTimeOffset.UnixEpoch;

    /// <summary>
    /// A tick is 100 nanoseconds, so ten make a microsecond; the remainder is cut off.
    /// </summary>
    public static long ToUnixTimeMicroseconds(this DateTimeOffset time) => (time - UnixEpoch).Ticks / 10;
}
