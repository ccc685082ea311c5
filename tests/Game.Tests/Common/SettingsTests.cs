namespace Quenvar.Tests;

public sealed class SettingsTests : WorldWithSaves
{
    static string FilePath => Path.Combine(Folders.Data, "settings.json");

    [Fact]
    public void The_first_start_writes_all_settings_and_only_their_owner_can_read_them()
    {
        Settings.Load(["first_sale"]);
        string text = File.ReadAllText(FilePath);
        foreach (string key in new[]
        {
            "\"productTitle\": \"Quenvar\"", "\"savePassword\": \"\"", "\"renderQuality\": \"auto\"",
            "\"saveFolder\"", "\"first_sale\": \"\"", "\"remoteConfiguration\"", "\"delaySeconds\": 0",
        })
            Assert.Contains(key, text);
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(FilePath));
    }

    [Fact]
    public void Settings_that_are_given_count_and_the_rest_keep_their_defaults()
    {
        string file = FilePath, folder = Path.Combine(Folders.Data, "other").Replace('\\', '/');
        File.WriteAllText(file, $$"""
            { "renderQuality": "low", "later": [1], "dataFolder": "{{folder}}", "saveFolder": "elsewhere",
              "services": { "ads": { "answers": ["closed"] } } }
            """);
        Settings.Load([]);
        var settings = Settings.Current;
        Assert.Equal((Path.GetFullPath(folder), file), (Folders.Data, Settings.FilePath));
        Assert.Equal((QualityChoice.Low, "Quenvar", "closed", "elsewhere"),
            (settings.RenderQuality, settings.ProductTitle, settings.Services.Ads.Answers[0], Path.GetFileName(Folders.Saves)));
        Assert.Contains("later", File.ReadAllText(file));
    }

    [Fact]
    public void Servers_to_which_secrets_would_travel_openly_are_left_out()
    {
        File.WriteAllText(FilePath, """
            { "zandrel": { "address": "http://example.com" }, "configurationAddress": "https://me:word@example.com",
              "tournament": { "address": "http://example.com" } }
            """);
        Settings.Load([]);
        Assert.Equal(("", "", ""), (Settings.Current.Zandrel.address, Settings.Current.ConfigurationAddress, Settings.Current.Tournament.Address));
        Assert.False(Settings.Current.TellsOfPlayer);
    }

    [Theory]
    [InlineData("{ \"renderQuality\": ")]
    [InlineData("{ \"renderQuality\": \"splendid\" }")]
    [InlineData("{ \"services\": null }")]
    [InlineData("null")]
    public void A_damaged_settings_file_stays_as_it_is_and_defaults_count(string text)
    {
        File.WriteAllText(FilePath, text);
        Settings.Load([]);
        Assert.Equal(QualityChoice.Auto, Settings.Current.RenderQuality);
        Assert.Equal(text, File.ReadAllText(FilePath));
        Assert.NotEmpty(Settings.Mistake);
    }
}
