/*
 * Makes writing fail or stop at a chosen step and checks which values survive.
 * AtomicFiles.OnWriteStep is called with a path and a step; an IOException thrown there plays a
 * failing disk, an OperationCanceledException a process that dies. With WritesInBackground set,
 * tests call WaitForDisk or Restart before they look at the disk. GivePresent saves two values
 * that belong together in two files, and Present reads both back.
 */
namespace Quenvar.Tests;

/// <summary>Disks that are slow, full or fail, and programs that die while they write.</summary>
public sealed class SaveWritingTests : WorldWithSaves
{
    const string PlayerFile = "player", MarksFile = "marks";

    /// <summary>What systems call a full disk, and Windows a file that another program has open.</summary>
    const int FullDiskError = 28, HeldFileError = unchecked((int)0x80070020);

    static (int Coins, int IsTaken) Present => (SaveStore.Load("coins", PlayerFile, 0), SaveStore.Load("taken", MarksFile, 0));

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
            // dyingStep is an object, so == would not compare the steps by value; Equals does.
            if (path == PathOf(dyingFile) && dyingStep.Equals(step)) throw new OperationCanceledException();
        };
        Assert.Throws<OperationCanceledException>(() => SaveStore.WriteWithBackup(PlayerFile, copy.Document, encryption: null));
        Restart();

        // The file is written first and its backup second. Dying at Flushed of the file leaves 1,
        // as the new text has not yet taken its name; at Renamed, or anywhere in the backup, the
        // file already holds 2.
        bool isNew = dyingFile != PlayerFile || dyingStep is WriteStep.Renamed;
        Assert.Equal(isNew ? 2 : 1, SaveStore.Load("coins", PlayerFile, 0));
        // With the file gone only the backup is left. It may hold 1 or 2, but the fallback 0 would
        // mean that a single death had spoilt it.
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
        // False says that the first try failed, though the retry saved the value; beforeRetry runs
        // between the two.
        Assert.False(SaveStore.SaveSafely("coins", PlayerFile, 5, beforeRetry: () => retried = true));
        Assert.True(retried);
        Assert.Equal((5, "kept"), (SaveStore.Load("coins", PlayerFile, 0), SaveStore.Load("other", PlayerFile, "")));
    }

    [Fact]
    public void A_file_in_memory_that_could_not_be_written_is_written_at_the_second_try()
    {
        var copy = SaveStore.KeepInMemory(PlayerFile);
        copy.Save("coins", 5);
        World.FailNextWrite();
        copy.Write();
        Restart();
        Assert.Equal(5, SaveStore.Load("coins", PlayerFile, 0));
    }

    [Fact]
    public void A_disk_that_takes_nothing_stops_nobody_who_saves()
    {
        World.ExpectError("Saving \"player\": IOException: The disk is full");
        // Refuses each step of each file, so the retry fails as well and IsFailing stays true
        // until a save succeeds.
        AtomicFiles.OnWriteStep = (_, _) => throw new IOException("The disk is full");
        Assert.False(SaveStore.SaveSafely("coins", PlayerFile, 5));
        Assert.True(SaveStore.IsFailing);
        AtomicFiles.OnWriteStep = null;
        Assert.True(SaveStore.SaveSafely("coins", PlayerFile, 6));
        Assert.False(SaveStore.IsFailing);
    }

    [Fact]
    public void Writing_in_the_background_loses_nothing()
    {
        SaveStore.WritesInBackground = true;
        for (int i = 1; i <= 20; i++)
        {
            SaveStore.SaveSafely("coins", PlayerFile, i);
            // The write may still be under way, so Load must give the newest value and not what
            // the disk has.
            Assert.Equal(i, SaveStore.Load("coins", PlayerFile, 0));
        }
        Restart();
        Assert.Equal(20, SaveStore.Load("coins", PlayerFile, 0));
    }

    [Fact]
    public void A_write_that_fails_half_way_is_done_again()
    {
        SaveStore.WritesInBackground = true;
        SaveStore.Save("coins", PlayerFile, 1);
        World.FailNextWrite();
        SaveStore.Save("coins", PlayerFile, 2);
        Restart();
        Assert.Equal(2, SaveStore.Load("coins", PlayerFile, 0));
    }

    /// <summary>Purchases in a row save the same file while a slow disk still works on the last write.</summary>
    [Fact]
    public void A_busy_disk_holds_up_no_frame_and_gets_the_newest_value()
    {
        using var disk = new ManualResetEventSlim();
        SaveStore.WritesInBackground = true;
        AtomicFiles.OnWriteStep = (_, step) =>
        {
            // Holds the write until the loop has finished. If a save, Commit or Load waited for
            // it, disk.Set would not be reached; the limit of 20 seconds turns that standstill
            // into a failed test.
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

    /// <summary>Three files are flushed, then a list of them is written, then they take their places one by one.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(3, false)]
    [InlineData(4, true)]
    [InlineData(5, true)]
    [InlineData(6, true)]
    [InlineData(7, true)]
    public void If_the_process_dies_a_present_and_its_mark_are_there_together_or_not_at_all(int lastStep, bool areThere)
    {
        World.ExpectError("Writing saves: OperationCanceledException");
        Assert.True(SaveStore.TryClaim());
        SaveStore.WritesInBackground = true;
        int done = 0;
        AtomicFiles.OnWriteStep = (_, step) =>
        {
            // Counts only from Flushed on: 1 to 3 are the player file, its backup and the marks, 4
            // is the list, 5 to 7 are the files taking their places. Dying at 3 leaves no list, so
            // neither value counts; at 4 the list is complete and the work can be finished at the
            // next start.
            if (step >= WriteStep.Flushed && ++done == lastStep) throw new OperationCanceledException();
        };
        GivePresent();
        World.Run(0.1f); // it is sent to the disk

        Restart();
        Assert.True(SaveStore.TryClaim());
        Assert.Equal(areThere ? (5, 1) : (0, 0), Present);
    }

    [Fact]
    public void A_list_of_files_that_names_none_keeps_nobody_from_playing()
    {
        Folders.Create(Folders.Saves);
        // Neither line is a usable file name: a path can't contain \0, and / is a folder.
        File.WriteAllText(Path.Combine(Folders.Saves, "together.tmp"), "\0\n/\n");
        Assert.True(SaveStore.TryClaim());
    }

    [Fact]
    public void On_a_full_disk_a_mark_waits_for_its_present()
    {
        FillDisk();
        GivePresent();
        World.Run(0.1f); // it is sent to the disk
        SaveStore.WaitForDisk();
        Assert.True(SaveStore.IsFailing);
        // There was room for the marks. Written alone they would say that the present was taken
        // while its coins are missing.
        Assert.False(File.Exists(PathOf(MarksFile)));
    }

    [Theory]
    [InlineData(FullDiskError)]
    [InlineData(HeldFileError)]
    public void What_the_disk_did_not_take_is_written_as_soon_as_it_can_be(int error)
    {
        FillDisk(error);
        GivePresent();
        World.Run(0.1f); // it is sent to the disk
        SaveStore.WaitForDisk();
        AtomicFiles.OnWriteStep = null;
        World.Run(6); // it is tried every five seconds
        // World.Run moves only the time of the test world; the write runs in the background, so
        // this waits in real time.
        Assert.True(SpinWait.SpinUntil(() => !SaveStore.IsFailing, 20_000), "Saving still fails");
        Restart();
        Assert.Equal((5, 1), Present);
    }

    [Fact]
    public void A_file_that_can_never_be_replaced_holds_up_no_other_and_no_start()
    {
        Assert.True(SaveStore.TryClaim());
        SaveStore.WritesInBackground = true;
        AtomicFiles.OnWriteStep = (path, step) =>
        {
            // A folder now stands where the finished file should go, and a rename can't put a file
            // in place of a folder.
            if (path == PathOf(PlayerFile) && step == WriteStep.Flushed) Directory.CreateDirectory(path);
        };
        World.ExpectError($"Writing {PathOf(PlayerFile)}");
        World.ExpectError($"Writing {Folders.Saves}");
        GivePresent();
        World.Run(0.1f); // it is sent to the disk
        SaveStore.WaitForDisk();
        Assert.True(File.Exists(PathOf(MarksFile)));

        Restart();
        // The folder is still in the way, so the error comes once more, but it must not stop the
        // claim.
        World.ExpectError($"Writing {Folders.Saves}");
        Assert.True(SaveStore.TryClaim());
        Assert.Equal((5, 1), Present);
    }

    [Fact]
    public void What_could_not_be_written_does_not_come_back_after_erasing()
    {
        FillDisk();
        SaveStore.SaveSafely("coins", PlayerFile, 5);
        SaveStore.EraseEverything();
        // The disk takes files again, so a write still waiting for its retry would now bring the
        // coins back.
        AtomicFiles.OnWriteStep = null;
        Restart();
        Assert.True(SaveStore.IsEmpty);
    }

    /// <summary>It is marked as taken at once; what it gives is saved a little later.</summary>
    static void GivePresent()
    {
        // The coins are saved after the mark and in another file, so a death between two separate
        // writes would cost the player the present.
        var goods = new DelayedSave(() => SaveStore.SaveSafely("coins", PlayerFile, 5));
        SaveStore.Save("taken", MarksFile, 1);
        goods.Request();
    }

    /// <summary>There is room for small files only.</summary>
    void FillDisk(int error = FullDiskError)
    {
        World.ExpectError("IOException: The disk is full");
        Assert.True(SaveStore.TryClaim());
        SaveStore.WritesInBackground = true;
        // Only the exact path of the player file is refused; its backup and the marks still fit.
        AtomicFiles.OnWriteStep = (path, _) =>
        {
            // The number becomes the HResult of the exception, by which a full disk and a held
            // file can be told apart.
            if (path == PathOf(PlayerFile)) throw new IOException("The disk is full", error);
        };
    }
}
