namespace Quenvar.Tests;

public sealed class PersistManagerTests : GameRun
{
    static readonly string RecordFile = "PersistData";

    [Fact]
    public void The_players_record_survives_quitting_cut_off_files_and_failed_writes()
    {
        StartAndWalk();
        PersistManager.Instance.GameLevel = 2;
        Assert.False(SaveStore.HasFile(RecordFile));
        World.Run(1);

        // Quit within the delay.
        RestartAndWalk();
        Assert.Equal((2, false), (PlayerRecord.gameLevel, PersistManager.Instance.IsFirstOpen));

        // The file was cut off.
        string path = Path.Combine(Folders.Saves, RecordFile);
        World.Dispose();
        File.WriteAllBytes(path, File.ReadAllBytes(path)[..40]);
        StartAndWalk();
        Assert.Equal((2, false), (PlayerRecord.gameLevel, PersistManager.Instance.IsFirstOpen));

        // A write fails, after six seconds of game time. What start-up had to save is written by then.
        World.Run(3);
        PersistManager.Instance.GameLevel = 3;
        World.FailNextWrite();
        Clock.TimeScale = 0;
        World.Run(10);
        Assert.False(PlayerRecord.didShowSelfCustomerHelpCamera);
        Clock.TimeScale = 1;
        World.Run(7);
        Assert.True(PlayerRecord.didShowSelfCustomerHelpCamera);
        RestartAndWalk();
        Assert.Equal(3, PlayerRecord.gameLevel);
    }
}
