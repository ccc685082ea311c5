using _Game.Scripts.Carpet.MapSelectionOnBoarding;

namespace Quenvar.Tests;

/// <summary>What comes once all the rest is reached.</summary>
public sealed class LaundryGoalTests : GameRun
{
    [Fact]
    public void The_last_room_is_for_sale_when_nothing_is_left_to_reach()
    {
        StartAndWalk();
        var room = AddLastRoom();
        ReachAllBut(LevelEndTypes.CarpetUpgradesCompleted);
        Assert.False(room.IsAvailable);
        GameEndController.Instance.SetComplete(LevelEndTypes.CarpetUpgradesCompleted);
        Assert.True(room.IsAvailable);
    }

    [Fact]
    public void The_last_room_is_for_sale_for_whoever_has_reached_the_rest_elsewhere()
    {
        StartAndWalk();
        ReachAllBut(LevelEndTypes.CarpetBuildingsCompleted);
        var room = AddLastRoom();
        World.Step();
        Assert.True(room.IsAvailable);
    }

    [Fact]
    public void Goals_are_still_reached_after_a_restart()
    {
        StartAndWalk();
        ReachAllBut(LevelEndTypes.CarpetBuildingsCompleted);
        RestartAndWalk();
        Assert.True(GameEndController.Instance.IsCarpetEndWithoutBuildings);
    }

    [Fact]
    public void The_owner_hears_who_has_finished_a_room()
    {
        StartAndWalk();
        var finished = new List<string>();
        AnalyticsManager.Instance.EventPusher.onGAEventPushed += name =>
        {
            if (name.Contains("game_finish")) finished.Add(name[(name.LastIndexOf(':') + 1)..]);
        };
        ReachAllBut(LevelEndTypes.CarpetBuildingsCompleted);
        Assert.Equal(["laundry", "shoe"], finished);
    }

    [Fact]
    public void The_sign_that_asks_for_all_the_rest_is_gone_for_good_once_the_lounge_is_for_sale()
    {
        StartAndWalk();
        Assert.NotEmpty(Scenes.FindAll<CompleteOthersZone>(includesInactive: true));
        CurrentScene.Find(Buildings.Lounge).MakeAvailable();
        RestartAndWalk();
        Assert.Empty(Scenes.FindAll<CompleteOthersZone>(includesInactive: true));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Purchases_tell_how_near_the_carpet_shop_is_until_that_is_bought(bool isBought)
    {
        StartAndWalk();
        if (isBought) IdleInventory.persistentBuildings[Buildings.CarpetHouse.id] = new(available: true, unlocked: true, Buildings.CarpetHouse);
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        CurrentScene.Unlock(Buildings.SecondWashingMachine);
        Assert.Equal(!isBought, Scenes.FindFirst<CarpetOpeningProgressHandler>()!.fillParent.Object.Active);
    }

    [Fact]
    public void The_way_to_the_carpet_shop_is_shown_until_the_player_has_taken_it_once()
    {
        StartInLaundry();
        LaundryLesson.End();
        int shown = 0;
        MiniMapSelectionOnboarding.onRequested += () => shown++;
        CurrentScene.Unlock(Buildings.ThirdWashingMachine);
        World.WaitUntil(() => shown == 1, 1);
        World.WaitUntil(static () => QuietMoment.IsNowForNewcomers, 20); // the camera has shown what was bought
        Press(GlobalButtonController.Instance.SceneChangeButton);
        World.WaitUntil(static () => SceneController.activeSceneType == SceneType.SceneSelection && !SceneManager.Instance.isSceneChanging, 20);
        Visit(SceneType.Laundry);
        Assert.Equal(1, shown);
    }

    [Fact]
    public void The_next_room_is_counted_down_to_its_day()
    {
        StartAndWalk();
        LaundryRemoteConfig.Current.nextRoomDate = World.Now.Add(new(1, 2, 3, 4, 500));
        var timer = AddCountdown();
        World.Step();
        Assert.Equal("1 D, 2 H, 3 M, 4 S", timer.text.Text);
        World.Now = World.Now.AddDays(2);
        World.WaitUntil(() => timer.fx.Active, 5);
    }

    [Fact]
    public void No_countdown_is_left_after_the_next_rooms_day()
    {
        StartAndWalk();
        LaundryRemoteConfig.Current.nextRoomDate = World.Now.AddDays(-1);
        var timer = AddCountdown();
        World.Step();
        Assert.False(timer);
    }

    static Building AddLastRoom()
    {
        var item = new BuildingItem { id = "last", cost = new() { currency = Currencies.Money } };
        var room = BuildingProps.Add<Building>(item, new(0, 0, 40), 0, (_, _) => { }, Vector3.Zero);
        room.persistData.available = false;
        Scenes.Create("Last", null, made => made.Add<LastNextRoomOpeningConditioner>(it => it.buildingToMakeAvailable = room));
        return room;
    }

    /// <summary>The carpet shop's buildings never count.</summary>
    static void ReachAllBut(LevelEndTypes missing)
    {
        foreach (var goal in Enum.GetValues<LevelEndTypes>())
            if (goal != missing && goal != LevelEndTypes.CarpetBuildingsCompleted) GameEndController.Instance.SetComplete(goal);
    }

    static NextRoomTimer AddCountdown() => Scenes.Create("Next room", null, made => made.Add<NextRoomTimer>(it =>
    {
        it.text = Elements.AddText(made, "", Style.Body);
        it.fx = Scenes.CreateInactive("Fx", made, _ => { });
    }));
}
