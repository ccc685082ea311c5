namespace Quenvar.Tests;

public sealed class SaveStoreTests : WorldWithSaves
{
    const string PlayerFile = "player";

    static readonly SaveEncryption Secret = SaveEncryption.Encrypted("sesame");

    enum Skin { Plain = 1, King = 11 }

    sealed class Quest
    {
        public string text = "";
    }

    sealed class Player
    {
        public int level = 1;
        public bool isSoundOn = true;
        public float longest = float.PositiveInfinity;
        public Skin skin;
        public string? pet = "cat";
        public DateTime never = DateTime.MinValue, soon;
        public int[] piles = [];
        public OrderedDictionary<string, int> words = [];
        public OrderedDictionary<Skin, float> bySkin = [];
        public OrderedDictionary<int, DateTime> byNumber = [];
        public OrderedDictionary<float, Quest> byPrice = [];
        public OrderedDictionary<Quest, bool> done = [], shown = [];
        public int Doubled => level * 2;
    }

    sealed class OldPlayer
    {
        public int level = 3;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_record_comes_back_as_it_was(bool isEncrypted)
    {
        string? zone = Environment.GetEnvironmentVariable("TZ");
        SetTimeZone("Asia/Tokyo"); // east of Greenwich the first day of the calendar can't carry its zone
        try
        {
            var encryption = isEncrypted ? Secret : SaveEncryption.Plain;
            var quest = new Quest { text = "Wäsche" };
            var soon = new DateTime(2026, 3, 2, 8, 30, 0, DateTimeKind.Local);
            SaveStore.Save("soon", PlayerFile, soon.ToUniversalTime(), encryption);
            SaveStore.Save("p", PlayerFile, new Player
            {
                level = 7, pet = null, isSoundOn = false, skin = Skin.King, soon = soon, piles = [3, 1],
                words = { ["z"] = 1, ["a"] = 2 }, bySkin = { [Skin.King] = 0.1f, [Skin.Plain] = 2 }, byNumber = { [9] = soon, [-1] = default },
                byPrice = { [0.1f] = quest }, done = { [new()] = false, [quest] = true }, shown = { [quest] = true },
            }, encryption);
            Restart();

            Assert.Equal(soon, SaveStore.Load("soon", PlayerFile, default(DateTime), encryption));
            var player = SaveStore.Load("p", PlayerFile, new Player(), encryption);
            Assert.Equal((7, false, Skin.King, soon, default, float.PositiveInfinity),
                (player.level, player.isSoundOn, player.skin, player.soon, player.never, player.longest));
            Assert.Null(player.pet);
            Assert.Equal([3, 1], player.piles);
            Assert.Equal([new("z", 1), new("a", 2)], player.words);
            Assert.Equal([new(Skin.King, 0.1f), new(Skin.Plain, 2)], player.bySkin);
            Assert.Equal([new(9, soon), new(-1, default)], player.byNumber);
            Assert.Equal("Wäsche", player.byPrice[0.1f].text);
            Assert.Equal([false, true], player.done.Values);
            Assert.Same(player.done.GetAt(1).Key, player.shown.GetAt(0).Key);
            Assert.Equal(!isEncrypted, ReadText(PlayerFile).Contains("level"));
        }
        finally
        {
            SetTimeZone(zone);
        }
    }

    [Fact]
    public void Missing_values_load_as_defaults_and_values_of_another_type_throw()
    {
        Assert.Equal(5, SaveStore.Load("coins", 5));
        SaveStore.Save("coins", 8);
        SaveStore.Save("player", new OldPlayer());
        Assert.True(SaveStore.Load("player", new Player()) is { level: 3, isSoundOn: true });
        Assert.Throws<SaveException>(() => SaveStore.Load("coins", ""));
        Assert.Throws<SaveException>(() => SaveStore.Load("coins", 1f));
        Assert.Throws<SaveException>(() => SaveStore.Load("coins", new Player()));
        Assert.False(SaveStore.Has("coins", "another file"));
        SaveStore.Save<Player?>("nobody", null);
        Assert.Throws<SaveException>(() => SaveStore.Load("nobody", new Player()));
        Assert.Null(SaveStore.Load<Player?>("nobody", null));
    }

    [Theory]
    [InlineData("")]
    [InlineData("..")]
    [InlineData("../coins")]
    [InlineData("a/b")]
    public void No_name_leads_out_of_the_save_folder(string file) => Assert.Throws<ArgumentException>(() => SaveStore.Save("coins", file, 1));

