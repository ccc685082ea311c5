/*
 * Starts the game over saves that it cannot open and checks that it stops at the Locked scene
 * without replacing them. Each test first plays to make saves, then starts under a bad condition
 * and at last restarts properly, where IsFirstOpen must be false because the old game is still
 * there.
 */
namespace Quenvar.Tests;

/// <summary>A game that can't be opened is left as it is.</summary>
public sealed class GameProgramTests : GameRun
{
    const string RightSettings = """{ "savePassword": "sesame" }""";

    [Fact]
    public void An_encrypted_game_is_not_touched_until_its_password_is_there()
    {
        StartAndWalk(RightSettings);
        Restart(RightSettings);
        var before = ReadSaves();
        Assert.NotEmpty(before);
        // A wrong password, none at all, and the right one in JSON that the doubled comma makes
        // unreadable.
        foreach (string settings in new[] { """{ "savePassword": "open" }""", "{}", """{ "savePassword": "sesame",, }""" })
        {
            Restart(settings);
            World.WaitUntil(() => Scenes.FindByName("Locked"), 5);
            Assert.Equal(before, ReadSaves());
        }
        RestartAndWalk(RightSettings);
        Assert.False(PersistManager.Instance.IsFirstOpen);
    }

    /// <summary>Such as after a start as another user, or while another program has its files open.</summary>
    [Fact]
    public void A_game_that_cannot_be_read_is_not_replaced_by_a_new_one()
    {
        StartAndWalk();
        // The world must let go of its files before the stream can take PersistData for itself
        // alone, which then shuts out the next start.
        World.Dispose();
        using (new FileStream(Path.Combine(Folder, "saves", "PersistData"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Start();
            World.WaitUntil(() => Scenes.FindByName("Locked"), 5);
            // Written while the game is locked, this must not last: after the restart the name is
            // gone.
            Preferences.SetText("name", "Ada");
        }
        RestartAndWalk();
        Assert.Equal((false, false), (PersistManager.Instance.IsFirstOpen, Preferences.Has("name")));
    }

    /// <summary>
    /// Maps file names to their bytes as hexadecimal text, so two snapshots are equal only if no
    /// file was added, lost or changed.
    /// </summary>
    static Dictionary<string, string> ReadSaves() =>
        Directory.GetFiles(Folders.Saves).ToDictionary(path => Path.GetFileName(path), path => Convert.ToHexString(File.ReadAllBytes(path)));
}
