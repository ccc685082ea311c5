/*
 * Plays the car wash to check when the premium machine is offered, how it is paid for and when it
 * takes the place of the basic one. Tests enter with one bay or, through EnterWithTwoBays, with
 * two and five tickets; TakeOffer then buys and Wash does a whole wash by hand. The game moves on
 * only while the world runs, so a check of something that takes time follows a wait with a limit
 * in seconds.
 */
namespace Quenvar.Tests;

/// <summary>The better washing machine, which each bay sells once.</summary>
public sealed class BetterMachineTests : CarWashRun
{
    /// <summary>
    /// Looked up at each read, so that it is the bay of the present scene even after a visit or a
    /// restart.
    /// </summary>
    static CarWashingService FirstBay => Scenes.FindAll<CarWashingService>()[0];

    /// <summary>
    /// Throws unless two bays are found, so the second one has to be unlocked first.
    /// </summary>
    static CarWashingService SecondBay => Scenes.FindAll<CarWashingService>()[1];

    [Fact]
    public void A_better_machine_is_offered_once_the_player_has_washed_a_car_and_on_all_later_visits()
    {
        EnterYard(Buildings.CarWashingService1);
        Assert.False(FirstBay.premiumMachineOffer.offerZone.Object.Active);
        Wash(FirstBay);
        World.WaitUntil(() => FirstBay.premiumMachineOffer.offerZone.Object.Active, 1);
        // Leaving and returning loads the yard anew, so the offer has to come from what was saved
        // and not from the wash just seen.
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        Assert.True(FirstBay.premiumMachineOffer.offerZone.Object.Active);
    }

    [Fact]
    public void Whoever_has_bought_a_better_machine_is_not_offered_it_again_after_the_next_wash()
    {
        EnterYard(Buildings.CarWashingService1);
        Wash(FirstBay);
        // Exactly the one ticket that TakeOffer spends.
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        TakeOffer(FirstBay);
        Wash(FirstBay);
        // The wash that would bring the offer up is over; letting windows rest gives a wrong one
        // time to appear.
        World.RunUntilWindowsRest();
        Assert.False(FirstBay.premiumMachineOffer.offerZone.Object.Active);
    }

    [Fact]
    public void Whoever_closes_the_offer_of_a_better_machine_can_come_back_to_it()
    {
        EnterWithTwoBays();
        var offer = SecondBay.premiumMachineOffer;
        // The second round proves that closing the offer once hasn't used it up.
        for (int visit = 0; visit < 2; visit++)
        {
            StepOnto(offer.offerZone);
            World.WaitUntil(() => offer.popup.IsOpen, 5);
            World.RunUntilWindowsRest();
            Press(offer.popup.closeButton);
            World.WaitUntil(() => !offer.popup.popupRect.Object.Active, 1);
            StepBack();
            World.Run(0.1f); // until the zone has noticed
        }
        Assert.True(offer.offerZone.Object.Active);
        Assert.Equal(["null:show"], FindReports("premium_machine:offer")); // it stays, so nobody has skipped it
    }

    /// <summary>It can't close while the settings hold time, and would hide them for good from somebody who has only a mouse.</summary>
    [Fact]
    public void The_settings_open_in_front_of_an_offer()
    {
        EnterWithTwoBays();
        // Opened directly, without walking to the zone, because only the order of the windows
        // matters here.
        SecondBay.premiumMachineOffer.OpenPopup();
        World.RunUntilWindowsRest();
        Press(Scenes.FindByName("SettingsButton")!.Find<UiButton>()!);
        World.RunUntilWindowsRest();
        Assert.True(Ui.CanReach(MenuManager.Instance.SettingsPanel.popup.closeButton!));
    }

    [Fact]
    public void A_better_machine_washes_with_water_alone()
    {
        EnterWithTwoBays();
        TakeOffer(SecondBay);
        var machine = SecondBay.premiumWashingMachine;
        // The checks run inside Wash once more than half of the work is done, as foam, water and
        // progress can be seen only during a wash.
        Wash(SecondBay, lookHalfway: () =>
        {
            Assert.Equal((false, true), (machine.scrubber.Foam.IsEmitting, machine.scrubber.Water.IsEmitting));
            Assert.Equal((true, machine.WorkDoneShare), (machine.waterProgressUI.content.Active, machine.waterProgressUI.fillBarImage.FillShare));
            Assert.InRange(Vector3.Distance(GameManager.Instance.playerMovement.Position, machine.step.Position), 0, 0.5f); // he rides on it
        });
    }

