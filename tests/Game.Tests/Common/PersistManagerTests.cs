namespace Quenvar.Tests;

/// <summary>The player's record survives what may go wrong with its file.</summary>
public sealed class PersistManagerTests : GameRun
{
    const string RecordFile = "PersistData";

    /// <summary>The record notes it here when it got through at the second try only.</summary>
    static bool HasBeenRewritten => PlayerRecord.didShowSelfCustomerHelpCamera;

    [Fact]
    public void A_quit_writes_what_has_just_changed()
    {
        StartAndWalk();
        PersistManager.Instance.GameLevel = 2;
        Assert.False(SaveStore.HasFile(RecordFile));
        RestartAndWalk();
        Assert.Equal((2, false), (PlayerRecord.gameLevel, PersistManager.Instance.IsFirstOpen));
    }

    [Fact]
    public void A_record_whose_file_was_cut_off_comes_back_whole()
    {
        StartAndWalk();
        PersistManager.Instance.GameLevel = 2;
        string path = Path.Combine(Folders.Saves, RecordFile);
        World.Dispose();
        File.WriteAllBytes(path, File.ReadAllBytes(path)[..40]);
        StartAndWalk();
        Assert.Equal((2, false), (PlayerRecord.gameLevel, PersistManager.Instance.IsFirstOpen));
    }

    [Fact]
    public void A_write_that_fails_is_made_up_for()
    {
        StartAndWalk();
        World.RunUntilSaved();
        PersistManager.Instance.GameLevel = 3;
        var repaired = new List<string>();
        SavedRecords.onRepaired += repaired.Add;
        World.FailNextWrite();
        Clock.TimeScale = 0;
        World.AssertStays(() => !HasBeenRewritten, 10); // saves of the record wait for game time
        Clock.TimeScale = 1;
        World.RunUntilSaved();
        Assert.True(HasBeenRewritten);
        Assert.Equal([RecordFile], repaired);
        RestartAndWalk();
        Assert.Equal(3, PlayerRecord.gameLevel);
    }

    [Fact]
    public void The_configuration_decides_about_vibration_only_until_the_player_does()
    {
        StartAndWalk();
        Assert.Equal(LaundryRemoteConfig.Current.androidHapticEnabled, PersistManager.Instance.HapticsEnabled);
        PersistManager.Instance.HapticsEnabled = !PersistManager.Instance.HapticsEnabled;
        RestartAndWalk();
        Assert.NotEqual(LaundryRemoteConfig.Current.androidHapticEnabled, PersistManager.Instance.HapticsEnabled);
    }

    [Fact]
    public void Each_kind_of_reminder_goes_on_after_its_last_message()
    {
        StartAndWalk();
        World.RunUntilSaved();
        PersistManager.Instance.SetLastNotificationIndexBy("daily", 3);
        CrashAndRestart();
        WaitForConfiguration();
        var record = PersistManager.Instance;
        Assert.Equal((3, -1), (record.GetLastNotificationIndexBy("daily"), record.GetLastNotificationIndexBy("weekly")));
    }

    [Fact]
    public void Everything_that_is_noted_about_the_player_is_there_after_a_restart()
    {
        StartAndWalk();
        // The start goes on where the game was left, with empty hands and as a figure that the player owns.
        string[] others =
        [
            nameof(PersistManager.currentScene), nameof(PersistManager.LastSelectedFoamerMachine), nameof(PersistManager.LastSelectedSkinType),
        ];
        var noted = typeof(PersistManager).GetProperties()
            .Where(each => each.DeclaringType == typeof(PersistManager) && each.SetMethod is { IsPublic: true } && !others.Contains(each.Name))
            .ToDictionary(each => each, each => ChangeValue(each.GetValue(PersistManager.Instance), each.PropertyType));
        foreach (var (property, value) in noted) property.SetValue(PersistManager.Instance, value);
        CrashAndRestart();
        WaitForConfiguration();
        Assert.All(noted, entry => Assert.Equal(entry.Value, entry.Key.GetValue(PersistManager.Instance)));

        static object ChangeValue(object? value, Type type) => value switch
        {
            bool flag => !flag,
            int number => number + 1,
            double number => number + 1,
            DateTime date => date.AddDays(1),
            Enum => Enum.GetValues(type).Cast<object>().Last(other => !other.Equals(value)),
            _ => "something",
        };
    }
}
