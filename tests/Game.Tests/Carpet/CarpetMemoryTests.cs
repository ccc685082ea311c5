/*
 * Brings carpets into some unfinished state, leaves for the town and comes back, then checks that
 * the work, the bugs, the goods and the customers are as they should be. The constructor marks the
 * tutorial as completed before any test begins. AssertHalfWorkWaits holds the common path for
 * stations worked on with a brush: half a stroke, a visit elsewhere, a comparison and the rest of
 * the step.
 */
using _Game.Scripts.Carpet;

namespace Quenvar.Tests;

/// <summary>While the player is elsewhere, carpets wait as he has left them.</summary>
public sealed class CarpetMemoryTests : CarpetRun
{
    public CarpetMemoryTests() => EnterAfterTutorial();

    static CarpetArea FirstStation => FindBuilding<CarpetArea>(Buildings.CarpetArea1);

    [Theory, InlineData(false), InlineData(true)]
    public void A_carpet_waits_half_foamed_or_half_rinsed(bool isRinsed)
    {
        OpenStationWithCarpet();
        // Finishing the foaming first makes the half stroke fall into the rinsing.
        if (isRinsed) FinishStep(FirstStation);
        AssertHalfWorkWaits(static () => FirstStation);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_torn_carpet_waits_half_mended_or_half_painted(bool isPainted)
    {
        OpenRoomWithCarpet(Buildings.RepairRoom, RepairStation);
        if (isPainted) FinishStep(RepairStation);
        AssertHalfWorkWaits(static () => RepairStation);
    }

    [Fact]
    public void Bugs_that_were_caught_stay_away()
    {
        OpenRoomWithCarpet(Buildings.BugRoom, BugStation);
        // All bugs but three are caught; both the station's own count and the bugs in the scene
        // must then say 3.
        foreach (var bug in Scenes.FindAll<Bug>().Skip(3)) bug.OnVacuumEnd();
        LeaveAndReturn();
        Assert.Equal((3, 3), (BugStation.currentBugCount, Scenes.FindAll<Bug>().Count));
    }

    [Fact]
    public void A_carpet_waits_half_sprayed()
    {
        OpenRoomWithCarpet(Buildings.BugRoom, BugStation);
        foreach (var bug in Scenes.FindAll<Bug>()) bug.OnVacuumEnd();
        float half = LaundryRemoteConfig.Current.carpetSprayDuration / 2;
        World.Run(half, static () => BugStation.Spray());
        // Leaves only after the spraying has stopped, so the visit does not cut into it.
        World.WaitUntil(() => !BugStation.IsSpraying, 1);
        LeaveAndReturn();
        Assert.Equal(CarpetCleaningMachineType.BugSprayer, BugStation.WantedMachine);
        // Only kept progress lets this suffice: with a duration of 6, 3 seconds before the visit
        // and 3 after it make the whole.
        World.Run(half, static () => BugStation.Spray());
        World.WaitUntil(() => BugStation.outputStorage.items.Count == 1, 5);
    }

    [Fact]
    public void A_clean_carpet_is_still_there_to_be_taken()
    {
        OpenStationWithCarpet().OnCleaningFinished();
        LeaveAndReturn();
        Assert.Single(FirstStation.outputStorage.items);
    }

    [Fact]
    public void A_carpet_in_the_players_hands_lies_on_the_counter_and_its_owner_comes_and_pays()
    {
        OpenStation();
        Load.AddOneItem(Pool.Take(Pieces.CleanCarpets[0]), isAnimated: false, beyondCapacity: true);
        LeaveAndReturn();
        // The carpet has moved from the cart to the pick-up counter: one there, none in hand.
        Assert.Equal((1, false), (PickUp.checkOutInputStorage.items.Count, Load.IsHolding));
        World.WaitUntil(() => PickUp.currencyStorage.totalMoneyInside > 0, 40);
    }

    [Fact]
    public void The_owner_of_a_carpet_on_a_station_comes_again_without_it()
    {
        OpenStationWithCarpet();
        LeaveAndReturn();
        // A customer with empty hands can only be told apart by his stacker; others may come with
        // carpets.
        World.WaitUntil(() => Scenes.FindAll<CarpetCustomerBrain>().Exists(static customer => !customer.CustomerStacker.IsHolding), 10);
    }

    [Fact]
    public void A_carpet_that_its_owner_still_holds_goes_with_him()
    {
        OpenStation();
        // He has reached the checkout but has not handed over his carpet, so nothing of it may
        // remain on the counter.
        World.WaitUntil(() => CarpetCustomerController.Instance.carpetCustomerRoad.checkoutPoint.hasCustomerArrived, 30);
        LeaveAndReturn();
        Assert.Empty(Checkout.checkOutInputStorage.items);
    }

    /// <summary>And can be finished.</summary>
    void AssertHalfWorkWaits(Func<CarpetStation> find)
    {
        CarpetBrush.StrokeFromLeft(find(), 0.5f);
        // The station is looked up again on each call, since the visit loads the scene anew and an
        // earlier reference would belong to the one that was left.
        var (machine, progress) = (find().WantedMachine, find().cloth.Progress);
        LeaveAndReturn();
        Assert.Equal(machine, find().WantedMachine);
        Assert.Equal(progress, find().cloth.Progress, 0.02f);
        FinishStep(find());
    }
}