    [Fact]
    public void A_double_click_on_a_better_machine_takes_one_ticket()
    {
        EnterWithTwoBays();
        SecondBay.premiumMachineOffer.OpenPopup();
        World.RunUntilWindowsRest();
        // Nothing is waited for between the presses, so the second one comes before the window has
        // had time to close.
        for (int press = 0; press < 2; press++) Press(SecondBay.premiumMachineOffer.popup.offerButtons.ticketButton);
        World.RunUntilWindowsRest();
        // Five tickets came with EnterWithTwoBays, and one is gone; a second purchase would leave
        // three.
        Assert.Equal(4, IdleInventory.TotalTicket);
        Assert.False(SecondBay.premiumMachineOffer.offerZone.Object.Active);
    }

    [Fact]
    public void A_better_machine_is_there_at_once_for_a_car_that_waits_in_the_bay()
    {
        EnterWithTwoBays();
        // An open machine has its car waiting and no wash begun, which is the moment to buy.
        World.WaitUntil(() => SecondBay.CurrentMachine.IsOpen, 60);
        TakeOffer(SecondBay);
        Assert.Equal((false, true), (SecondBay.basicMachine.step.Active, SecondBay.premiumWashingMachine.step.Active));
        Wash(SecondBay);
    }

    [Fact]
    public void A_better_machine_that_is_bought_during_a_wash_comes_after_that()
    {
        EnterWithTwoBays();
        // Workers do the washing, so that a wash is under way while the test buys.
        for (int i = 0; i < 2; i++) Staff.CarwashWorkerHireHandler.HireWorker(Staff.carWashWorkerHandler);
        World.WaitUntil(() => SecondBay.CurrentMachine.IsActive, 60);
        TakeOffer(SecondBay);
        // The purchase must not swap the machine under a running wash; the wait below then sees
        // the new one take over.
        Assert.Same(SecondBay.basicMachine, SecondBay.CurrentMachine);
        World.WaitUntil(() => SecondBay.CurrentMachine is PremiumWashingMachine, 60);
    }

    [Fact]
    public void A_better_machine_is_bought_for_one_bay_and_for_good()
    {
        EnterWithTwoBays();
        TakeOffer(SecondBay);
        CrashAndRestart();
        // After the restart the game may begin elsewhere, and both bays have to be found in the
        // new scene.
        Arrive();
        Assert.IsType<PremiumWashingMachine>(SecondBay.CurrentMachine);
        Assert.IsType<CarWashingMachine>(FirstBay.CurrentMachine);
        Assert.False(SecondBay.premiumMachineOffer.offerZone.Object.Active);
    }

    [Fact]
    public void The_owner_learns_that_a_better_machine_was_offered_and_taken()
    {
        EnterWithTwoBays();
        TakeOffer(SecondBay);
        // The whole list is compared, so a second show or a second payment would fail as well.
        Assert.Equal(["null:show", "ticket:no_level"], FindReports("premium_machine:offer"));
    }

    /// <summary>The second bay offers the machine as soon as it is bought.</summary>
    void EnterWithTwoBays()
    {
        EnterYard(Buildings.CarWashingService1, Buildings.CarWashingService2);
        IdleInventory.EarnMoney(5, Currencies.Ticket);
        // The offer appears some time after the unlocking, and the tests rely on its being there.
        World.WaitUntil(() => SecondBay.premiumMachineOffer.offerZone.Object.Active, 5);
    }

    /// <summary>
    /// Needs a ticket. It opens the popup without moving the player, and returns when the windows
    /// are at rest.
    /// </summary>
    void TakeOffer(CarWashingService bay)
    {
        bay.premiumMachineOffer.OpenPopup();
        World.RunUntilWindowsRest();
        Press(bay.premiumMachineOffer.popup.offerButtons.ticketButton);
        World.RunUntilWindowsRest();
    }

    /// <summary>
    /// Washes one car from start to end. The player may step onto the zone only when the machine is
    /// open, and space is held until the brain reports the end; it is let go at last so that the
    /// next wash doesn't begin with the key down.
    /// </summary>
    void Wash(CarWashingService bay, Action? lookHalfway = null)
    {
        World.WaitUntil(() => bay.CurrentMachine.IsOpen, 60);
        StandOn(bay.machineZone);
        World.WaitUntil(() => Brain.IsWashing, 5);
        World.Hold(Key.Space);
        World.WaitUntil(() => bay.CurrentMachine.WorkDoneShare > 0.5f, 20);
        lookHalfway?.Invoke();
        World.WaitUntil(() => !Brain.IsWashing, 20);
        World.Hold(Key.Space, held: false);
    }
}
