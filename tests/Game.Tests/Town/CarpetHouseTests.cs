/*
 * Takes the carpet shop's house through its states: locked, for sale, paid and open. The tests
 * reach a state by writing purchases into the player's inventory or by unlocking buildings in the
 * scene, then read the door, the lock, the billboard or the events sent to the simulated
 * analytics. A purchase written by Own is seen when the town is entered afterwards, so tests
 * either call it before arriving or leave and come back.
 */
using _Game.Scripts.BuildingSystem;
using _Game.Scripts.Carpet;
using PlovikStudio.Ads;
using Building = PlovikStudio.ArcadeIdleSystem.Buildings.Building;

namespace Quenvar.Tests;

/// <summary>The carpet shop's house in town, from its lock to the open door.</summary>
public sealed class CarpetHouseTests() : BusinessRun(SceneType.SceneSelection)
{
    static readonly TownPlot Plot = TownPlan.Plots.Single(static plot => plot.Business == Businesses.Carpet);

    static Building House => CurrentScene.Find(Buildings.CarpetHouse);

    /// <summary>
    /// Looked up anew at each use, as are the lock and the house, because tests leave the town and
    /// return to it.
    /// </summary>
    static SceneObject Door => Scenes.FindFirst<CarpetRoomOpener>()!.snapzone;

    static LockGroup Lock => Scenes.FindFirst<CarpetRoomOpeningConditionHandler>()!.lockGroup;

    /// <summary>
    /// Only the reports about entering a house, in the order they were sent; other events in the
    /// sink are left out.
    /// </summary>
    static IEnumerable<string> Reports =>
        from sent in ((SimulatedEventSink)OutsideServices.Current.GameAnalytics!).Events
        where sent.Name.StartsWith("map:") && sent.Name.Contains(":enter:")
        select sent.Name;

    [Fact]
    public void It_is_locked_until_the_third_washing_machine_is_bought()
    {
        Enter();
        Assert.Equal((false, true), (Door.Active, Lock.Object.IsActiveInScene));
        Assert.Equal($"UNLOCK {Buildings.ThirdWashingMachine.title}", Lock.text.Text);

        Own(Buildings.ThirdWashingMachine);
        // Own changes the inventory alone, so the town has to be left and entered again before the
        // lock reacts.
        Visit(SceneType.Laundry, SceneType.SceneSelection);
        Assert.False(Lock.Object.IsActiveInScene);
        World.WaitUntil(() => House.IsAvailable, 10);
    }

    [Fact]
    public void It_opens_for_its_price_and_for_good()
    {
        EnterWhileForSale();
        IdleInventory.EarnMoney(Buildings.CarpetHouse.cost.amount);
        World.WaitUntil(() => QuietMoment.IsNowForNewcomers, 10); // the camera has shown it
        WalkUntil(House.dropZone!.Position, () => Door.Active, 20);
        // He earned exactly the price, so whatever is left over was picked up on the way.
        Assert.InRange(IdleInventory.TotalMoney, 0, 50); // some lay on the way
        WalkUntil(Door.Position, () => SceneController.activeSceneType == SceneType.Carpet, 20);

        WaitForDoors();
        // A second visit shows that the open door comes from the saved purchase and not just from
        // the scene in which it was paid.
        Visit(SceneType.SceneSelection);
        Assert.Equal((true, false), (Door.Active, Lock.Object.IsActiveInScene));
    }

    [Fact]
    public void The_board_by_the_fountain_tells_which_house_comes_next_and_whether_it_is_for_sale()
    {
        Enter();
        // The number is the place of the shown house among the board's channels: it stays 0 while
        // the carpet house is next, for sale or not, and moves to 1 once that is unlocked.
        Assert.Equal(("SOON!", 0), ReadBoard());
        House.MakeAvailable();
        Assert.Equal(("NEW!", 0), ReadBoard());
        CurrentScene.Unlock(Buildings.CarpetHouse);
        Assert.Equal(("SOON!", 1), ReadBoard());
    }

    [Fact]
    public void Whoever_comes_out_of_it_stands_before_it()
    {
        Enter();
        Visit(SceneType.Carpet, SceneType.SceneSelection);
        Assert.InRange(Vector3.Distance(GameManager.Instance.playerMovement.Position, Businesses.Town.Origin + Plot.Exit), 0, 0.5f);
    }

    [Fact]
    public void The_owner_hears_which_way_players_take_once_they_have_a_choice()
    {
        Enter();
        // With only one house open there is nothing to choose, so nothing is reported. Unlocking
        // the second reports both as shown, and walking into one reports that one again with
        // another ending.
        Assert.Empty(Reports);
        CurrentScene.Unlock(Buildings.CarpetHouse);
        Assert.Equal(["map:carpet:enter:other:show", "map:laundry:enter:other:show"], Reports);
        WalkUntil(Businesses.Town.Origin + TownPlan.Plots[0].Door, () => SceneController.activeSceneType == SceneType.Laundry, 20);
        Assert.Equal("map:laundry:enter:other:no_level", Reports.Last());
    }

    /// <summary>As if the player had bought something elsewhere.</summary>
    static void Own(BuildingItem item) => IdleInventory.persistentBuildings[item.id] = new(available: true, unlocked: true, item);

    /// <summary>What the board says, and of which house.</summary>
    static (string, int) ReadBoard()
    {
        var board = Scenes.FindFirst<Billboard>()!;
        // Fails unless exactly one of the two faces is active. The search for the channel gives -1
        // if none is visible, which no test expects.
        var face = Assert.Single([board.banner, board.video], static face => face.root.Active);
        int shown = Enumerable.Range(0, face.channelsGroup.ChildCount).FirstOrDefault(i => face.channelsGroup.Child(i).IsActiveInScene, -1);
        return (face.root.Name, shown);
    }

    void EnterWhileForSale()
    {
        Start();
        WaitForGame();
        // Has to stand between the two waits: the game must be running to hold the purchase, and
        // the town must find it on arrival.
        Own(Buildings.ThirdWashingMachine);
        Arrive();
        World.WaitUntil(() => House.IsAvailable, 10);
    }
}
