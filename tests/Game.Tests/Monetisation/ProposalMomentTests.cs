/*
 * Checks when a proposal from the queue may appear, what holds it back and which events in play
 * bring one about. Most tests begin with StartWithStore, which leaves a player who is no newcomer
 * in a quiet moment, and then use Propose, which queues an offer and respects the waiting rules,
 * unlike AskFor, which forces it. Time is then run while ShownOffer is watched: it must stay empty
 * for one span and name the offer within the next. BringAbout plays out the events that the
 * configuration ties to offers.
 */
namespace Quenvar.Tests;

/// <summary>When the game offers something from the store without being asked, and when it leaves the player alone.</summary>
public sealed class ProposalMomentTests : ProposalRun
{
    /// <summary>For which nobody is asked for money after he has spent some, or after a break.</summary>
    const float CalmSeconds = 120;

    [Fact]
    public void Nobody_is_met_by_an_offer_at_his_very_first_start_but_later_if_the_configuration_wants_it()
    {
        StartWithOfferOnArrival();
        World.AssertStays(() => !Proposer.IsBusy, 10);
        World.Dispose();
        // The same start as before, but no longer the first one, since the earlier run has been
        // kept.
        StartWithOfferOnArrival();
        World.WaitUntil(() => ShownOffer == "ticket_1", 10);
    }

    [Fact]
    public void A_proposal_waits_until_other_windows_are_closed()
    {
        StartWithStore();
        MenuManager.Instance.ClaimPopup.Show();
        Propose("ticket_1");
        World.AssertStays(() => ShownOffer == "", 5);
        MenuManager.Instance.ClaimPopup.Claim();
        World.WaitUntil(() => ShownOffer == "ticket_1", 5);
    }

    [Fact]
    public void A_proposal_waits_until_the_player_has_put_down_what_he_carries_and_neither_clicks_nor_walks()
    {
        StartWithStore();
        var hands = (IdleStack)SceneController.Instance.PlayerBrain.Stacker!;
        // A single piece in his hands is enough to hold the offer back until they are cleared.
        hands.AddOneItem(Pool.Take(Pieces.DirtyCloth), isAnimated: false, beyondCapacity: false);
        Propose("ticket_1");
        World.AssertStays(() => ShownOffer == "", 5);
        hands.Clear();
        // Each click begins the wait anew, so half a second after any of the five there is still
        // no offer.
        for (int clicks = 0; clicks < 5; clicks++)
        {
            World.Tap(new Vector2(Screen.Width / 2f, Screen.Height / 2f));
            World.AssertStays(() => ShownOffer == "", 0.5f);
        }
        World.Stick = Vector2.UnitX;
        World.AssertStays(() => ShownOffer == "", 2);
        World.Stick = default;
        World.AssertStays(() => ShownOffer == "", 1); // he may have come to do something
        World.WaitUntil(() => ShownOffer == "ticket_1", 5);
    }

    [Fact]
    public void A_newcomer_is_offered_nothing_for_money_at_first()
    {
        StartWithStore();
        // Undoes the 2 that StartWithStore has set, which makes him a newcomer again.
        Initialize.AppOpenCount = 1;
        Propose("ticket_1");
        World.AssertStays(() => !Ui.HasWindow, 5);
        Clock.TimeScale = 100;
        World.Run(6); // ten minutes of play, in which he is left alone for eight
        Clock.TimeScale = 1;
        World.WaitUntil(() => Ui.HasWindow, 5);
    }

    [Fact]
    public void Nobody_is_asked_for_money_soon_after_he_has_spent_something()
    {
        StartWithStore();
        // The ticket is earned only so that there is one to spend; the spending is what begins the
        // calm.
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        IdleInventory.SpendMoney(1, Currencies.Ticket);
        Propose("ticket_1");
        // Quiet for 110 seconds and then 15 more to appear, so the offer must come between 110 and
        // 125 seconds, around the 120 of CalmSeconds.
        World.AssertStays(() => ShownOffer == "", CalmSeconds - 10);
        World.WaitUntil(() => ShownOffer == "ticket_1", 15);
    }

    [Fact]
    public void Nobody_is_asked_for_money_soon_after_a_purchase_in_the_store()
    {
        StartWithStore();
        Buy("ticket_1", isInShop: true);
        // An open shop would hold the proposal back by itself, so it is closed to leave the
        // purchase as the only reason.
        IapController.Instance.IAPShop.Close();
        World.RunUntilWindowsRest();
        Propose("no_ads");
        World.AssertStays(() => ShownOffer == "", CalmSeconds - 10);
        World.WaitUntil(() => ShownOffer == "no_ads", 15);
    }

    [Fact]
    public void Nobody_is_asked_for_money_soon_after_an_ad_break()
    {
        StartWithStore();
        // Marks a break as just past without playing an ad.
        AdsManager.Instance.ResetInterFrequency();
        Propose("ticket_1");
        World.AssertStays(() => ShownOffer == "", CalmSeconds - 10);
        World.WaitUntil(() => ShownOffer == "ticket_1", 15);
    }

