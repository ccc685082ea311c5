using _Game.Scripts.CarWashSystems.ToiletSystem;

namespace Quenvar.Tests;

/// <summary>The toilets of the car wash.</summary>
public sealed class ToiletTests : CarWashRun
{
    [Fact]
    public void A_guest_on_his_way_to_pay_does_so_at_once_when_the_player_leaves()
    {
        Enter();
        LaundryRemoteConfig.Current.carWashConfigs.customerPerToiletPaper = 1;
        CurrentScene.Unlock(Buildings.ToiletSection);
        OpenBarriers();
        var toilet = WaitForToilet();
        Refill(toilet);
        bool isUsed = false;
        toilet.onToiletPaperFinished += _ => isUsed = true;
        World.WaitUntil(() => isUsed, 60);
        Assert.False(FindMoneySpot(CarWashSaveKeys.ToiletMoney).HasMoney);
        LeaveAtOnceAndReturn();
        World.WaitUntil(() => FindMoneySpot(CarWashSaveKeys.ToiletMoney).HasMoney, 1);
        Assert.Equal(CarWashUpgrades.ToiletFee.GetCurrentValue(), FindMoneySpot(CarWashSaveKeys.ToiletMoney).moneyAmount);
    }

    [Fact]
    public void Toilets_that_are_emptied_under_a_guest_ask_for_paper_once_and_then_belong_to_the_next()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ToiletSection);
        var toilet = WaitForToilet();
        var guests = Scenes.FindAll<ToiletCustomer>(includesInactive: true);
        int jobs = 0;
        toilet.OnTaskArised += _ => jobs++;
        Refill(toilet);
        toilet.SetOccupied(guests[0]);
        toilet.SetToiletPaperEmpty();
        Refill(toilet);
        toilet.SetOccupied(guests[1]);
        toilet.OnCustomerLeftToilet(guests[0]);
        Assert.Equal((1, false), (jobs, toilet.IsAvailable));
        toilet.OnCustomerLeftToilet(guests[1]);
        Assert.True(toilet.IsAvailable);
    }

    /// <summary>Waits until the section is open and asks for paper.</summary>
    Toilet WaitForToilet()
    {
        World.WaitUntil(() => Scenes.FindFirst<Toilet>() is var first && first && first.noPaperLeft.Active, 10);
        return Scenes.FindFirst<Toilet>()!;
    }

    void Refill(Toilet toilet)
    {
        toilet.SetTaskCompleter(Brain);
        toilet.StartRoutine(toilet.AddItem(Pool.Take(Pieces.PaperRoll), 0));
        World.WaitUntil(() => toilet.CurrentState == Storage.State.Full, 2);
    }
}
