using System.Text.RegularExpressions;

namespace Quenvar.Sdk;

/// <summary>Keeps what nobody else may know out of log lines.</summary>
static class SecretFilter
{
    static readonly Regex TokenPattern = new("""(\\*"\w*[Tt]oken\\*"\s*:\s*\\*")[^"\\]*""");

    /// <summary>Characters of a server's reply that are logged at most; it may say megabytes.</summary>
    const int MaxReplyCharacters = 2000;

    /// <summary>Blanks tokens, such as the one for push messages, also where the payload is a text inside a text.</summary>
    public static string HideTokens(string json) => TokenPattern.Replace(json, "$1");

    /// <summary>Blanks tokens in what came back, which may repeat what was sent, and cuts it short.</summary>
    public static string CleanReplyForLog(string text) =>
        HideTokens(text.Length > MaxReplyCharacters ? $"{text.AsSpan(0, MaxReplyCharacters)}..." : text);
}