    [Fact]
    public void An_unreadable_file_throws_even_when_only_asked_whether_it_holds_a_value()
    {
        SaveStore.Save("a", "secret", 1, Secret);
        SaveStore.Save("a", "plain", 1);
        SaveStore.SaveSafely("a", "lost", 1);
        File.Delete(PathOf("lost"));

        foreach (var (file, encryption) in new[]
        {
            ("secret", SaveEncryption.Encrypted("wrong")), ("secret", SaveEncryption.Plain), ("plain", Secret), ("lost", SaveEncryption.Plain),
        })
            Assert.Throws<SaveException>(() => SaveStore.Has("a", file, encryption));
        Assert.True(SaveStore.Has("a", "secret", Secret));
    }

    [Fact]
    public void A_file_cut_in_half_is_replaced_by_its_backup_which_survives_the_next_save()
    {
        SaveStore.Save("other", PlayerFile, "kept");
        SaveStore.SaveSafely("coins", PlayerFile, 100);
        string whole = ReadText(PlayerFile);
        File.WriteAllText(PathOf(PlayerFile), whole[..(whole.Length / 2)]);
        Restart();

        Assert.Throws<SaveException>(() => SaveStore.Has("coins", PlayerFile));
        Assert.Equal(100, SaveStore.LoadSafely("coins", PlayerFile, 0));
        Assert.True(SaveStore.SaveSafely("coins", PlayerFile, 101));
        Assert.Equal((101, "kept"), (SaveStore.Load("coins", PlayerFile, 0), SaveStore.Load("other", PlayerFile, "")));
        Assert.Contains("101", ReadText(PlayerFile + ".backup"));
        Assert.Equal(whole[..(whole.Length / 2)], ReadText(PlayerFile + ".damaged"));
    }

