/*
 * Saves values of many kinds and checks that they load unchanged after a restart. SaveAndRestart
 * does the round trip for records, dates and ordered lists; its callers pass a fallback that
 * differs from the value, so one that was not found can't pass for a saved one. The other tests
 * cover defaults, values of the wrong kind, file names and copies kept in memory.
 */
namespace Quenvar.Tests;

/// <summary>Values that are saved and loaded again.</summary>
public sealed class SaveStoreTests : WorldWithSaves
{
    const string PlayerFile = "player";

    static readonly SaveEncryption Secret = SaveEncryption.Encrypted("sesame");

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_record_comes_back_as_it_was(bool isEncrypted)
    {
        var player = SaveAndRestart(
            new Player { level = 7, isSoundOn = false, skin = Skin.King, pet = null, piles = [3, 1] },
            new Player(), isEncrypted ? Secret : SaveEncryption.Plain);
        // Level, sound, skin and pet differ from those of a new Player, so they must come from the
        // file; pet shows that a saved null wins over the default "cat".
        Assert.Equal((7, false, Skin.King, null, float.PositiveInfinity),
            (player.level, player.isSoundOn, player.skin, player.pet, player.longest));
        Assert.Equal([3, 1], player.piles);
        Assert.Equal(!isEncrypted, File.ReadAllText(PathOf(PlayerFile)).Contains("level"));
    }

    /// <summary>East of Greenwich the first day of the calendar can't carry its zone.</summary>
    [Theory]
    [InlineData("Asia/Tokyo")]
    [InlineData("America/Los_Angeles")]
    public void A_date_is_the_same_moment_after_a_restart(string zone)
    {
        string? usual = Environment.GetEnvironmentVariable("TZ");
        SetTimeZone(zone);
        try
        {
            var soon = new DateTime(2026, 3, 2, 8, 30, 0, DateTimeKind.Local);
            // Comparing DateTime looks at the ticks and not at the kind, so the moment saved in
            // UTC must come back as local time. In Tokyo 8:30 is 23:30 UTC of the day before, and
            // without conversion the second entry would be nine hours off.
            Assert.Equal([soon, soon, DateTime.MinValue], SaveAndRestart([soon, soon.ToUniversalTime(), DateTime.MinValue], Array.Empty<DateTime>()));
        }
        finally
        {
            // Runs even if the assertion fails, or later tests would go on in the wrong zone.
            SetTimeZone(usual);
        }
    }

    [Fact]
    public void Lists_by_key_keep_their_order_whatever_their_keys_are()
    {
        AssertComesBack(new OrderedDictionary<string, int> { ["z"] = 1, ["a"] = 2 });
        AssertComesBack(new OrderedDictionary<Skin, float> { [Skin.King] = 0.1f, [Skin.Plain] = 2 });
        AssertComesBack(new OrderedDictionary<int, string> { [9] = "nine", [-1] = "less" });
        AssertComesBack(new OrderedDictionary<float, bool> { [0.1f] = true, [-2.5f] = false });

        // The arrays of pairs are compared in order, so "z" must still come before "a" and 9
        // before -1.
        void AssertComesBack<TKey, T>(OrderedDictionary<TKey, T> saved) where TKey : notnull =>
            Assert.Equal(saved.ToArray(), SaveAndRestart(saved, []).ToArray());
    }

    [Fact]
    public void Lists_whose_keys_are_records_still_share_them_after_a_restart()
    {
        var quest = new Quest { text = "Wäsche" };
        var lists = SaveAndRestart(new QuestLists { done = { [new()] = false, [quest] = true }, shown = { [quest] = true } }, new());
        Assert.Equal([false, true], lists.done.Values);
        Assert.Equal("Wäsche", lists.done.GetAt(1).Key.text);
        // Quest does not override Equals, so two loaded copies of one quest would be different
        // keys, and looking up a key of one list in the other would fail.
        Assert.Same(lists.done.GetAt(1).Key, lists.shown.GetAt(0).Key);
    }

    [Fact]
    public void What_was_never_saved_loads_as_its_default()
    {
        Assert.Equal(5, SaveStore.Load("coins", 5));
        Assert.False(SaveStore.Has("coins"));
    }

    [Fact]
    public void What_an_older_record_does_not_know_gets_its_default()
    {
        SaveStore.Save("player", new OldPlayer());
        // The saved record has only a level of 3; the two other fields keep what new Player()
        // sets.
        var player = SaveStore.Load("player", new Player());
        Assert.Equal((3, true, "cat"), (player.level, player.isSoundOn, player.pet));
    }

    [Fact]
    public void A_value_of_another_kind_is_an_error()
    {
        SaveStore.Save("coins", 8);
        SaveStore.Save<Player?>("nobody", null);
        Assert.Throws<SaveException>(() => SaveStore.Load("coins", ""));
        Assert.Throws<SaveException>(() => SaveStore.Load("coins", 1f));
        Assert.Throws<SaveException>(() => SaveStore.Load("coins", new Player()));
        Assert.Throws<SaveException>(() => SaveStore.Load("nobody", new Player()));
        // Player and Player? are one type at run time, so what tells this call from the one above
        // is its fallback of null.
        Assert.Null(SaveStore.Load<Player?>("nobody", null));
    }

    [Theory]
    [InlineData("")]
    [InlineData("..")]
    [InlineData("../coins")]
    [InlineData("a/b")]
    public void No_name_leads_out_of_the_save_folder(string file) => Assert.Throws<ArgumentException>(() => SaveStore.Save("coins", file, 1));

    [Fact]
    public void A_file_in_memory_reaches_the_disk_only_when_written()
    {
        var copy = SaveStore.KeepInMemory(PlayerFile);
        copy.Save("steps", 4);
        // The store already answers from the copy in memory, before there is a file.
        Assert.Equal(4, SaveStore.Load("steps", PlayerFile, 0));
        Assert.False(File.Exists(PathOf(PlayerFile)));
        copy.Write();
        Restart();
        Assert.Equal(4, SaveStore.KeepInMemory(PlayerFile).Load("steps", 0));
    }

    T SaveAndRestart<T>(T value, T fallback, SaveEncryption? encryption = null)
    {
        SaveStore.Save("it", PlayerFile, value, encryption);
        Restart();
        return SaveStore.Load("it", PlayerFile, fallback, encryption);
    }

    static void SetTimeZone(string? zone)
    {
        Environment.SetEnvironmentVariable("TZ", zone);
        // TimeZoneInfo remembers the local zone, so a changed TZ counts only once that memory is
        // cleared.
        TimeZoneInfo.ClearCachedData();
    }

    enum Skin { Plain = 1, King = 11 }

    sealed class Player
    {
        public int level = 1;
        public bool isSoundOn = true;
        public float longest = float.PositiveInfinity;
        public Skin skin;
        public string? pet = "cat";
        public int[] piles = [];
        /// <summary>
        /// Computed and without a setter: saving a Player must cope with it though nothing can be
        /// loaded into it.
        /// </summary>
        public int Doubled => level * 2;
    }

    sealed class OldPlayer
    {
        public int level = 3;
    }

    sealed class Quest
    {
        public string text = "";
    }

    sealed class QuestLists
    {
        public OrderedDictionary<Quest, bool> done = [], shown = [];
    }
}