    [Fact]
    public void Of_proposals_that_had_to_wait_only_those_of_the_last_moment_come()
    {
        StartWithStore();
        AdsManager.Instance.ResetInterFrequency();
        // Both offers are queued during the calm but under different moments. The later moment
        // displaces the earlier one, so "premium_pack_2" must not turn up even after "no_ads" is
        // declined.
        Proposer.AddToProposalQueue("premium_pack_2", "unlock");
        Proposer.AddToProposalQueue("no_ads", "post_inter");
        World.WaitUntil(() => ShownOffer == "no_ads", CalmSeconds + 5);
        Decline();
        World.AssertStays(() => ShownOffer == "", 5);
    }

    [Fact]
    public void No_proposal_follows_the_player_through_a_door()
    {
        StartWithStore();
        // One offer is showing and one is waiting; going through the door must drop both.
        Propose("ticket_1", "no_ads");
        Visit(SceneType.SceneSelection);
        World.RunUntilWindowsRest();
        Assert.Equal(("", Popup.State.Hidden), (ShownOffer, Window.state));
        // Shows that the proposer still works in the new scene and has only forgotten its queue.
        AskFor("no_ads");
        Assert.Equal("no_ads", ShownOffer);
    }

    [Theory]
    [InlineData("a new room", "premium_pack_2")]
    [InlineData("a full staff", "c_extra_worker")]
    [InlineData("ten money bags", "ticket_1")]
    [InlineData("two ad breaks", "no_ads")]
    public void What_the_configuration_lists_for_a_moment_is_proposed_soon_after_it(string moment, string offer)
    {
        StartWithStore();
        BringAbout(moment);
        World.WaitUntil(() => ShownOffer == offer, 60);
    }

    [Fact]
    public void Taking_other_rewards_than_the_configuration_names_brings_no_proposal()
    {
        StartWithStore();
        // Ten times, as with the money bags that do bring an offer, so the kind of reward makes
        // the difference and not the number.
        for (int i = 0; i < 10; i++) LaundryManager.Instance.rewardOfferManager!.EarnRewardedForFree(RewardOfferType.SuperWorker);
        World.AssertStays(() => !Proposer.IsBusy, 15);
    }

    /// <summary>Only those who look around are met by an offer.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(61, false)]
    public void Whoever_has_stayed_in_a_business_for_long_is_not_met_by_an_offer_in_town(int seconds, bool isOffered)
    {
        StartWithStore();
        LaundryRemoteConfig.Current.mapOpenProposalConfigs.mapProposals[Business.Of(SceneType.SceneSelection).Key] = ["ticket_1"];
        World.Run(seconds);
        Visit(SceneType.SceneSelection);
        // RunUntil tells whether the offer came within ten seconds, so one line serves both the
        // case that expects it and the one that does not.
        Assert.Equal(isOffered, World.RunUntil(() => ShownOffer == "ticket_1", 10));
    }

    [Fact]
    public void Moments_that_the_configuration_switches_off_bring_no_proposal()
    {
        Start(GenerousStore);
        World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
        var configs = LaundryRemoteConfig.Current;
        // Switched off after the fetch and before the first step, so that no moment can slip
        // through in between.
        configs.targetBuildingProposalConfigs.isActive = configs.workerProposalConfigs.isActive = false;
        configs.rewardedProposalConfigs.isActive = configs.interstitialProposalConfigs.isActive = false;
        WalkTheFirstStep();
        WaitForDoors();
        // Without this he might be left alone merely as a newcomer, and the silence would prove
        // nothing about the switches.
        Initialize.AppOpenCount = 2;
        foreach (string moment in (string[])["a new room", "a full staff", "ten money bags", "two ad breaks"]) BringAbout(moment);
        World.AssertStays(() => !Proposer.IsBusy, 60);
    }

    void StartWithOfferOnArrival()
    {
        Start(GenerousStore);
        World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
        // Must be set before the game is waited for, because arriving in the laundry is itself the
        // moment.
        LaundryRemoteConfig.Current.mapOpenProposalConfigs.mapProposals[Business.Of(SceneType.Laundry).Key] = ["ticket_1"];
        WaitForGame();
    }

    /// <summary>
    /// The strings are keys shared with the tests above. One without a case here does nothing, so
    /// both sides must be changed together.
    /// </summary>
    void BringAbout(string moment)
    {
        switch (moment)
        {
            case "a new room":
                CurrentScene.Unlock(Buildings.LaundryExpansion);
                break;
            case "a full staff":
                SceneController.Instance.HiringWindow!.Show();
                // Hires until the shop item reports its maximum, with the hiring window open. The
                // window is hidden again afterwards, as an open one would hold the proposal back.
                while (!IdleInventory.GetCharacterShopItem(Characters.DirtyClothesCarrier)!.IsMax)
                    IdleInventory.GetNewCharacter(Characters.DirtyClothesCarrier);
                World.RunUntilWindowsRest();
                SceneController.Instance.HiringWindow!.Hide();
                break;
            case "ten money bags":
                for (int i = 0; i < 10; i++) LaundryManager.Instance.rewardOfferManager!.EarnRewardedForFree(RewardOfferType.MoneyBag);
                break;
            case "two ad breaks":
                for (int i = 0; i < 2; i++)
                {
                    AdsManager.Instance.DisplayInterstitialAd(null);
                    World.Run(7); // the ad's time
                }
                MenuManager.Instance.ClaimPopup.Show();
                World.RunUntilWindowsRest();
                MenuManager.Instance.ClaimPopup.Claim();
                break;
        }
    }
}
