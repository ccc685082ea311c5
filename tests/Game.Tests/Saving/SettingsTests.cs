/*
 * Checks how Settings.Load treats settings.json: it creates a missing file, fills gaps with
 * defaults and sets a damaged file aside. The tests prepare the file or leave it out, call Load
 * and then look at Settings.Current, the text on disk or both.
 */
using Quenvar.Engine;
using Quenvar.Game;

namespace Quenvar.Tests.Saving;

public sealed class SettingsTests : SaveWorld
{
    static string FilePath => Path.Combine(Folders.Data, "settings.json");

    [Fact]
    public void TheFirstStartWritesEveryKeyForTheOwnerAlone()
    {
        Settings.Load();
        string text = File.ReadAllText(FilePath);
        foreach (string key in new[] { "\"productTitle\": \"Quenvar\"", "\"savePassword\": \"\"", "\"renderQuality\": \"auto\"", "\"saveFolder\"", "\"remoteConfiguration\"", "\"delaySeconds\": 0" })
            Assert.Contains(key, text);
        // Windows has no Unix file mode, and asking for it there throws.
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(FilePath));
    }

    [Fact]
    public void WhatIsGivenCountsAndTheRestKeepsItsDefault()
    {
        File.WriteAllText(FilePath, """{ "renderQuality": "low", "later": [1], "services": { "ads": { "answers": ["closed"] } } }""");
        Settings.Load();
        Assert.Equal((QualityChoice.Low, "Quenvar", "closed"), (Settings.Current.RenderQuality, Settings.Current.ProductTitle, Settings.Current.Services.Ads.Answers[0]));
        // The settings have no use for the key "later", but loading must not drop it from the
        // file.
        Assert.Contains("later", File.ReadAllText(FilePath));
    }

    /// <summary>
    /// Text that breaks off, an unknown choice, null for a section and null for the whole count as
    /// damage alike.
    /// </summary>
    [Theory]
    [InlineData("{ \"renderQuality\": ")]
    [InlineData("{ \"renderQuality\": \"splendid\" }")]
    [InlineData("{ \"services\": null }")]
    [InlineData("null")]
    public void ADamagedFileIsKeptAsideForDefaults(string text)
    {
        File.WriteAllText(FilePath, text);
        Settings.Load();
        Assert.Equal(QualityChoice.Auto, Settings.Current.RenderQuality);
        // The old text must survive unchanged under the new name, while a fresh file with the
        // known keys takes its place.
        Assert.Equal(text, File.ReadAllText(FilePath + ".damaged"));
        Assert.Contains("renderQuality", File.ReadAllText(FilePath));
    }
}
