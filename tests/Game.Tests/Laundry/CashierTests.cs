/*
 * Plays through the laundry's offer of a cashier: the camera's hint at him, the single free trial,
 * and the hiring for good that has to outlast a restart. The constructor starts each test with the
 * offers in place. Try and Hire go through the offer's window as a player would, and DoesCollect
 * judges by a pile of money whether he works. Cashier and Window look their objects up at each
 * use, so that they also serve after a restart.
 */
namespace Quenvar.Tests;

/// <summary>The laundry's cashier, who collects the money that customers pay.</summary>
public sealed class CashierTests : LaundryOfferRun
{
    public CashierTests() => StartWithOffers();

    static AICashierBrain Cashier => Scenes.FindFirst<AICashierBrain>()!;

    static RewardPopupZone Window => Offers._rewardOffers[RewardOfferType.Cashier].rewardPopupZone;

    [Fact]
    public void The_camera_shows_him_once_there_is_money_enough_for_him()
    {
        // The camera has to rest first, or a showing that began earlier would be taken for his.
        World.WaitUntil(() => !GameManager.Instance.cameraHandler.IsShowing, 10);
        IdleInventory.EarnMoney(200);
        World.AssertStays(() => !GameManager.Instance.cameraHandler.IsShowing, 2);
        // The 200 before were one too few; this coin makes 201 and sets the camera off.
        IdleInventory.EarnMoney(1);
        World.WaitUntil(() => GameManager.Instance.cameraHandler.IsShowing, 2);
        World.WaitUntil(() => !GameManager.Instance.cameraHandler.IsShowing, 10);
        IdleInventory.EarnMoney(1);
        World.AssertStays(() => !GameManager.Instance.cameraHandler.IsShowing, 2);
    }

    [Fact]
    public void The_camera_does_not_show_him_again_at_a_later_visit()
    {
        IdleInventory.EarnMoney(201);
        // The restart reads what was saved, so the showing has to be on record before it.
        World.RunUntilSaved();
        RestartAndWalk();
        // Only from a quiet moment on does the camera's staying away mean that it remembers him.
        World.WaitUntil(static () => QuietMoment.IsNowForNewcomers, 20);
        IdleInventory.EarnMoney(1);
        World.AssertStays(static () => !GameManager.Instance.cameraHandler.IsShowing, 2);
    }

    [Fact]
    public void He_can_be_tried_for_a_while_for_nothing()
    {
        Try();
        Assert.True(DoesCollect());
        World.WaitUntil(() => Cashier.rewardOffer.ui!.IsActiveInScene, LaundryRemoteConfig.Current.cashierDemoDuration + 10);
        Assert.False(DoesCollect());
    }

    [Fact]
    public void He_can_only_be_tried_once()
    {
        Try();
        // His offer comes back into the scene when the trial is over; ten seconds are to spare.
        World.WaitUntil(() => Cashier.rewardOffer.ui!.IsActiveInScene, LaundryRemoteConfig.Current.cashierDemoDuration + 10);
        OpenOffer(RewardOfferType.Cashier);
        Assert.Equal((false, true), (Window.demoButton!.Active, Window.rewardButton.Object.IsActiveInScene));
    }

    [Fact]
    public void Whoever_quits_during_the_trial_has_had_it()
    {
        Try();
        // The restart comes in the middle of the trial, so this holds only if the trial counts
        // from its beginning.
        RestartAndWalk();
        Assert.Equal((false, false), (Cashier.rewardOffer.CanBeTried, Cashier.rewardOffer.IsUnlocked));
    }

    [Fact]
    public void Whoever_is_hired_for_good_still_collects_after_a_restart()
    {
        Hire();
        Assert.True(DoesCollect());
        RestartAndWalk();
        Assert.Equal((true, false), (Cashier.rewardOffer.IsUnlocked, Cashier.rewardOffer.ui!.IsActiveInScene));
        Assert.Equal(0, Vector3.Distance(Cashier.checkOut.Position, Cashier.Position), 0.3f);
        Assert.True(DoesCollect());
    }

    [Fact]
    public void A_broken_save_of_other_offers_does_not_dismiss_him()
    {
        Hire();
        // This has to stand right before SaveData, so that it is this write that fails and not
        // another one.
        World.FailNextWrite();
        Offers.SaveData();
        RestartAndWalk();
        Assert.True(Cashier.rewardOffer.IsUnlocked);
        Assert.All(Offers.persistData.Values, static seen => Assert.True(seen.didCamTransitionShown));
    }

    [Fact]
    public void Where_he_cannot_be_tried_he_is_hired_for_good_at_once()
    {
        LaundryRemoteConfig.Current.hasCashierDemo = false;
        Cashier.rewardOffer.Reward();
        Assert.Equal((true, false), (Cashier.rewardOffer.IsUnlocked, Cashier.rewardOffer.IsOnTrial));
    }

    void Try()
    {
        OpenOffer(RewardOfferType.Cashier);
        Assert.False(Window.rewardButton.Object.IsActiveInScene);
        Press(Window.demoButton!.FindInChildren<UiButton>()!);
    }

    void Hire()
    {
        // Without a trial the window's offer leads straight to the hiring.
        LaundryRemoteConfig.Current.hasCashierDemo = false;
        TakeOffer(RewardOfferType.Cashier);
    }

    /// <summary>Whether he collects one pile right after the other.</summary>
    bool DoesCollect()
    {
        var pile = Scenes.FindFirst<GetAllMoneyOffer>()!.cStorages[0];
        // Two piles are needed: the second shows that he goes on working after the first. Each has
        // two seconds to become empty.
        for (int i = 0; i < 2; i++)
        {
            pile.BuildStorage(1);
            if (!World.RunUntil(() => pile.items.Count == 0, 2)) return false;
        }
        return true;
    }
}
