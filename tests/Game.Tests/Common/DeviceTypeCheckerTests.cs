/*
 * Feeds a screen size in inches through the settings file and a resolution through Screen, then
 * asks whether that makes a tablet.
 */
namespace Quenvar.Tests;

public sealed class DeviceTypeCheckerTests : WorldWithSaves
{
    /// <summary>Windows of a tablet's size get a wider view and smaller buttons.</summary>
    [Theory]
    [InlineData(1200, 1600, 6.1f, false)]
    [InlineData(1200, 1600, 10.5f, true)]
    [InlineData(1600, 1200, 10.5f, true)]
    [InlineData(1080, 2400, 10.5f, false)]
    public void A_device_is_a_tablet_if_it_is_large_and_not_long(int width, int height, float inches, bool isTablet)
    {
        // The invariant culture keeps the point in 6.1, where a local comma would break the JSON.
        File.WriteAllText(Path.Combine(Folders.Data, "settings.json"), FormattableString.Invariant($$"""{ "screenInches": {{inches}} }"""));
        Settings.Load([]);
        Screen.Resize(width, height);
        Assert.Equal(isTablet, DeviceTypeChecker.IsTablet());
    }
}
