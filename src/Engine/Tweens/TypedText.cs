namespace Quenvar.Engine;

/// <summary>Cuts a text with tags at a number of visible letters.</summary>
static class TypedText
{
    public static int Letters(string text)
    {
        int letters = 0;
        for (int at = 0; at < text.Length; at = Next(text, at)) letters += IsTag(text, at) ? 0 : 1;
        return letters;
    }

    /// <summary>The text up to the given letter, together with the tags that follow it at once.</summary>
    public static string First(string text, int letters)
    {
        int at = 0;
        while (at < text.Length)
        {
            if (!IsTag(text, at) && --letters < 0) break;
            at = Next(text, at);
        }
        return at == text.Length ? text : text[..at];
    }

    static bool IsTag(string text, int at) => text[at] == '<' && text.IndexOf('>', at) > 0;

    static int Next(string text, int at) =>
        IsTag(text, at) ? text.IndexOf('>', at) + 1 : at + (char.IsHighSurrogate(text[at]) && at + 1 < text.Length ? 2 : 1);
}
