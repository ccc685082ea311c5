/*
 * Breaks the save files of a game in various ways and checks what is left on disk and which notice
 * appears. Most of it goes alike: a first run leaves a save behind, something is damaged or
 * blocked, and a further start shows how the game copes. A game that can't be opened stops at an
 * object named "Locked", while damaged files and failing saves are told by the popups of
 * FileNotices.
 */
namespace Quenvar.Tests;

/// <summary>Files that can't be read or written: nothing of the player's is lost, and he hears of it.</summary>
public sealed class FileNoticeTests : GameRun
{
    const string RightSettings = """{ "savePassword": "sesame" }""";

    [Fact]
    public void An_encrypted_game_is_not_touched_until_its_password_is_there()
    {
        Start(RightSettings);
        WalkTheFirstStep();
        Restart(RightSettings);
        // Taken after the second start, so that whatever a start with the right password writes is
        // already in it.
        var before = ReadSaves();
        Assert.NotEmpty(before);
        // A wrong password, none at all, and settings that can't be parsed because of the doubled
        // comma.
        foreach (string settings in new[] { """{ "savePassword": "open" }""", "{}", """{ "savePassword": "sesame",, }""" })
        {
            Restart(settings);
            // Gives a game that went on by mistake the time to overwrite something.
            World.Run(3);
            Assert.True(Scenes.FindByName("Locked"));
            Assert.Equal(before, ReadSaves());
        }
        Restart(RightSettings);
        WalkTheFirstStep();
        // It is true after a very first start, so false shows that the old game was loaded and no
        // new one begun.
        Assert.False(PersistManager.Instance.IsFirstOpen);
    }

    /// <summary>Such as after a start as another user.</summary>
    [Fact]
    public void A_game_that_cannot_be_read_is_not_replaced_by_a_new_one()
    {
        Start();
        WalkTheFirstStep();
        // The game has to end before its file is moved, or it could write a new one.
        World.Dispose();
        string path = Path.Combine(Folder, "saves", "PersistData"), aside = Path.Combine(Folder, "aside");
        File.Move(path, aside);
        File.CreateSymbolicLink(path, path); // nobody can read that, whatever his rights
        Start();
        World.Run(3);
        Assert.True(Scenes.FindByName("Locked"));
        // Removes only the link; the save itself has been lying aside.
        File.Delete(path);
        File.Move(aside, path);
        Restart();
        WalkTheFirstStep();
        Assert.False(PersistManager.Instance.IsFirstOpen);
    }

    [Fact]
    public void A_player_hears_which_damaged_files_were_kept()
    {
        Start();
        WalkTheFirstStep();
        World.Dispose();
        // The backup is broken too, so that there is nothing left to fall back on.
        foreach (string name in new[] { "PersistData", "PersistData.backup" }) File.WriteAllText(Path.Combine(Folder, "saves", name), "{");
        Start();
        WaitForGame();
        World.Run(1);
        var notices = Scenes.FindFirst<FileNotices>()!;
        Assert.Equal((Popup.State.Showing, "PersistData.damaged, PersistData.backup.damaged"), (notices.lostSaves.state, notices.lostFiles.Text));
    }

    /// <summary>The store remembers it also where the answer came too late, or the game died before it was saved.</summary>
    [Fact]
    public void What_the_store_has_sold_is_the_players_at_the_next_start()
    {
        Start();
        WaitForGame();
        // Writes the ids straight into the store's record without handing out any prize, so that
        // only the next start can do that.
        SaveStore.SaveSafely("store_owned", "store_owned", new List<string>
        {
            Products.Of("nc_adopt_me").Prize.basicProductContainer!.productId, Products.Of("fairy_pack").Prize.basicProductContainer!.productId,
        });
        Restart();
        WaitForGame();
        var wardrobe = InventoryController.Instance.wearingData;
        Assert.True(wardrobe.HasBought(Pets.Stray.Id) && wardrobe.HasBought("Fairy"));
    }

    [Fact]
    public void A_player_whose_game_cannot_be_saved_hears_it_once()
    {
        Start();
        WalkTheFirstStep();
        var popup = Scenes.FindFirst<FileNotices>()!.failingSaves;
        World.FailNextWrite();
        PersistManager.Instance.SaveDataInstantly(); // the second try succeeds
        World.Run(1);
        // A single failure is made good within the same save and isn't worth a notice.
        Assert.Equal(Popup.State.Hidden, popup.state);

        // A folder that bears the name of the temporary file makes the second try fail like the
        // first.
        string blocked = Path.Combine(Folders.Saves, "PersistData.tmp");
        Directory.CreateDirectory(blocked);
        World.Expect("Saving \"PersistData\": UnauthorizedAccessException");
        // Both rounds fail to save, but only round 0 may show the popup. It is hidden in between,
        // so that in round 1 it would have to open anew to be seen.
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

    /// <summary>
    /// File names with their contents as hex, so that a comparison notices changed, added and
    /// missing files.
    /// </summary>
    static Dictionary<string, string> ReadSaves() =>
        Directory.GetFiles(Folders.Saves).ToDictionary(path => Path.GetFileName(path), path => Convert.ToHexString(File.ReadAllBytes(path)));
}
