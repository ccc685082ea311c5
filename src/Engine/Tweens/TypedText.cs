namespace Quenvar.Engine;

/// <summary>Cuts a text with tags at a number of visible letters.</summary>
static class TypedText
{
    public static int CountLetters(string text)
    {
        int letters = 0;
        for (int at = 0; at < text.Length;)
        {
            at = FindNextEnd(text, at, out bool isTag);
            if (!isTag) letters++;
        }
        return letters;
    }

    /// <summary>The text up to the given letter, together with the tags that follow it at once.</summary>
    public static string TakeFirst(string text, int letters)
    {
        int at = 0;
        while (at < text.Length)
        {
            int next = FindNextEnd(text, at, out bool isTag);
            if (!isTag && --letters < 0) break;
            at = next;
        }
        return at == text.Length ? text : text[..at];
    }

    /// <summary>Where the letter or tag ends that starts at a place of the text.</summary>
    static int FindNextEnd(string text, int at, out bool isTag)
    {
        int end = text[at] == '<' ? TagReader.EndOfTag(text, at) : -1;
        isTag = end > 0;
        if (isTag) return end + 1;
        return at + (char.IsHighSurrogate(text[at]) && at + 1 < text.Length ? 2 : 1);
    }
}
