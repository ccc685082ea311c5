using System.Text.RegularExpressions;

namespace ZandrelSDK;

/// <summary>Keeps what nobody else may know out of log lines.</summary>
static class Secrets
{
    static readonly Regex PushToken = new("""(\\*"devicePushToken\\*":\\*")[^"\\]*""");

    /// <summary>Of what a server says; it may say megabytes.</summary>
    const int LongestReply = 2000;

    /// <summary>Blanks the token for push messages, also where the payload is a text inside a text.</summary>
    public static string Hide(string json) => PushToken.Replace(json, "$1");

    /// <summary>The same for what came back, which may repeat what was sent.</summary>
    public static string HideReply(string text) => Hide(text.Length > LongestReply ? $"{text.AsSpan(0, LongestReply)}..." : text);
}
