using ZandrelSDK;

namespace Quenvar.Tests;

public sealed class SceneManagerTests : GameRun
{
    [Fact]
    public void A_change_of_scene_tells_its_steps_in_order()
    {
        StartInLaundry();
        SceneEvents.Clear();
        Visit(SceneType.SceneSelection);
        Assert.Equal(["leaving Laundry", "gone Laundry", "awake SceneSelection", "started SceneSelection", "loaded SceneSelection"], SceneEvents);
        Assert.Equal([SceneType.Managers, SceneType.SceneSelection], SceneManager.loadedScenes);
        Assert.Equal((SceneType.Laundry, SceneType.SceneSelection), (SceneManager.Instance.LastActiveScene, PlayerRecord.lastSceneType));
    }

    [Fact]
    public void Whoever_asks_for_a_scene_while_the_doors_are_shut_is_not_heard()
    {
        StartInLaundry();
        SceneEvents.Clear();
        SceneManager.Instance.ChangeScene(SceneType.SceneSelection);
        World.Run(0.2f); // the doors are closing
        SceneManager.Instance.ChangeScene(SceneType.Carpet);
        World.WaitUntil(() => SceneManager.Instance.isSceneChanging, 5);
        SceneManager.Instance.ChangeScene(SceneType.Carpet);
        World.WaitUntil(() => SceneEvents.Contains("loaded SceneSelection"), 10);
        World.AssertStays(() => SceneEvents[^1] == "loaded SceneSelection", 3);
    }

    [Fact]
    public void Doors_hide_a_change_of_scene_and_are_gone_afterwards()
    {
        StartInLaundry();
        var doors = SceneManager.Instance.sceneChangeEffectHandler.doorHandler.parent.Object;
        SceneManager.Instance.ChangeScene(SceneType.SceneSelection);
        World.WaitUntil(() => doors.IsActiveInScene, 0.2f);
        World.WaitUntil(() => SceneEvents.Contains("loaded SceneSelection"), 10);
        WaitForDoors();
        Assert.False(doors.IsActiveInScene);
    }

    [Fact]
    public void A_player_who_was_held_walks_in_the_next_scene()
    {
        StartInLaundry();
        InputManager.Instance.SetJoystickActive(isActive: false, 1);
        Visit(SceneType.SceneSelection);
        WaitForDoors();
        Assert.IsType<MapPlayerBrain>(SceneController.Instance.PlayerBrain);
        AssertCanWalk();
    }

    [Fact]
    public void Parts_of_a_scene_that_are_still_there_settle_once_and_before_others_hear_that_it_is_left()
    {
        StartInLaundry();
        foreach (string name in (string[])["lost", "kept"])
            Scenes.Create(name, build: made => made.Add<Part>(it => it.events = SceneEvents));
        Scenes.DestroyNow(Scenes.FindByName("lost")!);
        SceneEvents.Clear();
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        Assert.Equal(["kept settles", "leaving Laundry"], SceneEvents[..2]);
        Assert.Single(SceneEvents, static told => told.EndsWith("settles"));
    }

    [Fact]
    public void A_listener_that_fails_keeps_nobody_from_leaving()
    {
        StartInLaundry();
        World.ExpectError("Error while invoking onSceneChangeStarted: broken");
        World.ExpectError(nameof(A_listener_that_fails_keeps_nobody_from_leaving));
        SceneManager.onSceneChangeStarted += _ => throw new InvalidOperationException("broken");
        Visit(SceneType.SceneSelection);
    }

    [Fact]
    public void The_game_goes_on_where_it_was_left()
    {
        StartAndWalk();
        Visit(SceneType.SceneSelection);
        RestartAndWalk();
        Assert.Contains("loaded SceneSelection", SceneEvents);
    }

    [Fact]
    public void An_open_house_leads_in_and_back_out_of_the_same_door()
    {
        StartAndWalk();
        Visit(SceneType.SceneSelection);
        var player = GameManager.Instance.playerMovement;
        var exit = player.Position;
        var door = Scenes.FindFirst<SceneBuilding>()!.Object.FindInChildren<WaitZone>()!.Position;
        World.Stick = new(0, 1);
        World.WaitUntil(() => player.Position.Z > door.Z - 0.5f, 2);
        World.Stick = default;
        World.WaitUntil(() => SceneController.activeSceneType == SceneType.Laundry && !SceneManager.Instance.isSceneChanging, 20);
        Visit(SceneType.SceneSelection);
        Assert.Equal(0, Vector3.Distance(exit, player.Position), 0.1f);
    }

    [Theory]
    [InlineData(SceneType.Laundry, true)]
    [InlineData(SceneType.Carpet, true)]
    [InlineData(SceneType.Carwash, false)]
    public void The_player_begins_where_the_business_says_and_returns_to_his_place_if_it_keeps_that(SceneType type, bool isKept)
    {
        Start();
        WaitAndVisit(type);
        var player = GameManager.Instance.playerMovement;
        var business = Business.Of(type);
        var start = business.Origin + business.StartPosition;
        Assert.Equal(0, Vector3.Distance(start, player.Position), 0.1f);
        var left = start + Vector3.UnitX;
        player.agent.PlaceAt(left);
        Visit(SceneType.SceneSelection, type);
        Assert.Equal(0, Vector3.Distance(isKept ? left : start, player.Position), 0.1f);
    }

    [Fact]
    public void Nobody_comes_back_to_a_window_that_he_did_not_ask_for()
    {
        StartAndWalk();
        var player = GameManager.Instance.playerMovement;
        var panel = Scenes.FindFirst<BuildingUpgradePopup>()!;
        IdleInventory.EarnMoney(panel.Price!.Value);
        player.WalkTo(panel.Position);
        World.WaitUntil(() => panel.popup.state == Popup.State.Showing, 6);
        panel.popup.Hide();
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        panel = Scenes.FindAll<BuildingUpgradePopup>().MinBy(each => Vector3.Distance(each.Position, player.Position))!;
        World.AssertStays(() => panel.popup.state == Popup.State.Hidden, 5);
    }

    [Fact]
    public void Nobody_leaves_a_scene_during_a_purchase_or_for_one_that_is_missing()
    {
        StartInLaundry();
        SceneEvents.Clear();
        SceneManager.Instance.ChangeScene(SceneType.Zandrel);
        Zandrel.IAPAdapter!.HasOngoingPurchaseProcess = true;
        SceneManager.Instance.ChangeScene(SceneType.SceneSelection);
        World.AssertStays(() => SceneEvents.Count == 0, 5);
    }

    [Fact]
    public void A_broken_door_keeps_nobody_in()
    {
        StartInLaundry();
        World.ExpectError("Closing the doors");
        SceneManager.Instance.sceneChangeEffectHandler.doorHandler.signDurations = [];
        Visit(SceneType.SceneSelection);
    }

    sealed class Part : Component
    {
        public List<string> events = null!;

        protected override void OnCreate() => SceneManager.WhenLeft(_ => events.Add($"{Name} settles"));
    }
}
