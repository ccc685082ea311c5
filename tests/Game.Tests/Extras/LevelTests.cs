using Void = PlovikStudio.EventBroadcastSystem.Void;

namespace Quenvar.Tests;

public sealed class LevelTests : GameRun
{
    readonly List<string> _events = [];

    [Fact]
    public void Levels_follow_in_order_and_then_at_random_but_never_twice_in_a_row()
    {
        var manager = OpenLevels();
        string seen = manager.CurrentLevel!.Name;
        for (int i = 0; i < 8; i++)
        {
            manager.LoadNextLevel();
            Assert.NotEqual(seen[^1..], manager.CurrentLevel!.Name);
            seen += manager.CurrentLevel.Name;
        }
        Assert.StartsWith("BA", seen);
        Assert.Single(Scenes.FindAll<Level>());
        manager.RestartCurrentLevel();
        manager.levelData = new();
        manager.LoadData();
        Assert.Equal((8, 9, true), (manager.CurrentLevelIndex, manager.DisplayLevelIndex, manager.IsLevelRandomly));
    }

    [Fact]
    public void A_level_tells_each_step_once()
    {
        var manager = OpenLevels();
        var level = manager.CurrentLevel!;
        for (int i = 0; i < 2; i++)
        {
            level.OnFirstTouch();
            manager.StartCurrentLevelBeforeSuccess();
        }
        for (int i = 0; i < 2; i++) level.OnLevelBeforeSuccess();
        Assert.Equal(["load", "start", "before success", "success", "finished"], _events);
    }

    [Fact]
    public void A_level_fails_after_its_time()
    {
        var manager = OpenLevels();
        manager.StartRoutine(manager.FinishLevelAfter(1, Level.State.Failed));
        World.WaitUntil(() => _events.Contains("fail"), 2);
        Assert.Equal(["load", "fail"], _events);
    }

    [Fact]
    public void A_late_verdict_spares_the_next_level()
    {
        var manager = OpenLevels();
        manager.StartRoutine(manager.FinishLevelAfter(1, Level.State.Failed));
        manager.LoadNextLevel();
        World.Step(2);
        World.AssertStays(() => manager.CurrentLevel!.state == Level.State.Loaded, 2);
    }

    [Fact]
    public void Testers_load_a_level_from_their_list_and_the_game_goes_on()
    {
        var manager = OpenLevels();
        GameManager.Instance.PauseGame();
        var panel = EditorSheetBuilder.Add(Scenes.Create("Tools"), Scenes.Create("Stats"));
        panel.Display();
        World.Step(2);
        panel.levelsDropdown.Step(1);
        panel.LoadLevelButtonTapped();
        Assert.Equal("A", manager.CurrentLevel!.Name);
        Assert.Equal((1, 1, 1f), (manager.CurrentLevelIndex, manager.DisplayLevelIndex, Clock.TimeScale));
    }

    LevelManager OpenLevels()
    {
        StartAndWalk();
        var events = new LevelEvents();
        Record(events.onLevelLoad, "load");
        Record(events.onLevelStart, "start");
        Record(events.onLevelBeforeSuccess, "before success");
        Record(events.onLevelSuccess, "success");
        Record(events.onLevelFail, "fail");
        Record(events.onLevelFinished, "finished");
        Template<Level>[] levels = [.. "ABC".Select(name => new Template<Level>($"{name}", made => made.Add<Level>(it => it.levelEvents = events)))];
        var settings = new LevelSettings { allLevelPrefabs = [.. levels], editorSortedLevelPrefabs = [levels[1], levels[0]] };
        settings.OnEnable();
        SharedSettings.Add(settings);
        var manager = Scenes.Create("Levels", null, made => made.Add<LevelManager>());
        World.Step(2);
        return manager;
    }

    void Record(VoidEvent channel, string name) => channel.RegisterListener(new EventRecorder(() => _events.Add(name)));

    sealed class EventRecorder(Action hear) : IGameEventListener<Void>
    {
        public void OnEventRaised(Void item) => hear();
    }
}
