/*
 * Rewrites names in snake case or Pascal case in one pass over the characters, independent of the
 * player's culture.
 */
using System.Text;

namespace ZandrelSDK;

/// <summary>The two ways in which names are written.</summary>
public static class StringExtensions
{
    public static string ToSnakeCase(this string text)
    {
        var made = new StringBuilder(text.Length + 4);
        for (int i = 0; i < text.Length; i++)
        {
            char letter = text[i];
            // The first character has none before it to compare with, so it is only lowered and
            // gets no underscore in front.
            if (i > 0)
            {
                char before = text[i - 1];
                if (letter == '-' || char.IsWhiteSpace(letter))
                {
                    made.Append('_');
                    continue;
                }
                // A capital after another capital opens no new word: "maxHP" gives "max_hp".
                bool isNewWord = before != '_' && char.IsUpper(letter) && !char.IsUpper(before);
                bool isNumber = char.IsDigit(letter) && (char.IsLetter(before) || before == '_');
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
            // Separators are dropped and only mark the next letter as a capital, so several in a
            // row act as one.
            if (letter is ' ' or '_') isFirst = true;
            else
            {
                made.Append(isFirst ? char.ToUpperInvariant(letter) : char.ToLowerInvariant(letter));
                isFirst = false;
            }
        }
        return made.ToString();
    }
}
