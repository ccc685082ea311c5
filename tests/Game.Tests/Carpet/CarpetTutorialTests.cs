/*
 * Runs the carpet shop's tutorial and checks its step count, its arrow, the machines it hands out
 * and the way to town. Most tests report progress by calling the tutorial's own On... methods
 * instead of playing, which lets them report things too early or in another order. LeadToStation
 * and LeadToFoam bring it to a known step, and the second includes the first, so a test calls only
 * one of them. Others follow the arrow for real, or restart the game to see what a save brings
 * back.
 */
using _Game.Scripts.Carpet;

namespace Quenvar.Tests;

public sealed class CarpetTutorialTests : CarpetRun
{
    /// <summary>Numbers of some steps, in the tutorial's own order.</summary>
    const int BuyStationStep = 1, DropCarpetStep = 4, TakeFoamerStep = 5, FoamStep = 6, RinseStep = 8;

    /// <summary>
    /// The cast throws if another business's tutorial is the current one, so this is for use inside
    /// the carpet shop.
    /// </summary>
    static CarpetTutorial Tutorial => (CarpetTutorial)EasyTutorial.Instance;

    /// <summary>
    /// Read anew on each use, so that it also finds the right zone after a restart.
    /// </summary>
    static CarpetCleanerZone Foamer => Tutorial.foamerMachineZone;

    static bool IsWayToTownOpen => GlobalButtonController.Instance.SceneChangeButton.activityHandler.IsActive;

    [Fact]
    public void Machines_stand_there_but_are_only_given_when_the_tutorial_needs_them()
    {
        Enter();
        World.WaitUntil(static () => !GameManager.Instance.cameraHandler.IsShowing, 10);
        var (agent, water) = (GameManager.Instance.playerMovement.agent, Tutorial.waterCleanerZone);
        agent.PlaceAt(Foamer.Position);
        // He stands right at the machine and sees it, but his hands have to stay empty until the
        // tutorial comes to it.
        World.AssertStays(static () => Foamer.machineModel.IsActiveInScene && MachineInHand == CarpetCleaningMachineType.None, 3);
        LeadToFoam();
        agent.PlaceAt(water.Position);
        World.AssertStays(() => water.machineModel.IsActiveInScene && MachineInHand == CarpetCleaningMachineType.FoamerMachine, 3);
        Tutorial.OnFoamingFinished();
        // He already stands at the zone, so he is sent to a point one unit beside it.
        WalkUntil(water.Position - Vector3.UnitZ, static () => MachineInHand == CarpetCleaningMachineType.WaterCleanerMachine, 5);
    }

    [Fact]
    public void What_was_done_too_early_counts_when_its_step_comes()
    {
        Enter();
        Tutorial.OnFirstMoneyTaken();
        Tutorial.OnFirstCustomerServed();
        Tutorial.OnFirstCarpetTaken();
        Assert.Equal(BuyStationStep, Tutorial.ActiveTutorialCount);
        // Three things were reported beforehand, but the count stood at 1 because the station was
        // missing. Buying it jumps over steps 2 and 3 straight to 4.
        CurrentScene.Unlock(Buildings.CarpetArea1);
        Assert.Equal(DropCarpetStep, Tutorial.ActiveTutorialCount);
    }

    [Fact]
    public void A_machine_that_was_taken_too_early_and_put_back_has_to_be_taken_again()
    {
        Enter();
        LeadToStation();
        Foamer.OnZoneComplete();
        // The zone works as a switch: the first call puts the foamer into his hand, the second
        // takes it back. So step 5 must not be skipped.
        Foamer.OnZoneComplete();
        Tutorial.OnFirstCarpetAreaFilled();
        Assert.Equal(TakeFoamerStep, Tutorial.ActiveTutorialCount);
    }

    [Fact]
    public void Whoever_puts_his_machine_back_before_the_work_is_done_is_led_to_it_and_then_to_the_carpet_again()
    {
        Enter();
        LeadToFoam();
        // LeadToFoam left the foamer in his hand, so this call puts it back and the next one takes
        // it again. Only the arrow moves meanwhile; the step stays the same.
        Foamer.OnZoneComplete();
        Assert.Equal(Foamer.Object.Position, GameManager.Instance.arrowLooker.target!.Position);
        Foamer.OnZoneComplete();
        Assert.Equal(Tutorial.firstCarpetAreaDup.Position, GameManager.Instance.arrowLooker.target!.Position);
        Assert.Equal(FoamStep, Tutorial.ActiveTutorialCount);
    }

