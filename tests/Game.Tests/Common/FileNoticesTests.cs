/*
 * Breaks saves on disk or makes writes fail in a running game, then watches which of the two
 * popups of FileNotices shows up. Each test first plays a little through StartAndWalk.
 */
namespace Quenvar.Tests;

/// <summary>Whoever plays hears of files that can't be read or written.</summary>
public sealed class FileNoticesTests : GameRun
{
    static Popup FailureNotice => Scenes.FindFirst<FileNotices>()!.failingSavesPopup;

    [Fact]
    public void A_player_hears_which_damaged_files_were_kept()
    {
        StartAndWalk();
        // The game is closed before its files are damaged, so that it can't write over them any
        // more.
        World.Dispose();
        // The backup is broken too, as a good one could stand in for the save.
        foreach (string name in new[] { "PersistData", "PersistData.backup" }) File.WriteAllText(Path.Combine(Folder, "saves", name), "{");
        Start();
        WaitForGame();
        var notices = Scenes.FindFirst<FileNotices>()!;
        World.WaitUntil(() => notices.lostSavesPopup.state == Popup.State.Showing, 1);
        Assert.Equal("PersistData.damaged, PersistData.backup.damaged", notices.lostFilesText.Text);
    }

    [Fact]
    public void A_write_that_succeeds_at_the_second_try_troubles_nobody()
    {
        StartAndWalk();
        World.FailNextWrite();
        PersistManager.Instance.SaveDataInstantly();
        World.AssertStays(() => FailureNotice.state == Popup.State.Hidden, 1);
    }

    [Fact]
    public void A_player_whose_game_cannot_be_saved_hears_it_once()
    {
        StartAndWalk();
        // A folder under the name of the temporary file makes every try fail, unlike the single
        // failure above.
        string blocked = Path.Combine(Folders.Saves, "PersistData.tmp");
        Directory.CreateDirectory(blocked);
        World.ExpectError("Saving \"PersistData\": UnauthorizedAccessException");
        PersistManager.Instance.SaveDataInstantly();
        World.WaitUntil(() => FailureNotice.state == Popup.State.Showing, 1);
        // The popup has to be hidden first, or a second notice could not be told from the first.
        FailureNotice.Hide();
        PersistManager.Instance.SaveDataInstantly();
        World.AssertStays(() => FailureNotice.state == Popup.State.Hidden, 1);
        Directory.Delete(blocked);
    }
}
