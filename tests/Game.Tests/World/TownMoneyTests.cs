/*
 * Checks that money lying in town is paid once, comes back only after a wait and isn't lost when
 * the game closes. Each test begins with RestartInTown, which starts or reopens the world, sets
 * its clock and lets due pieces appear. PickUp only sends pieces towards the player, so their
 * value reaches the wallet later, as the world runs on or through a restart.
 */
using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

namespace Quenvar.Tests;

/// <summary>The money that lies about in town.</summary>
public sealed class TownMoneyTests : GameRun
{
    const int Places = 12, MoneyPerPiece = 10, PileMoney = 200;

    static int CountLying => Scenes.FindAll<PickableResourceItem>().Count;

    [Fact]
    public void Money_picked_up_in_town_pays_once_and_comes_back_after_its_time()
    {
        RestartInTown();
        Assert.Equal(Places, CountLying);
        PickUp(3);
        World.RunUntilPaid();
        Assert.Equal((Places - 3, 3 * MoneyPerPiece), (CountLying, IdleInventory.TotalMoney));

        var day = World.Now;
        // Offsets all count from the same day: after 10 minutes 9 of 12 pieces lie there, after 16
        // all 12, and a clock set back a year must hide none.
        foreach (var (minutes, lying) in new[] { (10, Places - 3), (16, Places), (-60 * 24 * 365, Places) })
        {
            RestartInTown(day.AddMinutes(minutes));
            Assert.Equal(lying, CountLying);
        }
    }

    [Fact]
    public void Money_on_its_way_to_the_player_is_paid_when_he_quits_and_the_pile_comes_only_once()
    {
        RestartInTown();
        GameManager.Instance.playerMovement.agent.PlaceAt(Scenes.FindFirst<OneTimeMoneyPrize>()!.Position);
        World.Step(3);
        PickUp(2);
        World.Step(3);
        // No RunUntilPaid comes before this, so the total must be right across the restart: 200 +
        // 2 * 10 = 220.
        RestartInTown();
        Assert.Equal(PileMoney + 2 * MoneyPerPiece, IdleInventory.TotalMoney);
        Assert.False(Scenes.FindFirst<OneTimeMoneyPrize>());
    }

    [Fact]
    public void Before_a_house_that_is_open_lies_money_of_its_own_which_takes_its_time_too()
    {
        RestartInTown();
        CurrentScene.Unlock(Buildings.CarpetHouse);
        RestartInTown();
        var notes = Scenes.FindAll<PickableResourceItem>().FindAll(note => note.currency == Currencies.CarpetMoney);
        Assert.NotEmpty(notes);
        foreach (var note in notes) note.StartTracking(GameManager.Instance.playerMovement.Object, 0.3f, 1);
        World.RunUntilPaid();
        Assert.Equal(notes.Count * MoneyPerPiece, IdleInventory.Instance.state.GetCurrencyAmountBy(Currencies.CarpetMoney));
        // The argument is read before the old world closes, so the clock carries on from there and
        // the carpet notes just taken must still be missing.
        RestartInTown(World.Now);
        Assert.Equal(Places, CountLying);
    }

    void RestartInTown(DateTime? now = null)
    {
        if (World is null) Start();
        else Restart();
        World!.Now = now ?? World.Now;
        WaitAndVisit(SceneType.SceneSelection);
        World.Run(8); // money that is due appears piece by piece
    }

    static void PickUp(int count)
    {
        var player = GameManager.Instance.playerMovement.Object;
        foreach (var item in Scenes.FindAll<PickableResourceItem>().Take(count)) item.StartTracking(player, 0.3f, 1);
    }
}
