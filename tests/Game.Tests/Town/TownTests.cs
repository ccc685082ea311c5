using _Game.Scripts.BuildingSystem;
using _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;
using _Game.Scripts.Carpet;
using PlovikStudio.Ads;

namespace Quenvar.Tests;

/// <summary>Ways through the town between the businesses.</summary>
public sealed class TownTests() : BusinessRun(SceneType.SceneSelection)
{
    /// <summary>Where the way into the car wash is paid.</summary>
    static PaymentZone Sign => Scenes.FindFirst<CarwashBuilding>(includesInactive: true)!.paymentZone;

    [Fact]
    public void Who_clicks_on_a_house_walks_to_its_door_unless_he_steers()
    {
        Enter();
        var carWash = TownPlan.Plots.Single(lot => lot.Business == Businesses.CarWash);
        ClickOn(carWash.Place);
        World.Run(0.5f); // he sets out
        float usualSpeed = SceneController.Instance.PlayerBrain.ForwardSpeed;
        Assert.Equal(usualSpeed, PlayerMovement.Current.AppliedMovementVector.Length(), usualSpeed * 0.1f);
        var begun = PlayerMovement.Current.Position;
        World.Stick = Vector2.UnitX;
        World.Run(0.2f);
        World.Stick = default;
        World.Run(0.2f); // he comes to a stop
        var stopped = PlayerMovement.Current.Position;
        World.AssertStays(() => PlayerMovement.Current.Position == stopped, 1);
        Assert.NotEqual(begun, stopped);

        Func<bool> close = static () => true;
        Ui.AddCloser(close);
        ClickOn(carWash.Place); // behind a window
        World.Run(0.2f);
        Ui.RemoveCloser(close);
        InputManager.Instance.SetJoystickActive(isActive: false, 1);
        ClickOn(carWash.Place); // while something is shown to him
        World.Run(0.2f);
        InputManager.Instance.SetJoystickActive(isActive: true, 1);
        World.AssertStays(() => PlayerMovement.Current.Position == stopped, 1);

        ClickOn(carWash.Place);
        var door = Businesses.Town.Origin + carWash.Door;
        World.WaitUntil(() => Vector3.Distance(PlayerMovement.Current.Position, door) < 0.5f, 10);
        ClickOn(TownPlan.Plots[0].Door);
        World.WaitUntil(() => SceneController.activeSceneType == SceneType.Laundry, 20);
    }

    [Fact]
    public void The_carpet_shop_is_shut_until_it_is_for_sale_and_then_open_for_good()
    {
        var (reports, plot) = (new List<string>(), TownPlan.Plots.Single(lot => lot.Business == Businesses.Carpet));
        Enter();
        AnalyticsManager.Instance.EventPusher.onGAEventPushed += name => reports.AddRange(name.Contains(":enter:") ? [name] : []);
        Assert.Equal((false, $"UNLOCK {Buildings.ThirdWashingMachine.title}", ("SOON!", 0)), (IsOpen(), ReadLock(), ReadBoard()));

        IdleInventory.persistentBuildings[Buildings.ThirdWashingMachine.id] = new(available: true, unlocked: true, Buildings.ThirdWashingMachine);
        Visit(SceneType.Laundry, SceneType.SceneSelection);
        Assert.Null(ReadLock());
        World.WaitUntil(() => ReadBoard() == ("NEW!", 0), 10);
        World.Run(5); // the camera shows it
        IdleInventory.EarnMoney(Buildings.CarpetHouse.cost.amount);
        ClickOn(plot.Place); // leads to its price
        World.WaitUntil(() => IsOpen() && ReadBoard() == ("SOON!", 1), 20);
        Assert.InRange(IdleInventory.TotalMoney, 0, 50); // some lay on the way
        ClickOn(plot.Place);
        World.WaitUntil(() => SceneController.activeSceneType == SceneType.Carpet, 20);

        WaitForDoors();
        Visit(SceneType.SceneSelection);
        Assert.Equal((true, null, ("SOON!", 1)), (IsOpen(), ReadLock(), ReadBoard()));
        Assert.False(GlobalButtonController.Instance.SceneChangeButton.activityHandler.IsActive); // it would lead here
        Assert.InRange(Vector3.Distance(PlayerMovement.Current.Position, Businesses.Town.Origin + plot.Exit), 0, 0.5f);
        LaundryLesson.Remember();
        WaitForDoors();
        ClickOn(TownPlan.Plots[0].Place);
        World.WaitUntil(() => SceneController.activeSceneType == SceneType.Laundry, 20);
        Assert.True(GlobalButtonController.Instance.SceneChangeButton.activityHandler.IsActive);
        string[] offered = ["map:carpet:enter:other:show", "map:laundry:enter:other:show"];
        Assert.Equal([.. offered, "map:carpet:enter:other:no_level", .. offered, "map:laundry:enter:other:no_level"], reports);

        static bool IsOpen()
        {
            var house = Scenes.FindFirst<CarpetRoomOpener>()!;
            bool[] signs = [house.snapzone.Active, house.openingObjectsParent.Active, !house.closingObjectsParent.Active];
            Assert.Single(signs.Distinct());
            return signs[0];
        }

        static string? ReadLock()
        {
            var sign = Scenes.FindFirst<CarpetRoomOpeningConditionHandler>()!.lockGroup;
            return sign.Object.IsActiveInScene ? sign.text.Text : null;
        }

        // What the board by the fountain says, and of which house.
        static (string, int) ReadBoard()
        {
            var board = Scenes.FindFirst<Billboard>()!;
            var face = Assert.Single([board.banner, board.video], static face => face.root.Active);
            int shown = Enumerable.Range(0, face.channelsGroup.ChildCount).FirstOrDefault(i => face.channelsGroup.Child(i).IsActiveInScene, -1);
            return (face.root.Name, shown);
        }
    }

