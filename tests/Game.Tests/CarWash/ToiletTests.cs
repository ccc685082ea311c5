using _Game.Scripts.CarWashSystems.ToiletSystem;

namespace Quenvar.Tests;

/// <summary>The toilets of the car wash.</summary>
public sealed class ToiletTests : CarWashRun
{
    [Fact]
    public void Toilets_that_are_emptied_under_a_guest_ask_for_paper_once_and_then_belong_to_the_next()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ToiletSection);
        World.WaitUntil(() => Scenes.FindFirst<Toilet>() is var first && first && first.noPaperLeft.Active, 10);
        var toilet = Scenes.FindFirst<Toilet>()!;
        var guests = Scenes.FindAll<ToiletCustomer>(includesInactive: true);
        int jobs = 0;
        toilet.OnTaskArised += _ => jobs++;
        Refill();
        toilet.SetOccupied(guests[0]);
        toilet.SetToiletPaperEmpty();
        Refill();
        toilet.SetOccupied(guests[1]);
        toilet.OnCustomerLeftToilet(guests[0]);
        Assert.Equal((1, false), (jobs, toilet.IsAvailable));
        toilet.OnCustomerLeftToilet(guests[1]);
        Assert.True(toilet.IsAvailable);

        void Refill()
        {
            toilet.SetTaskCompleter(Brain);
            toilet.StartRoutine(toilet.AddItem(Pool.Take(Pieces.PaperRoll), 0));
            World.WaitUntil(() => toilet.CurrentState == Storage.State.Full, 2);
        }
    }
}
