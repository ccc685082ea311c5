/*
 * Damages save files with plain file calls and checks what SaveStore makes of them. Save writes
 * only the file, SaveSafely also a ".backup" beside it. Has reports damage as a SaveException,
 * while LoadSafely turns to the backup, then to the given default, and sets the damaged file aside
 * as ".damaged".
 */
namespace Quenvar.Tests;

/// <summary>Files that were cut off, changed or lost, and what is left of a game then.</summary>
public sealed class DamagedSaveTests : WorldWithSaves
{
    const string PlayerFile = "player";

    static readonly SaveEncryption Secret = SaveEncryption.Encrypted("sesame");

    [Fact]
    public void An_unreadable_file_is_an_error_even_when_only_asked_whether_it_holds_a_value()
    {
        SaveStore.Save("a", "secret", 1, Secret);
        SaveStore.Save("a", "plain", 1);
        // SaveSafely leaves a backup, so the deleted file counts as lost and not as never saved,
        // for which Has would answer false.
        SaveStore.SaveSafely("a", "lost", 1);
        File.Delete(PathOf("lost"));
        Assert.Throws<SaveException>(() => SaveStore.Has("a", "secret", SaveEncryption.Encrypted("wrong")));
        Assert.Throws<SaveException>(() => SaveStore.Has("a", "secret", SaveEncryption.Plain));
        Assert.Throws<SaveException>(() => SaveStore.Has("a", "plain", Secret));
        Assert.Throws<SaveException>(() => SaveStore.Has("a", "lost"));
        Assert.True(SaveStore.Has("a", "secret", Secret));
    }

    [Fact]
    public void A_file_cut_in_half_is_replaced_by_its_backup_and_kept_aside()
    {
        SaveStore.SaveSafely("coins", PlayerFile, 100);
        string half = CutInHalf();
        Restart();
        Assert.Throws<SaveException>(() => SaveStore.Has("coins", PlayerFile));
        Assert.Equal(100, SaveStore.LoadSafely("coins", PlayerFile, 0));
        Assert.Equal(half, File.ReadAllText(PathOf(PlayerFile + ".damaged")));
    }

    [Fact]
    public void A_repaired_file_keeps_all_its_values_when_one_is_saved()
    {
        // "other" goes in first, so the backup that SaveSafely writes holds the whole file and not
        // just "coins"; otherwise the repair would lose it.
        SaveStore.Save("other", PlayerFile, "kept");
        SaveStore.SaveSafely("coins", PlayerFile, 100);
        CutInHalf();
        Restart();
        SaveStore.LoadSafely("coins", PlayerFile, 0);
        Assert.True(SaveStore.SaveSafely("coins", PlayerFile, 101));
        Assert.Equal((101, "kept"), (SaveStore.Load("coins", PlayerFile, 0), SaveStore.Load("other", PlayerFile, "")));
        // The backup must follow to 101 and not stay at the 100 it was repaired from.
        Assert.Contains("101", File.ReadAllText(PathOf(PlayerFile + ".backup")));
    }

    [Fact]
    public void Without_a_usable_backup_the_default_counts_and_the_next_save_works()
    {
        SaveStore.SaveSafely("coins", PlayerFile, 100);
        // Both copies are unusable, an empty file and a lone brace, so only the default 7 is left.
        File.WriteAllText(PathOf(PlayerFile), "");
        File.WriteAllText(PathOf(PlayerFile + ".backup"), "{");
        Assert.Equal(7, SaveStore.LoadSafely("coins", PlayerFile, 7));
        SaveStore.SaveSafely("coins", PlayerFile, 8);
        Assert.Equal(8, SaveStore.Load("coins", PlayerFile, 0));
    }

    [Fact]
    public void What_is_damaged_twice_is_kept_twice()
    {
        for (int i = 0; i < 2; i++)
        {
            SaveStore.SaveSafely("coins", PlayerFile, 100 + i);
            CutInHalf();
            Restart();
            Assert.Equal(100 + i, SaveStore.LoadSafely("coins", PlayerFile, 0));
        }
        // The second damaged file needs a name of its own; the pattern ends in * to find both.
        Assert.Equal(2, Directory.GetFiles(Folders.Saves, "*.damaged*").Length);
    }

    [Fact]
    public void A_single_damaged_value_is_taken_from_the_backup()
    {
        SaveStore.SaveSafely("coins", PlayerFile, 100);
        // The file is whole, but "coins" is now text, so loading it as a number fails for this
        // value alone.
        SaveStore.Save("coins", PlayerFile, "many"); // leaves the backup
        Assert.Equal(100, SaveStore.LoadSafely("coins", PlayerFile, 7));
        Assert.Empty(SaveStore.LostFiles);
    }

    /// <summary>As a shop does for each of its cards.</summary>
    [Fact]
    public void A_damaged_value_that_is_asked_for_again_is_kept_aside_and_reported_once()
    {
        SaveStore.Save("coins", PlayerFile, "many");
        for (int i = 0; i < 3; i++) Assert.Equal(7, SaveStore.LoadSafely("coins", PlayerFile, 7));
        Assert.Equal([PathOf(PlayerFile + ".damaged")], Directory.GetFiles(Folders.Saves, "*.damaged*"));
        Assert.Single(SaveStore.LostFiles);
    }

    /// <summary>
    /// Keeps the first half of the text, rounded down, and returns it so that a test can compare it
    /// with the copy set aside.
    /// </summary>
    string CutInHalf()
    {
        string whole = File.ReadAllText(PathOf(PlayerFile)), half = whole[..(whole.Length / 2)];
        File.WriteAllText(PathOf(PlayerFile), half);
        return half;
    }
}