    [Fact]
    public void Without_a_usable_backup_defaults_are_taken_and_the_next_save_works()
    {
        SaveStore.SaveSafely("coins", PlayerFile, 100);
        File.WriteAllText(PathOf(PlayerFile), "");
        File.WriteAllText(PathOf(PlayerFile + ".backup"), "{");
        Assert.Equal(7, SaveStore.LoadSafely("coins", PlayerFile, 7));
        SaveStore.SaveSafely("coins", PlayerFile, 8);
        Assert.Equal(8, SaveStore.Load("coins", PlayerFile, 0));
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

    /// <summary>The process may die after any step of writing a file or its backup.</summary>
    [Theory]
    [InlineData(PlayerFile, WriteStep.Created)]
    [InlineData(PlayerFile, WriteStep.Written)]
    [InlineData(PlayerFile, WriteStep.Flushed)]
    [InlineData(PlayerFile, WriteStep.Renamed)]
    [InlineData(PlayerFile + ".backup", WriteStep.Created)]
    [InlineData(PlayerFile + ".backup", WriteStep.Flushed)]
    [InlineData(PlayerFile + ".backup", WriteStep.Renamed)]
    public void Dying_while_writing_leaves_the_old_or_the_new_value(string dyingFile, object dyingStep)
    {
        SaveStore.SaveSafely("coins", PlayerFile, 1);
        var copy = SaveStore.KeepInMemory(PlayerFile);
        copy.Save("coins", 2);
        AtomicFiles.OnWriteStep = (path, step) =>
        {
            if (path == PathOf(dyingFile) && dyingStep.Equals(step)) throw new OperationCanceledException();
        };
        Assert.Throws<OperationCanceledException>(() => SaveStore.WriteWithBackup(PlayerFile, copy.Document, encryption: null));
        Restart();

        bool isNew = dyingFile != PlayerFile || dyingStep is WriteStep.Renamed;
        Assert.Equal(isNew ? 2 : 1, SaveStore.Load("coins", PlayerFile, 0));
        File.Delete(PathOf(PlayerFile));
        Assert.InRange(SaveStore.LoadSafely("coins", PlayerFile, 0), 1, 2);
        Assert.True(SaveStore.SaveSafely("coins", PlayerFile, 3));
    }

    [Fact]
    public void A_failed_write_is_repaired_and_reported()
    {
        SaveStore.Save("other", PlayerFile, "kept");
        World.FailNextWrite();
        bool retried = false;
        Assert.False(SaveStore.SaveSafely("coins", PlayerFile, 5, beforeRetry: () => retried = true));
        Assert.True(retried);
        Assert.Equal((5, "kept"), (SaveStore.Load("coins", PlayerFile, 0), SaveStore.Load("other", PlayerFile, "")));
    }

    [Fact]
    public void A_disk_that_takes_nothing_stops_nobody_who_saves()
    {
        World.ExpectError("Saving \"player\": IOException: The disk is full");
        AtomicFiles.OnWriteStep = (_, _) => throw new IOException("The disk is full");
        Assert.False(SaveStore.SaveSafely("coins", PlayerFile, 5));
        Assert.True(SaveStore.IsFailing);
        AtomicFiles.OnWriteStep = null;
        Assert.True(SaveStore.SaveSafely("coins", PlayerFile, 6));
        Assert.False(SaveStore.IsFailing);
    }

    [Fact]
    public void A_file_in_memory_reaches_the_disk_only_when_written()
    {
        var copy = SaveStore.KeepInMemory(PlayerFile);
        copy.Save("steps", 4);
        Assert.Equal(4, SaveStore.Load("steps", PlayerFile, 0));
        Assert.False(File.Exists(PathOf(PlayerFile)));
        copy.Write();
        Restart();
        Assert.Equal(4, SaveStore.KeepInMemory(PlayerFile).Load("steps", 0));
    }

    [Fact]
    public void Writing_in_the_background_loses_nothing()
    {
        SaveStore.WritesInBackground = true;
        for (int i = 1; i <= 20; i++)
        {
            SaveStore.SaveSafely("coins", PlayerFile, i);
            Assert.Equal(i, SaveStore.Load("coins", PlayerFile, 0));
        }
        Restart();
        Assert.Equal(20, SaveStore.Load("coins", PlayerFile, 0));
    }

    [Fact]
    public void A_write_that_fails_half_way_leaves_the_one_before_it()
    {
        SaveStore.WritesInBackground = true;
        SaveStore.Save("coins", PlayerFile, 1);
        World.FailNextWrite();
        Assert.Throws<IOException>(() => SaveStore.Save("coins", PlayerFile, 2));
        Restart();
        Assert.Equal(1, SaveStore.Load("coins", PlayerFile, 0));
    }

    /// <summary>Purchases in a row save the same file while a slow disk still works on the last write.</summary>
    [Fact]
    public void A_busy_disk_holds_up_no_frame_and_gets_the_newest_value()
    {
        using var disk = new ManualResetEventSlim();
        SaveStore.WritesInBackground = true;
        AtomicFiles.OnWriteStep = (_, step) =>
        {
            if (step == WriteStep.Flushed) Assert.True(disk.Wait(TimeSpan.FromSeconds(20)), "A frame waited for the disk");
        };
        for (int i = 1; i <= 3; i++)
        {
            SaveStore.SaveSafely("coins", PlayerFile, i);
            AtomicFiles.Commit();
            Assert.Equal(i, SaveStore.Load("coins", PlayerFile, 0));
        }
        disk.Set();
        Restart();
        Assert.Equal(3, SaveStore.Load("coins", PlayerFile, 0));
    }

    /// <summary>The process dies after each step of putting a present and its mark in their places.</summary>
    [Fact]
    public void A_present_and_its_mark_are_there_together_or_not_at_all()
    {
        const int steps = 6; // two for each of three files
        var found = new List<(int Coins, int IsTaken)>();
        Assert.True(SaveStore.TryClaim());
        for (int lastStep = 0; lastStep <= steps; lastStep++)
        {
            Delete(PlayerFile);
            Delete("marks");
            SaveStore.WritesInBackground = true;
            var goods = new DelayedSave(() => SaveStore.SaveSafely("coins", PlayerFile, 5), 5, isRealTime: true);
            SaveStore.Save("taken", "marks", 1);
            goods.Request();
            int done = 0;
            AtomicFiles.OnWriteStep = (_, step) =>
            {
                if (step >= WriteStep.Flushed && done++ == lastStep) throw new OperationCanceledException();
            };
            if (lastStep < steps) World.ExpectError("Writing saves: OperationCanceledException");
            World.Run(0.1f);
            Restart();
            Assert.True(SaveStore.TryClaim());
            found.Add((SaveStore.Load("coins", PlayerFile, 0), SaveStore.Load("taken", "marks", 0)));
        }
        Assert.Equal([(0, 0), (5, 1)], found.Distinct());
    }

    [Fact]
    public void On_a_full_disk_a_mark_waits_for_its_present_until_there_is_room()
    {
        World.ExpectError("IOException: The disk is full");
        Assert.True(SaveStore.TryClaim());
        SaveStore.WritesInBackground = true;
        AtomicFiles.OnWriteStep = (path, _) =>
        {
            if (path == PathOf(PlayerFile)) throw new IOException("The disk is full", 28);
        };
        SaveStore.Save("taken", "marks", 1);
        SaveStore.SaveSafely("coins", PlayerFile, 5);
        World.Run(0.1f);
        SaveStore.WaitForDisk();
        Assert.Equal((false, true), (File.Exists(PathOf("marks")), SaveStore.IsFailing));
        AtomicFiles.OnWriteStep = null;
        World.Run(6);
        Assert.True(SpinWait.SpinUntil(() => !SaveStore.IsFailing, 20_000), "Saving still fails");
        Restart();
        Assert.Equal((5, 1), (SaveStore.Load("coins", PlayerFile, 0), SaveStore.Load("taken", "marks", 0)));
    }

    [Fact]
    public void A_folder_that_vanishes_is_written_again_with_all_that_was_in_it()
    {
        SaveStore.SaveSafely("coins", PlayerFile, 5);
        Restart();
        Assert.True(SaveStore.TryClaim());
        Assert.Null(SaveStore.FindUnreadable());
        SaveStore.WritesInBackground = true;
        Directory.Delete(Folders.Saves, true);
        SaveStore.SaveSafely("steps", "walk", 7);
        Restart();
        Assert.Equal((5, 7), (SaveStore.Load("coins", PlayerFile, 0), SaveStore.Load("steps", "walk", 0)));
    }

    [Fact]
    public void Erasing_a_folder_that_its_owner_chose_leaves_his_other_files()
    {
        string[] others = ["letter.txt", "notes.json", "photo.jpg.backup"];
        Folders.Saves = Path.Combine(Folders.Data, "documents");
        SaveStore.SaveSafely("coins", PlayerFile, 5);
        SaveStore.SaveSafely("coins", "hurt", 5);
        File.WriteAllText(PathOf("hurt"), "{");
        foreach (string other in others) File.WriteAllText(PathOf(other), """{ "name": "Ada" }""");
        Directory.CreateDirectory(PathOf("holiday"));
        SaveStore.EraseEverything();
        Assert.Equal([.. others.Append("holiday").Order()], Directory.GetFileSystemEntries(Folders.Saves).Select(Path.GetFileName).Order());
    }

    [Fact]
    public void Erasing_keeps_preferences_and_lets_nobody_write_back()
    {
        Preferences.SetText("name", "Ada");
        SaveStore.SaveSafely("coins", PlayerFile, 5);
        string outside = Path.Combine(Folders.Data, "outside");
        Directory.CreateDirectory(outside);
        File.WriteAllText(Path.Combine(outside, "photo"), "");
        Directory.CreateSymbolicLink(PathOf("link"), outside);

        SaveStore.EraseEverything();
        SaveStore.SaveSafely("coins", PlayerFile, 5);
        SaveStore.Save("coins", 5);
        new SaveSubfolder("reports").Write("today", "5");
        Restart();

        Assert.Empty(Directory.GetFileSystemEntries(Folders.Saves));
        Assert.Equal("Ada", Preferences.GetText("name"));
        Assert.True(File.Exists(Path.Combine(outside, "photo")));
        foreach (string folder in new[] { "", "/", Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), Folders.Data })
            Assert.Throws<InvalidOperationException>(() => SaveFiles.ThrowUnlessErasable(folder));
    }

    [Fact]
    public void Only_one_program_gets_the_save_folder_and_a_killed_one_gives_it_back()
    {
        Assert.True(SaveStore.TryClaim());
        string claim = Assert.Single(Directory.GetFiles(Folders.Saves));
        Assert.True(SaveStore.IsEmpty);
        Restart();
        using (new FileStream(claim, FileMode.Open, FileAccess.ReadWrite, FileShare.None)) Assert.False(SaveStore.TryClaim());
        Assert.True(SaveStore.TryClaim());
    }

    static string ReadText(string file) => File.ReadAllText(PathOf(file));

    static void SetTimeZone(string? zone)
    {
        Environment.SetEnvironmentVariable("TZ", zone);
        TimeZoneInfo.ClearCachedData();
    }
}
