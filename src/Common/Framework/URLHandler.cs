namespace PlovikStudio.Utilities;

/// <summary>Starts mails in the player's own mail program.</summary>
public static class URLHandler
{
    /// <summary>Opens a new mail. The address is escaped, so it can't bring further recipients or texts with it.</summary>
    public static void SendEmail(string address, string subject, string body) =>
        App.OpenAddress($"mailto:{EscapeUrl(address).Replace("%40", "@")}?subject={EscapeUrl(subject)}&body={EscapeUrl(body)}");

    public static string EscapeUrl(string text) => Uri.EscapeDataString(text);
}
