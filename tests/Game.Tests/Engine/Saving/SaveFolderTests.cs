/*
 * Tests the save folder as a whole: who claims it, whether the game in it can be read, and what
 * erasing removes. TryClaim takes the folder for one program through a file in it. FindUnreadable
 * returns the path that keeps a game from being read, or null. EraseEverything deletes what
 * belongs to the game, after which further saves are ignored, and must leave the files of others
 * alone.
 */
namespace Quenvar.Tests;

/// <summary>The folder of saves as a whole: who has it, and what is left when it is erased.</summary>
public sealed class SaveFolderTests : WorldWithSaves
{
    const string PlayerFile = "player";

    public static TheoryData<string> FoldersOfOthers => ["", Path.GetFullPath("/"), Environment.GetFolderPath(Environment.SpecialFolder.UserProfile)];

    [Fact]
    public void Only_one_program_gets_the_save_folder_and_a_killed_one_gives_it_back()
    {
        Assert.True(SaveStore.TryClaim());
        string claim = Assert.Single(Directory.GetFiles(Folders.Saves));
        Restart();
        // An exclusive handle on the claim file plays another program that still runs. Once it
        // closes, the file is still there but held by nobody, as after a kill, and the next claim
        // succeeds.
        using (new FileStream(claim, FileMode.Open, FileAccess.ReadWrite, FileShare.None)) Assert.False(SaveStore.TryClaim());
        Assert.True(SaveStore.TryClaim());
    }

    [Fact]
    public void A_folder_that_was_only_claimed_holds_no_game()
    {
        Assert.True(SaveStore.TryClaim());
        Assert.True(SaveStore.IsEmpty);
        SaveStore.Save("coins", 5);
        Assert.False(SaveStore.IsEmpty);
    }

    /// <summary>Whoever has forgotten his password is asked before a new game begins.</summary>
    [Fact]
    public void A_game_is_locked_if_the_password_opens_none_of_its_files()
    {
        SaveEncryption right = SaveEncryption.Encrypted("sesame"), wrong = SaveEncryption.Encrypted("simsim");
        SaveStore.Save("it", "open", 1);
        // A plain file needs no password, so a folder with nothing else is not locked.
        Assert.False(SaveStore.IsLocked(wrong));
        SaveStore.Save("it", PlayerFile, 1, right);
        // Now one file is encrypted. That the plain one can still be read does not help the wrong
        // password.
        Assert.Equal((true, false), (SaveStore.IsLocked(wrong), SaveStore.IsLocked(right)));
    }

    [Fact]
    public void A_folder_that_vanishes_is_written_again_with_all_that_was_in_it()
    {
        if (OperatingSystem.IsWindows()) return; // nobody can delete it there while the game runs
        SaveStore.SaveSafely("coins", PlayerFile, 5);
        Restart();
        Assert.True(SaveStore.TryClaim());
        Assert.Null(SaveStore.FindUnreadable());
        SaveStore.WritesInBackground = true;
        Directory.Delete(Folders.Saves, true);
        // Only "steps" is saved after the folder is gone, so "coins" can come back only from what
        // the store still has in memory.
        SaveStore.SaveSafely("steps", "walk", 7);
        Restart();
        Assert.Equal((5, 7), (SaveStore.Load("coins", PlayerFile, 0), SaveStore.Load("steps", "walk", 0)));
    }

    [Fact]
    public void A_huge_file_of_somebody_else_is_not_read()
    {
        SaveStore.Save("coins", 5);
        // 3L << 30 is 3 GiB, or 3,221,225,472 bytes, more than the 2,147,483,647 that an int can
        // count; without the L the shift itself would overflow.
        using (var film = File.Create(Path.Combine(Folders.Saves, "film"))) film.SetLength(3L << 30); // more than can be read at once
        Assert.Null(SaveStore.FindUnreadable());
    }

