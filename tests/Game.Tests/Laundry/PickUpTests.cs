/*
 * Restarts the game on the map and checks that scattered money is paid once and returns in time,
 * and that the player gets onto or past the bridge. GoToMap is the entry to each test: its first
 * call starts the world, and later ones quit and return, optionally at another clock time. PickUp
 * only sends items flying, so the world has to run on before they are paid.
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
        // Times count from the same day: after 10 minutes 9 piles lie there, after 16 all 12. A
        // clock set back a year must not keep any away.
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
        // Three steps leave the money in flight, so the restart has to pay it: 200 + 2 * 10 = 220.
        World.Step(3);
        GoToMap();
        Assert.Equal(Prize + 2 * Value, IdleInventory.TotalMoney);
        Assert.False(Scenes.FindFirst<OneTimeMoneyPrize>());
    }

    [Theory]
    [InlineData(5, -1)]
    [InlineData(-6, 1)]
    public void Whoever_misses_the_bridge_by_a_step_is_led_onto_it(float from, float way)
    {
        GoToMap();
        foreach (float aside in new[] { -2.4f, -2, 2, 2.4f })
        {
            PlayerMovement.Current.Position = Businesses.Map.Origin + new Vector3(aside, 0, from);
            World.Stick = new(0, way);
            World.Run(2.5f);
            World.Stick = default;
            // Multiplying by the direction makes progress positive whichever way he walks.
            float reached = PlayerMovement.Current.Position.Z * way;
            Assert.True(reached > 0, $"Stands at {PlayerMovement.Current.Position}, having begun at {aside}.");
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void The_bridge_stops_nobody_who_walks_along_the_shore(float way)
    {
        GoToMap();
        var player = PlayerMovement.Current.Object;
        player.Position = Businesses.Map.Origin + new Vector3(-way * 6, 0, 3.1f);
        World.Stick = new(way, 0);
        World.Run(1.2f);
        World.Stick = default;
        Assert.True((player.Position - Businesses.Map.Origin).X * way > 0, $"Stands at {player.Position}.");
    }

    void GoToMap(DateTime? now = null)
    {
        if (World is null) Start();
        else Restart();
        World!.Now = now ?? World.Now;
        WalkTheFirstStep();
        // The restarted game may already be on the map, in which case no change of scene is
        // needed.
        if (SceneController.activeSceneType != SceneType.SceneSelection) SceneManager.Instance.ChangeScene(SceneType.SceneSelection);
        World.Run(8);
    }

    static void PickUp(int count)
    {
        foreach (var item in Scenes.FindAll<PickableResourceItem>().Take(count)) item.StartTracking(PlayerMovement.Current.Object, 0.3f, 1);
    }
}
