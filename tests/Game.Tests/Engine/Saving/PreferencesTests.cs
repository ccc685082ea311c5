/*
 * Checks that preferences outlive a restart and cope with a damaged, held or failing file. What
 * was set reaches preferences.json in Folders.Data at the latest with a Restart; Flush asks for it
 * earlier.
 */
namespace Quenvar.Tests;

public sealed class PreferencesTests : WorldWithSaves
{
    static string FilePath => Path.Combine(Folders.Data, "preferences.json");

    [Fact]
    public void What_a_player_prefers_is_the_same_after_a_restart()
    {
        Preferences.SetText("name", "Ada");
        Preferences.SetInt("size", 3);
        Preferences.SetInt("gone", 1);
        Preferences.Delete("gone");
        Restart();
        Assert.Equal(("Ada", 3, false), (Preferences.GetText("name"), Preferences.GetInt("size"), Preferences.Has("gone")));
    }

    [Fact]
    public void Damaged_preferences_are_kept_aside_and_begin_anew()
    {
        // The text breaks off after the colon, so there is no value to read and the default
        // counts.
        File.WriteAllText(FilePath, "{ \"name\":");
        Assert.Equal("nobody", Preferences.GetText("name", "nobody"));
        Preferences.SetText("name", "Ada");
        Restart();
        Assert.Equal("Ada", Preferences.GetText("name"));
        Assert.Equal("{ \"name\":", File.ReadAllText(FilePath + ".damaged"));
    }

    [Fact]
    public void Preferences_that_another_program_holds_stay_as_they_are()
    {
        Preferences.SetText("name", "Ada");
        Restart();
        // FileShare.None keeps everybody else out. The file is free again before Restart, and even
        // then "Eve" must not overwrite what could not be read.
        using (new FileStream(FilePath, FileMode.Open, FileAccess.ReadWrite, FileShare.None)) Preferences.SetText("name", "Eve");
        Restart();
        Assert.Equal("Ada", Preferences.GetText("name"));
    }

    [Fact]
    public void Preferences_that_could_not_be_written_are_written_the_next_time()
    {
        Preferences.SetText("name", "Ada");
        // The flush fails and leaves no file, so the value must stay pending until Restart writes
        // it.
        World.FailNextWrite();
        Preferences.Flush();
        Assert.False(File.Exists(FilePath));
        Restart();
        Assert.Equal("Ada", Preferences.GetText("name"));
    }
}