    /// <summary>Whoever began a new game instead would overwrite the old one.</summary>
    [Theory]
    [InlineData("saves/player")]
    [InlineData("preferences.json")]
    public void A_file_that_cannot_be_read_is_named_before_a_game_begins(string file)
    {
        SaveStore.Save("coins", 5);
        // GetFullPath gives the slash in "saves/player" the form of the platform, so that the path
        // can equal the one FindUnreadable returns.
        string path = Path.GetFullPath(Path.Combine(Folders.Data, file));
        // Stays open until the method ends, so the assertion runs while nobody else can open the
        // file.
        using var holder = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None);
        Assert.Equal(path, SaveStore.FindUnreadable());
    }

    /// <summary>Its drive may not be there: what began meanwhile would overwrite the game on it later.</summary>
    [Fact]
    public void A_chosen_folder_that_cannot_be_made_counts_as_unreadable()
    {
        string missingDrive = Path.Combine(Folders.Data, "drive");
        File.WriteAllText(missingDrive, ""); // in which there can be no folder either
        Folders.Saves = Path.Combine(missingDrive, "game");
        // The claim still succeeds; it is FindUnreadable that reports the folder.
        Assert.True(SaveStore.TryClaim());
        Assert.Equal(Folders.Saves, SaveStore.FindUnreadable());
    }

    [Fact]
    public void Erasing_a_folder_that_its_owner_chose_leaves_his_other_files()
    {
        // Names that come close to those of saves, such as a .backup with no file of its name
        // beside it.
        string[] others = ["letter.txt", "notes.json", "photo.jpg.backup"];
        Folders.Saves = Path.Combine(Folders.Data, "documents");
        SaveStore.SaveSafely("coins", PlayerFile, 5);
        // This save is damaged next, so erasing must know it as the game's own though its text
        // can't be read.
        SaveStore.SaveSafely("coins", "hurt", 5);
        File.WriteAllText(PathOf("hurt"), "{");
        foreach (string other in others) File.WriteAllText(PathOf(other), """{ "name": "Ada" }""");
        Directory.CreateDirectory(PathOf("holiday"));
        SaveStore.EraseEverything();
        // Directory listings have no fixed order, so both sides are sorted.
        Assert.Equal([.. others.Append("holiday").Order()], Directory.GetFileSystemEntries(Folders.Saves).Select(Path.GetFileName).Order());
    }

    [Fact]
    public void Erasing_leaves_nothing_of_the_game_but_its_preferences()
    {
        Preferences.SetText("name", "Ada");
        SaveStore.SaveSafely("coins", PlayerFile, 5);
        new SaveSubfolder("reports").Write("today", "5");
        SaveStore.EraseEverything();
        Restart();
        Assert.Empty(Directory.GetFileSystemEntries(Folders.Saves));
        Assert.Equal("Ada", Preferences.GetText("name"));
    }

    [Fact]
    public void After_erasing_nobody_writes_back_what_he_still_remembers()
    {
        // Erasing comes first: the saves after it stand for objects that still hold old values,
        // and all three ways of writing must leave nothing behind.
        SaveStore.EraseEverything();
        SaveStore.SaveSafely("coins", PlayerFile, 5);
        SaveStore.Save("coins", 5);
        new SaveSubfolder("reports").Write("today", "5");
        Restart();
        Assert.True(SaveStore.IsEmpty);
        Assert.False(Directory.Exists(PathOf("reports")));
    }

    [Fact]
    public void Erasing_removes_a_link_and_not_what_it_leads_to()
    {
        if (OperatingSystem.IsWindows()) return; // only administrators make links there
        string outside = Path.Combine(Folders.Data, "outside");
        Directory.CreateDirectory(outside);
        File.WriteAllText(Path.Combine(outside, "photo"), "");
        SaveStore.Save("coins", 5);
        Directory.CreateSymbolicLink(PathOf("link"), outside);
        SaveStore.EraseEverything();
        Assert.False(Directory.Exists(PathOf("link")));
        Assert.True(File.Exists(Path.Combine(outside, "photo")));
    }

    [Theory, MemberData(nameof(FoldersOfOthers))]
    public void A_folder_that_holds_more_than_saves_is_never_erased(string folder) =>
        Assert.Throws<InvalidOperationException>(() => SaveFiles.ThrowUnlessErasable(folder));

    [Fact]
    public void The_folder_of_all_data_is_never_erased() =>
        Assert.Throws<InvalidOperationException>(() => SaveFiles.ThrowUnlessErasable(Folders.Data));
}
