/*
 * Turns nested maps, lists and plain values into JSON text and back. Writing walks the value
 * recursively and appends to one shared StringBuilder, with WriteAll placing brackets and commas
 * and WriteText quoting keys and strings. Reading parses the text and copies the tree into
 * dictionaries, lists and plain values. A round trip may change types: an int comes back as long,
 * a decimal such as 0.5 as double.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Quenvar.Common;

/// <summary>Loose maps as JSON in the fewest characters, all of them printable ASCII, and back.</summary>
public static class CompactJson
{
    /// <summary>Writes a value as JSON. Maps keep their order. What JSON has no word for, such as infinity, becomes null.</summary>
    public static string Write(object? value)
    {
        var text = new StringBuilder();
        Write(text, value);
        return text.ToString();
    }

    /// <summary>Reads JSON: objects become maps, whole numbers are 64 bits wide. Null if the text is no JSON.</summary>
    public static object? Read(string text)
    {
        try
        {
            // The document is disposed on return, so the tree is copied into plain objects before
            // that.
            using var document = JsonDocument.Parse(text);
            return Read(document.RootElement);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>
    /// Of members with the same name the first wins; without DistinctBy, ToDictionary would throw.
    /// A number written as 1.0 does not count as whole and becomes a double.
    /// </summary>
    static object? Read(JsonElement element) => element.ValueKind switch
    {
        JsonValueKind.Object => element.EnumerateObject().DistinctBy(member => member.Name)
            .ToDictionary(member => member.Name, member => Read(member.Value)),
        JsonValueKind.Array => element.EnumerateArray().Select(Read).ToList(),
        JsonValueKind.String => element.GetString(),
        JsonValueKind.Number => element.TryGetInt64(out long whole) ? whole : element.GetDouble(),
        JsonValueKind.True => true,
        JsonValueKind.False => false,
        _ => null,
    };

    static void Write(StringBuilder text, object? value)
    {
        // The order of cases matters: NaN and infinity must be caught before the numbers, and
        // strings and maps before IEnumerable, which they also implement.
        switch (value)
        {
            case null or double.NaN or double.PositiveInfinity or double.NegativeInfinity
                or float.NaN or float.PositiveInfinity or float.NegativeInfinity:
                text.Append("null");
                break;
            case string word:
                WriteText(text, word);
                break;
            case bool flag:
                text.Append(flag ? "true" : "false");
                break;
            case int or long or float or double or decimal:
                // The invariant culture keeps the point in 0.5; a comma would break the JSON.
                text.Append(CultureInfo.InvariantCulture, $"{value}");
                break;
            case IReadOnlyDictionary<string, object?> map:
                WriteAll(text, '{', '}', map, entry =>
                {
                    WriteText(text, entry.Key);
                    text.Append(':');
                    Write(text, entry.Value);
                });
                break;
            case IEnumerable list:
                WriteAll(text, '[', ']', list.Cast<object?>(), entry => Write(text, entry));
                break;
            default:
                // Any other type, such as an enum, is written as its quoted text.
                WriteText(text, $"{value}");
                break;
        }
    }

    static void WriteAll<T>(StringBuilder text, char open, char close, IEnumerable<T> entries, Action<T> write)
    {
        text.Append(open);
        bool isFirst = true;
        foreach (var entry in entries)
        {
            if (!isFirst) text.Append(',');
            isFirst = false;
            write(entry);
        }
        text.Append(close);
    }

    static void WriteText(StringBuilder text, string word)
    {
        text.Append('"');
        foreach (char letter in word)
        {
            if (FindEscape(letter) is { } escape) text.Append(escape);
            else if (letter is >= ' ' and <= '~') text.Append(letter);
            else text.Append(CultureInfo.InvariantCulture, $"\\u{(int)letter:x4}");
        }
        text.Append('"');
    }

    /// <summary>How JSON writes a character that has a short sign of its own there; null for all others.</summary>
    static string? FindEscape(char letter) => letter switch
    {
        '"' => "\\\"",
        '\\' => "\\\\",
        '\b' => "\\b",
        '\f' => "\\f",
        '\n' => "\\n",
        '\r' => "\\r",
        '\t' => "\\t",
        _ => null,
    };
}
