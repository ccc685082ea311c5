namespace Quenvar.Engine;

/// <summary>The tags in texts, such as <c>&lt;color=red&gt;</c>.</summary>
public static class Markup
{
    /// <summary>Makes a text show every sign that it holds: nothing in it is read as a tag.</summary>
    public static string Escape(string text) => text.Replace("<", "<\r"); // no tag starts with that sign, which is left out when text is laid out

    /// <summary>Takes the tags out of a text of strangers. What looks like a tag only after another one is gone goes, too.</summary>
    public static string RemoveTags(string text)
    {
        if (!text.Contains('<')) return text;
        char[] kept = new char[text.Length];
        int length = 0;
        foreach (char letter in text)
        {
            kept[length++] = letter;
            if (letter == '>') length = StartOfTag(kept.AsSpan(0, length));
        }
        return new(kept, 0, length);
    }

    /// <summary>Where the tag starts that ends a text without others; its length if there is none. Looks no further back than tags reach.</summary>
    static int StartOfTag(ReadOnlySpan<char> text)
    {
        for (int start = Math.Max(0, text.Length - TagReader.MaxTagCharacters - 2); start < text.Length; start++)
            if (text[start] == '<' && TagReader.EndOfTag(text, start) > 0) return start;
        return text.Length;
    }
}
