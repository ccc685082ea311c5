/*
 * Tests when an engineer offers himself at the car wash, and what follows when he is hired, sent
 * away or too late. An offer comes about in two ways: after EnterWithWeakMachines a machine really
 * breaks down, which may take a while, whereas EnterWithOffer saves a count of one breakdown and
 * loads the scene again. LookAtOffer then steps onto the zone and waits for the popup, whose
 * buttons the tests press.
 */
namespace Quenvar.Tests;

/// <summary>The engineer who offers himself when a self-service machine has broken down. Others do so at barriers and toilets.</summary>
public sealed class WorkerOfferTests : CarWashRun
{
    static EngineerWorkerOfferZone Offer =>
        CarWashSceneController.Current.carServiceManager.carAutoWashingServiceHandler.engineerWorkerOfferZone;

    static HireableWorkerPopup Popup => Offer.hireableWorkerPopup;

    [Fact]
    public void A_broken_machine_brings_somebody_whom_a_ticket_hires_and_who_mends_it()
    {
        EnterWithWeakMachines();
        CurrentScene.Unlock(Buildings.AutoWashingSection);
        IdleInventory.EarnMoney(5, Currencies.Ticket);
        World.WaitUntil(() => Offer.IsOpen, 90);
        LookAtOffer();
        Press(Popup.offerButtons.ticketButton);
        // The hire costs one of the five tickets.
        Assert.Equal(4, IdleInventory.TotalTicket);
        World.WaitUntil(() => Scenes.FindFirst<AutoWashingService>()!.IsAvailable, 30);
    }

    [Fact]
    public void Nobody_offers_himself_before_machines_have_broken_down_as_often_as_configured()
    {
        EnterWithWeakMachines();
        // Has to be set before the section opens and its machine can break down. With 2, the first
        // breakdown must not bring anybody.
        LaundryRemoteConfig.Current.carWashConfigs.engineerSpawnThreshold = 2;
        OpenYard(Buildings.AutoWashingSection);
        var machine = Scenes.FindFirst<AutoWashingService>()!;
        World.WaitUntil(() => machine.brokenMachine.Active, 90);
        World.AssertStays(() => !Offer.hireMeWorker.Object.Active, 5);
        Visit(SceneType.SceneSelection, SceneType.Carwash); // with a new machine
        // The new machine breaks down only once, so the offer comes only if the breakdown of the
        // earlier visit still counts.
        World.WaitUntil(() => Offer.IsOpen, 90);
    }

    [Theory]
    [InlineData("by key")]
    [InlineData("with the button")]
    [InlineData("by walking away")]
    public void Whoever_is_sent_away_waits_for_another_chance_on_later_visits_too(string way)
    {
        EnterWithOffer();
        LookAtOffer();
        if (way == "by key") World.Press(Key.Escape);
        else if (way == "with the button") Press(Popup.closeButton);
        else StepBack();
        World.WaitUntil(() => !Popup.IsOpen, 1);
        StepBack();
        World.Run(0.1f); // until the zone has noticed
        // He must be willing to talk again on the same visit, before the next one is tried.
        LookAtOffer();
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        Assert.Equal((true, true), (Offer.IsOpen, Offer.hireMeWorker.Object.IsActiveInScene));
    }

    [Fact]
    public void An_ad_hires_whoever_offers_himself_though_the_last_one_was_just_used_for_something_else()
    {
        EnterWithOffer();
        World.WaitUntil(static () => AdsManager.Instance.CanReward, 10);
        AdsManager.Instance.DisplayRewardedAd(_ => { });
        // Makes sure that the ad is really used up, or the offer would be tested with one still at
        // hand.
        World.WaitUntil(static () => !AdsManager.Instance.CanReward, 10);
        World.RunUntilWindowsRest();
        LookAtOffer();
        Press(Popup.offerButtons.rewardedButton);
        World.WaitUntil(static () => Offer.IsTaken, 10);
    }

    [Fact]
    public void Nobody_pays_for_a_job_that_somebody_else_has_got_meanwhile()
    {
        EnterWithOffer();
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        LookAtOffer();
        // Done while the popup is open, so the button is pressed for a job that is already gone.
        // The ticket must stay with the player.
        Staff.CarwashWorkerHireHandler.HireWorker(Staff.engineerWorkerHandler);
        Press(Popup.offerButtons.ticketButton);
        World.WaitUntil(() => !Popup.IsOpen, 1);
        Assert.Equal(1, IdleInventory.TotalTicket);
    }

    [Fact]
    public void Whoever_offers_himself_for_a_job_that_is_taken_goes_when_the_player_comes()
    {
        EnterWithOffer();
        // Here the job is taken before the player arrives, so the zone has to vanish without
        // opening the popup at all.
        Staff.CarwashWorkerHireHandler.HireWorker(Staff.engineerWorkerHandler);
        StepOnto(Offer);
        World.WaitUntil(() => !Offer.Object.Active, 5);
        Assert.Equal((false, false), (Offer.hireMeWorker.Object.Active, Popup.IsOpen));
    }

    /// <summary>A machine has broken down on an earlier visit.</summary>
    void EnterWithOffer()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarWashingService1);
        GameManager.Instance.activityTracker.Save("broken_auto_service_count", 1);
        // The saved count takes effect when the scene is entered again. One breakdown is enough
        // unless a test raises the threshold.
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        Assert.True(Offer.IsOpen);
    }

    void LookAtOffer()
    {
        StepOnto(Offer);
        World.WaitUntil(() => Popup.IsOpen, 5);
    }
}
