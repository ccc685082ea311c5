using ZandrelSDK;

namespace PlovikStudio.Utilities;

/// <summary>What the settings panel tells about this program, and the way out of it.</summary>
public static class ApplicationUtils
{
    public static bool isQuitting => App.IsQuitting;

    /// <summary>Version and build of the program.</summary>
    public static string GetAppBundledVersion() => $"{App.Version}({App.BuildNumber})";

    /// <summary>The beginning of a mail to the makers, which tells them about this program.</summary>
    public static string GetAppBulkInfo() =>
        "Enter your message here.\n\n\n\n\n\n\n" +
        "\n\n---DO NOT CHANGE INFO BELOW---\n" +
        $"Game Name: {App.ProductName}\n" +
        $"Game Version: {Zandrel.GetAppVersion()}({Zandrel.GetAppBuildNumber()})\n" +
        $"Zandrel ID: {Zandrel.ZandrelId}\n" +
        $"IDFV: {Zandrel.VendorId}\n";

    public static void QuitApplication() => App.Host?.Quit();
}
