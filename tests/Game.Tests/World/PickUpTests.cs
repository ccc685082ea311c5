/*
 * Restarts the game on the map at chosen clock times and compares how many items still lie there
 * and how much money the inventory holds. GoToMap starts or restarts the game, sets its clock and
 * opens the map, and PickUp sends some of the items towards the player.
 */
using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

namespace Quenvar.Tests;

/// <summary>The money that lies about on the map.</summary>
public sealed class PickUpTests : GameRun
{
    const int Places = 12, Value = 10, Prize = 200;

    static int Lying => Scenes.FindAll<PickableResourceItem>().Count;

    [Fact]
    public void What_is_taken_pays_once_and_comes_back_after_its_time()
    {
        GoToMap();
        Assert.Equal(Places, Lying);
        PickUp(3);
        World.Run(1);
        Assert.Equal((Places - 3, 3 * Value), (Lying, IdleInventory.TotalMoney));

        var day = World.Now;
        // The offsets count from the day of the pick-up, not from each other: 9 of 12 lie there
        // after 10 minutes, 12 after 16, and a clock set back a year hides none.
        foreach (var (minutes, lying) in new[] { (10, Places - 3), (16, Places), (-60 * 24 * 365, Places) })
        {
            GoToMap(day.AddMinutes(minutes));
            Assert.Equal(lying, Lying);
        }
    }

    [Fact]
    public void What_is_in_the_air_is_paid_when_the_player_leaves_and_the_pile_comes_only_once()
    {
        GoToMap();
        Scenes.FindFirst<OneTimeMoneyPrize>()!.CollectMoney();
        PickUp(2);
        // Three frames are too few for the items to arrive, so the restart finds both under way:
        // 200 + 2 * 10 = 220.
        World.Step(3);
        GoToMap();
        Assert.Equal(Prize + 2 * Value, IdleInventory.TotalMoney);
        Assert.False(Scenes.FindFirst<OneTimeMoneyPrize>());
    }

    void GoToMap(DateTime? now = null)
    {
        if (World is null) Start();
        else Restart();
        World!.Now = now ?? World.Now;
        WalkTheFirstStep();
        if (SceneController.activeSceneType != SceneType.SceneSelection) SceneManager.Instance.ChangeScene(SceneType.SceneSelection);
        World.Run(8);
    }

    static void PickUp(int count)
    {
        foreach (var item in Scenes.FindAll<PickableResourceItem>().Take(count)) item.StartTracking(PlayerMovement.Current.Object, 0.3f, 1);
    }
}
