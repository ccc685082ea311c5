/*
 * Cuts and cleans texts, fills templates from an object's members and makes random codes. The
 * helpers keep no state and work from their arguments alone. Only Truncate accepts a null text.
 * Substring throws when a given anchor isn't found, while ToString leaves a place with an unknown
 * name untouched.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace PlovikStudio.Utilities.Extensions;

// Cutting, cleaning and filling texts.
public static partial class StringExtensions
{
    const string Letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";

    public static string RemoveSpace(this string text) => text.Replace(" ", "");

    public static string RemoveDiacritics(this string text)
    {
        var plain = new StringBuilder(text.Length);
        // FormD splits "é" into "e" and a combining mark, and the mark is then dropped. Letters
        // that don't decompose, such as "ø", stay as they are.
        foreach (char letter in text.Normalize(NormalizationForm.FormD))
            if (CharUnicodeInfo.GetUnicodeCategory(letter) != UnicodeCategory.NonSpacingMark) plain.Append(letter);
        // Joins again what FormD split but the loop kept, such as Korean syllables.
        return plain.ToString().Normalize(NormalizationForm.FormC);
    }

    public static string? Truncate(this string? text, int maxLength) => text is null || text.Length <= maxLength ? text : text[..maxLength];

    /// <summary>What stands between two anchors; a missing anchor means the start or the end of the text.</summary>
    public static string Substring(
        this string text, string? from = null, string? until = null, StringComparison comparison = StringComparison.InvariantCulture)
    {
        int start = 0, end = text.Length;
        if (!string.IsNullOrEmpty(from))
        {
            // A failed search gives -1, which leaves start one below from.Length; the next line
            // relies on that. In "a[b]c" with "[" and "]", start is 1 + 1 = 2, end is 3 and the
            // result is "b".
            start = text.IndexOf(from, comparison) + from.Length;
            if (start < from.Length) throw new ArgumentException("from: Failed to find an instance of the first anchor");
        }
        if (!string.IsNullOrEmpty(until))
        {
            end = text.IndexOf(until, start, comparison);
            if (end < 0) throw new ArgumentException("until: Failed to find an instance of the last anchor");
        }
        return text[start..end];
    }

    /// <summary>Empties every pair of tags but keeps the tags.</summary>
    public static string RemoveBetween(this string text, string startTag, string endTag) =>
        Regex.Replace(text, Regex.Escape(startTag) + "(.*?)" + Regex.Escape(endTag), _ => startTag + endTag, RegexOptions.RightToLeft);

    public static string RandomString(int length) => new(new Random().GetItems<char>(Letters, length));

    /// <summary>Fills "{Member}" and "{Member:format}" with what the object holds under that name. Unknown names stay as they are.</summary>
    public static string ToString(this object source, string template, IFormatProvider? provider) =>
        MemberPlaces().Replace(template, place =>
        {
            // Only the first colon splits, so "{Time:HH:mm}" gives the name "Time" and the format
            // "HH:mm".
            string[] parts = place.Groups[1].Value.Split(':', 2);
            var type = source.GetType();
            object? value;
            // Only public members are found, and a property wins over a field.
            if (type.GetProperty(parts[0]) is { } property) value = property.GetValue(source);
            else if (type.GetField(parts[0]) is { } field) value = field.GetValue(source);
            else return place.Value;
            // A null value becomes an empty text. A format is ignored if the value isn't
            // IFormattable.
            return (parts.Length > 1 && value is IFormattable number ? number.ToString(parts[1], provider) : value?.ToString()) ?? "";
        });

    [GeneratedRegex("{([^}]+)}")]
    private static partial Regex MemberPlaces();
}
