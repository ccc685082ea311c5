using System.Text.RegularExpressions;

namespace ZandrelSDK;

/// <summary>Keeps what nobody else may know out of log lines.</summary>
static class Secrets
{
    static readonly Regex PushToken = new("""(\\*"devicePushToken\\*":\\*")[^"\\]*""");

    /// <summary>Blanks the token for push messages, also where the payload is a text inside a text.</summary>
    public static string Hide(string json) => PushToken.Replace(json, "$1");
}
