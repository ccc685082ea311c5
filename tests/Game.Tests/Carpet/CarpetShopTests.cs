/*
 * Runs the carpet shop through long play, restarts and visits to the town, and checks what must
 * hold across them: carpets, unlocked rooms, the offer of the shop and the player's control. A bot
 * plays the long test and supplies figures by name, while the others unlock buildings or write
 * state directly to reach their case quickly.
 */
namespace Quenvar.Tests;

/// <summary>The carpet shop as a whole, through visits elsewhere and restarts.</summary>
public sealed class CarpetShopTests : CarpetRun
{
    [Fact]
    public void No_carpet_is_lost_in_ten_minutes_of_work_and_a_visit_elsewhere()
    {
        Start();
        var bot = new CarpetBot(startMoney: 20000);
        Play(bot, 9 * 60);
        float served = Figure("customers_served");
        Visit(SceneType.SceneSelection, SceneType.Carpet);
        Play(bot, 3 * 60);
        // At least 8 customers in the first nine minutes and 2 more in the three after the visit,
        // so the shop has to work on after the return.
        Assert.InRange(served, 8, 100);
        Assert.InRange(Figure("customers_served"), served + 2, 100);
        // One may just be on its way from hand to hand.
        World.WaitUntil(() => Figure("carpets_in") == Figure("carpets_out") + Figure("carpets_in_play"), 10);
        Assert.All(new[] { Buildings.BugArea, Buildings.RepairArea, Buildings.CarpetSelfMachine1, Buildings.CouchRoom }, item =>
            Assert.True(CurrentScene.Find(item).IsUnlocked));

        float Figure(string name) => bot.Figures.First(figure => figure.Name == name).Value;
    }

    [Fact]
    public void A_room_that_was_bought_is_open_after_a_restart_and_the_next_one_closed()
    {
        Enter();
        CurrentScene.Unlock(Buildings.BugRoom);
        Restart();
        Arrive();
        Assert.True(BugStation.IsUnlocked);
        // The flag alone is not enough: the way must be open to the bought room and still closed
        // to the next.
        Assert.True(Navigation.PathExists(Brain.Position, BugStation.Position));
        Assert.False(Navigation.PathExists(Brain.Position, RepairStation.Position));
    }

    [Fact]
    public void A_configuration_can_give_the_carpet_shop_away()
    {
        Start();
        // The configuration has to be there before one of its values is replaced.
        WaitForConfiguration();
        LaundryRemoteConfig.Current.CarpetRoomOpeningCondition = new() { isFree = true };
        WaitAndVisit(SceneType.SceneSelection);
        World.WaitUntil(() => CurrentScene.Find(Buildings.CarpetHouse).IsUnlocked, 10);
    }

    [Fact]
    public void The_town_shows_once_that_the_carpet_shop_is_for_sale()
    {
        Start();
        WaitForGame();
        // Writes the third washing machine as bought straight into the saved buildings, instead of
        // playing up to it.
        IdleInventory.persistentBuildings[Buildings.ThirdWashingMachine.id] = new(available: true, unlocked: true, Buildings.ThirdWashingMachine);
        Visit(SceneType.SceneSelection);
        World.WaitUntil(() => GameManager.Instance.cameraHandler.IsShowing, 10);
        World.WaitUntil(() => CurrentScene.Find(Buildings.CarpetHouse).IsAvailable && !GameManager.Instance.cameraHandler.IsShowing, 10);
        Visit(SceneType.Laundry, SceneType.SceneSelection);
        // On the second arrival the camera must stay with the player for 6 seconds.
        World.AssertStays(() => !GameManager.Instance.cameraHandler.IsShowing, 6);
    }

    [Fact]
    public void Whoever_leaves_during_the_tour_of_a_new_room_can_walk_elsewhere()
    {
        Enter();
        CurrentScene.Unlock(Buildings.BugRoom);
        // Inactive input is the sign that the tour has begun; leaving at this point must switch it
        // on again.
        World.WaitUntil(() => !InputManager.Instance.activityHandler.IsActive, 5);
        Visit(SceneType.SceneSelection);
        Assert.True(InputManager.Instance.activityHandler.IsActive);
    }
}