    [Fact]
    public void The_arrow_over_a_carpet_goes_to_what_is_left_of_it()
    {
        Enter();
        var station = OpenStationWithCarpet();
        CarpetBrush.StrokeFromLeft(station, 0.5f);
        World.Run(0.5f); // until it has looked
        // The left half is done, so the marker has to lie to the right of the station's middle.
        Assert.InRange(Tutorial.firstCarpetAreaDup.Position.X, station.Position.X + 0.3f, station.Position.X + 2);
    }

    [Fact]
    public void The_way_to_town_opens_with_the_last_step_of_the_tutorial()
    {
        Enter();
        LeadToFoam();
        Tutorial.OnFoamingFinished();
        Tutorial.waterCleanerZone.OnZoneComplete();
        Assert.Equal(RinseStep, Tutorial.ActiveTutorialCount);
        // Reported out of order on purpose: after these three only the taking of the clean carpet
        // is missing, and the way must still be closed.
        Tutorial.OnCleanCarpetPickedUpByCustomer();
        Tutorial.OnCarpetPickUpMoneyTaken();
        Tutorial.OnCarpetWaterCleaningCompleted();
        Assert.False(IsWayToTownOpen);
        Tutorial.OnCleanCarpetTakenFromCarpetArea();
        Assert.Equal((true, true), (Tutorial.IsTutorialCompleted, IsWayToTownOpen));
    }

    [Fact]
    public void Whoever_follows_the_arrow_washes_his_first_carpet()
    {
        var steps = new List<string>();
        Enter();
        // Keeps only the tutorial's events; for other names an empty list is added.
        AnalyticsManager.Instance.EventPusher.onGAEventPushed += name => steps.AddRange(name.StartsWith("carpet:tutorial") ? [name] : []);
        var (arrow, guide, station) = (GameManager.Instance.arrowLooker, new PathGuide(), FindBuilding<CarpetArea>(Buildings.CarpetArea1));
        var gifts = Tutorial.rewardOfferManager!.Object;
        Assert.False(gifts.Active);
        // The condition also plays: on each call it lets go of the stick, steers towards the
        // arrow's goal, and brushes if the machine in hand is the one that the station wants.
        World.WaitUntil(() =>
        {
            World.Stick = default;
            if (arrow.Object.Active) guide.LeadToStop(World, arrow.target!.Position);
            if (MachineInHand != CarpetCleaningMachineType.None && MachineInHand == station.WantedMachine) CarpetBrush.StrokeFromLeft(station, 1);
            return Tutorial.IsTutorialCompleted;
        }, 120);
        Assert.Equal("carpet:tutorial:other:other:earned_money_collected", steps[^1]);
        // An event that is pushed twice counts once.
        Assert.Equal(12, steps.Distinct().Count());
        Assert.Equal((true, false, true), (gifts.Active, arrow.Object.Active, IsWayToTownOpen));
    }

    [Fact]
    public void Whoever_took_the_first_money_before_the_game_died_goes_on_with_the_station_that_it_pays_for()
    {
        Start();
        WaitForGame();
        // Written before the shop is entered, as a game would leave it that ended right after the
        // first money was taken.
        Preferences.SetInt("starting_money", 1);
        Arrive();
        World.WaitUntil(() => Tutorial.ActiveTutorialCount == BuyStationStep, 3);
        // The money is given back, and it is exactly the price of the first station.
        Assert.Equal(Buildings.CarpetArea1.cost.amount, IdleInventory.TotalCarpetMoney);
    }

    [Fact]
    public void Whoever_leaves_the_carpet_tutorial_in_the_middle_finds_everything_open()
    {
        Enter();
        Tutorial.OnFirstMoneyTaken();
        Restart();
        Arrive();
        Assert.Equal((true, true, false), (Tutorial.IsTutorialCompleted, IsWayToTownOpen, Foamer.zoneLock));
    }

    [Fact]
    public void A_hand_leads_from_the_third_washing_machine_to_the_carpet_shop()
    {
        Start();
        var player = new WayToCarpetsBot();
        PlayUntil(player, () => player.HasArrived, 90);
        Assert.Equal(1, Preferences.GetInt("map_selection_onboarding"));
    }

    /// <summary>Until the player stands at the first station with a carpet for it.</summary>
    static void LeadToStation()
    {
        // The order matters: the money leads to the purchase, and the station is unlocked here
        // without being paid.
        Tutorial.OnFirstMoneyTaken();
        CurrentScene.Unlock(Buildings.CarpetArea1);
        Tutorial.OnFirstCustomerServed();
        Tutorial.OnFirstCarpetTaken();
    }

    /// <summary>Until he has the foamer in hand.</summary>
    static void LeadToFoam()
    {
        LeadToStation();
        Tutorial.OnFirstCarpetAreaFilled();
        Foamer.OnZoneComplete();
        // Checked here, so that a broken preparation shows before the test's own assertions.
        Assert.Equal(FoamStep, Tutorial.ActiveTutorialCount);
    }
}
