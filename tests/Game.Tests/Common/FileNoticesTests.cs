namespace Quenvar.Tests;

/// <summary>Whoever plays hears of files that can't be read or written.</summary>
public sealed class FileNoticesTests : GameRun
{
    [Fact]
    public void A_player_hears_which_damaged_files_were_kept()
    {
        StartAndWalk();
        World.Dispose();
        foreach (string name in new[] { "PersistData", "PersistData.backup" }) File.WriteAllText(Path.Combine(Folder, "saves", name), "{");
        Start();
        WaitForGame();
        World.Run(1);
        var notices = Scenes.FindFirst<FileNotices>()!;
        Assert.Equal((Popup.State.Showing, "PersistData.damaged, PersistData.backup.damaged"),
            (notices.lostSavesPopup.state, notices.lostFilesText.Text));
    }

    [Fact]
    public void A_player_whose_game_cannot_be_saved_hears_it_once()
    {
        StartAndWalk();
        var popup = Scenes.FindFirst<FileNotices>()!.failingSavesPopup;
        World.FailNextWrite();
        PersistManager.Instance.SaveDataInstantly(); // the second try succeeds
        World.Run(1);
        Assert.Equal(Popup.State.Hidden, popup.state);

        string blocked = Path.Combine(Folders.Saves, "PersistData.tmp");
        Directory.CreateDirectory(blocked);
        World.ExpectError("Saving \"PersistData\": UnauthorizedAccessException");
        for (int i = 0; i < 2; i++)
        {
            PersistManager.Instance.SaveDataInstantly();
            World.Run(1);
            Assert.Equal(i == 0, popup.state == Popup.State.Showing);
            popup.Hide();
            World.Run(1);
        }
        Directory.Delete(blocked);
    }
}