    [Theory]
    [InlineData(5, -1)]
    [InlineData(-6, 1)]
    public void Whoever_misses_the_bridge_by_a_step_is_led_onto_it(float startZ, float direction)
    {
        Enter();
        foreach (float aside in new[] { -2.4f, -2, 2, 2.4f })
        {
            PlayerMovement.Current.Position = Businesses.Town.Origin + new Vector3(aside, 0, startZ);
            World.Stick = new(0, direction);
            World.Run(2.5f); // longer than the bridge is
            World.Stick = default;
            float reached = PlayerMovement.Current.Position.Z * direction;
            Assert.True(reached > 0, $"Stands at {PlayerMovement.Current.Position}, having begun at {aside}.");
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void The_bridge_stops_nobody_who_walks_along_the_shore(float direction)
    {
        Enter();
        var player = PlayerMovement.Current.Object;
        player.Position = Businesses.Town.Origin + new Vector3(-direction * 6, 0, 3.1f);
        World.Stick = new(direction, 0);
        World.Run(1.2f); // enough to get past it
        World.Stick = default;
        Assert.True((player.Position - Businesses.Town.Origin).X * direction > 0, $"Stands at {player.Position}.");
    }

    [Fact]
    public void Whoever_owns_a_later_part_of_the_carpet_shop_has_all_that_leads_there()
    {
        Start();
        WaitForGame();
        foreach (var item in new[] { Buildings.CarpetArea2, Buildings.CouchRoom })
            IdleInventory.persistentBuildings[item.id] = new(available: true, unlocked: true, item);
        Arrive();
        Assert.True(CurrentScene.Find(Buildings.CarpetHouse).IsUnlocked);
        Visit(SceneType.Carpet);
        World.Run(0.5f); // by then rooms that still had to be bought would be shown to him
        Assert.All([Buildings.BugRoom, Buildings.RepairRoom, Buildings.CarpetSelfService],
            static room => Assert.True(CurrentScene.Find(room).IsUnlocked));
        Assert.True(InputManager.Instance.IsPlayerFree);
    }

    [Fact]
    public void The_car_wash_costs_what_the_configuration_says_unless_it_keeps_it_closed()
    {
        Start();
        WaitForGame();
        var configs = LaundryRemoteConfig.Current.carWashConfigs.carWashEntranceRoomConfigs;
        configs.prerequisiteBuilding = "washing_machine"; // there from the start
        configs.inGameOpeningCost = new() { ["money"] = 321 };
        Arrive();
        World.WaitUntil(() => Sign.Object.IsActiveInScene, 10);
        Assert.Equal(321, Sign.Price);
        configs.inGameOpeningCost = [];
        Visit(SceneType.Laundry, SceneType.SceneSelection);
        Assert.Equal(Buildings.CarWashHouse.cost.amount, Sign.Price);
        configs.isEntranceActive = false;
        Visit(SceneType.Laundry, SceneType.SceneSelection);
        World.AssertStays(() => !Sign.Object.IsActiveInScene, 5);
    }

    void ClickOn(Vector3 place)
    {
        var seen = CameraRig.WorldToScreen(Businesses.Town.Origin + place);
        World.Tap(new Vector2(seen.X, seen.Y));
    }
}
