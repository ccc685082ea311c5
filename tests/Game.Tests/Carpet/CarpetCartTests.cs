/*
 * Tests how carpets lie on the player's cart, how many he takes from a counter, and how he learns
 * that a carpet has no place to go. The tests put carpets straight on a counter or on the cart,
 * place the player on a trigger and wait for what happens. A counter gives a carpet only while a
 * station for its kind is free, so OnCleaningFinished is what lets the next one go.
 */
using Quenvar.Art.Carpet;

namespace Quenvar.Tests;

/// <summary>The cart on which the player brings carpets from place to place.</summary>
public sealed class CarpetCartTests : CarpetRun
{
    [Fact]
    public void Carpets_lie_on_a_cart_that_stands_on_the_floor()
    {
        Enter();
        Load.AddOneItem(Pool.Take(Pieces.CleanCarpets[0]), isAnimated: false, beyondCapacity: true);
        World.Run(0.5f); // the cart comes with its load
        Assert.Equal(CarpetCartBuilder.DeckHeight, Load.RootTransform.Position.Y, 0.05f);
    }

    /// <summary>Over his head, though with a machine he seems to step back from the counter.</summary>
    [Fact]
    public void Whoever_comes_for_a_carpet_is_told_when_no_station_is_free()
    {
        EnterAfterTutorial();
        var station = OpenStationWithCarpet();
        var counter = Checkout.checkOutInputStorage.checkOutOutputStorage;
        Assert.True(counter.TryAdd(Pool.Take(Pieces.DirtyCarpets[0]), 0));
        TakeMachine(CarpetCleaningMachineType.WaterCleanerMachine);
        var body = GameManager.Instance.playerMovement.agent;
        body.PlaceAt(counter.trigger!.Position);
        // Turned half around, he has his back towards greater Z, so a step back shows below as a
        // positive difference in Z.
        body.Object.LocalEulerAngles = new(0, 180, 0);
        World.WaitUntil(() => Load.maxMarker!.Active, 5);
        World.Run(1); // until he has stepped back
        Assert.InRange(Brain.toolHost.Position.Z - body.Position.Z, 0.2f, 2);
        // The marker must hang over the place where he is seen, not over the body at the counter.
        Assert.Equal(Brain.toolHost.Position.Z, Load.maxMarker!.Position.Z, 0.01f);
        station.OnCleaningFinished();
        // He has not moved, so the free station alone must bring the carpet and hide the marker.
        World.WaitUntil(() => Load.allResItems.Count == 1 && !Load.maxMarker!.Active, 1);
    }

    [Fact]
    public void Of_precious_carpets_one_at_a_time_is_taken_and_only_while_their_station_is_free()
    {
        EnterAfterTutorial();
        CurrentScene.Unlock(Buildings.CarpetArea1, Buildings.VipArea);
        var station = FindBuilding<CarpetArea>(Buildings.VipArea);
        World.WaitUntil(() => station.hasCarpet, 10);
        var counter = Checkout.checkOutVipInputStorage;
        // Two of them, so that a second one lies ready and could wrongly be taken along with the
        // first.
        for (int i = 0; i < 2; i++) counter.AddItemInstantly(Pool.Take(Pieces.DirtyCarpets[(int)CarpetCustomerType.Vip]));
        GameManager.Instance.playerMovement.agent.PlaceAt(counter.checkOutOutputStorage.trigger!.Position);
        World.AssertStays(() => Load.allResItems.Count == 0, 2);
        station.OnCleaningFinished();
        World.WaitUntil(() => Load.allResItems.Count == 1, 2);
        World.AssertStays(() => Load.allResItems.Count == 1, 2);
    }

    [Fact]
    public void Whoever_stands_on_a_station_of_another_colour_is_led_to_the_right_one()
    {
        EnterAfterTutorial();
        // Otherwise the tutorial might be what sets the target that is checked at the end.
        EasyTutorial.Instance.tutorialArrowController.StopActiveTutorial();
        CurrentScene.Unlock(Buildings.CarpetArea1, Buildings.VipArea);
        var (station, goal) = (FindBuilding<CarpetArea>(Buildings.CarpetArea1), FindBuilding<CarpetArea>(Buildings.VipArea));
        World.WaitUntil(() => goal.hasCarpet, 10);
        goal.OnCleaningFinished();
        // The goal opens with a carpet of its own. It must be cleaned and taken out before the
        // station can be offered as a free one.
        goal.outputStorage.TakeLastItem();
        Load.AddOneItem(Pool.Take(Pieces.DirtyCarpets[(int)CarpetCustomerType.Vip]), isAnimated: false, beyondCapacity: true);
        GameManager.Instance.playerMovement.agent.PlaceAt(station.inputStorage.trigger!.Position);
        World.WaitUntil(() => GameManager.Instance.arrowLooker.target == goal.inputStorage.Object, 5);
    }
}
