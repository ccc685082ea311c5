namespace Quenvar.Engine;

/// <summary>The tags in texts, such as <c>&lt;color=red&gt;</c>.</summary>
public static class Markup
{
    /// <summary>For texts of strangers. What looks like a tag only after another one is gone goes, too.</summary>
    public static string Remove(string text)
    {
        for (int start = text.IndexOf('<'); start >= 0; start = start < text.Length ? text.IndexOf('<', start) : -1)
        {
            if (TagReader.EndOfTag(text, start) is var end and > 0)
            {
                text = text.Remove(start, end + 1 - start);
                start = 0;
            }
            else start++;
        }
        return text;
    }
}
