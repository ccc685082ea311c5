using _Game.Scripts.WorkerSpeedBoostSystem;

namespace Quenvar.Tests;

/// <summary>What the game offers from the store without being asked.</summary>
public sealed class ProposalTests : GameRun
{
    /// <summary>For which nobody is asked for money after he has spent some, or after a break.</summary>
    const float CalmSeconds = 120;

    readonly List<string> _heard = [];

    static LaundryPurchaseProposer Proposer => GameManager.Instance.laundryPurchaseProposer;

    static string ShownOffer => Proposer.IsShowingProposal ? Proposer.defaultPopup.ProductIdContainer.offerPrize!.offerKey : "";

    [Fact]
    public void Proposals_take_turns_and_whoever_buys_one_is_spared_the_rest()
    {
        StartWithStore();
        foreach (string offer in (string[])["ticket_1", "premium_pack_2", "no_ads", "ticket_2"]) Proposer.AddToProposalQueue(offer, "zone");
        Assert.Equal("ticket_1", ShownOffer);
        Decline();
        Assert.Equal(("premium_pack_2", 0), (ShownOffer, _heard.Count));
        Press(Proposer.defaultPopup.buyButton);
        World.RunUntilPaid();
        Assert.Equal(("", "bought completed"), (ShownOffer, string.Join(' ', _heard)));
        Assert.Equal((500, 20, 5), (IdleInventory.TotalMoney, IdleInventory.TotalDiamond, IdleInventory.TotalTicket));
        // Too soon for another one, unless the player asks; what he owns is never offered again.
        Proposer.AddToProposalQueue("ticket_2", "zone");
        Assert.Equal("", ShownOffer);
        AdsManager.Instance.TurnAdsOff(); // as some packs do
        foreach (string offer in (string[])["premium_pack_2", "no_ads"])
        {
            Proposer.ForceShowingProposal(offer, "zone");
            Assert.Equal("", ShownOffer);
        }
        Proposer.ForceShowingProposal("ticket_2", "zone");
        Assert.Equal("ticket_2", ShownOffer);

        // What he asks for next takes its place, and says what it is.
        Proposer.ForceShowingProposal("fairy_pack", "zone");
        World.RunUntilWindowsRest();
        var window = Proposer.defaultPopup;
        string[] shown = [.. window.Object.FindAllInChildren<UiText>().Select(text => text.Text)];
        Assert.Equal(["A costume of your own", "3 diamonds", "1 ticket"],
            window.Object.FindAllInChildren<ProposalDescriptionRect>().Select(line => line.description.Text));
        Assert.Contains("FAIRY", shown);
        Assert.Contains(IAPManager.Instance.GetProduct(window.ProductIdContainer.productId)!.PriceString, shown);
        Press(window.buyButton);
        World.WaitUntil(() => PlayerCharacter.Current.CharacterSwitcher.ActiveSkin == SkinTypes.Fairy, 10);
        Assert.Equal((23, 6), (IdleInventory.TotalDiamond, IdleInventory.TotalTicket));
    }

    [Fact]
    public void The_configuration_can_change_an_offer_and_its_words_and_propose_it_on_arrival()
    {
        Start();
        WaitForGame(); // nobody is met by an offer at his very first start
        Restart(GenerousStore);
        World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
        var configs = LaundryRemoteConfig.Current;
        configs.mapOpenProposalConfigs.mapProposals[Business.Of(SceneType.Laundry).Key] = ["ticket_1"];
        configs.proposalTextConfigs[Products.Of("ticket_1").Prize.basicProductContainer!.productId] = new()
        {
            header = "LUCKY SEVEN", descriptions = [new() { text = "Seven at once" }],
        };
        configs.shopOffers["ticket_1"].Value = 7;
        configs.shopOffers["premium_pack_2"].Bundle = new() { money = 1, diamond = 2, ticket = 3 };
        World.WaitUntil(() => GameManager.Instance && ShownOffer == "ticket_1", 30);
        string[] shown = [.. Proposer.defaultPopup.Object.FindAllInChildren<UiText>().Select(text => text.Text)];
        Assert.All(["LUCKY SEVEN", "Seven at once"], line => Assert.Contains(line, shown));
        Press(Proposer.defaultPopup.buyButton);
        World.RunUntilPaid();
        Proposer.ForceShowingProposal("premium_pack_2", "zone");
        Press(Proposer.defaultPopup.buyButton);
        World.RunUntilPaid();
        Assert.Equal((1, 2, 7 + 3), (IdleInventory.TotalMoney, IdleInventory.TotalDiamond, IdleInventory.TotalTicket));
    }

    [Fact]
    public void Whoever_waits_for_the_end_of_all_proposals_hears_of_it_though_they_are_refused()
    {
        StartWithStore();
        Proposer.AddToProposalQueue("ticket_1", "zone");
        Proposer.AddToProposalQueue("ticket_1", "zone");
        bool? answer = null;
        Proposer.InterstitialProposalHandler.ShowProposalsPrior(isBought => answer = isBought);
        Assert.Null(answer);
        Decline();
        Assert.False(answer);

        // The next ones hear of what happened while they waited, and once.
        var answers = new List<bool>();
        Proposer.ForceShowingProposal("premium_pack_2", "zone");
        Proposer.InterstitialProposalHandler.ShowProposalsPrior(answers.Add);
        Press(Proposer.defaultPopup.buyButton);
        World.RunUntilPaid();
        Proposer.ForceShowingProposal("ticket_2", "zone");
        Proposer.InterstitialProposalHandler.ShowProposalsPrior(answers.Add);
        Decline();
        Assert.Equal([true, false], answers);

        // Nothing is on offer now, so nobody waits at all.
        answer = null;
        LaundryRemoteConfig.Current.interstitialProposalConfigs.interstitialThreshold = 1;
        LaundryRemoteConfig.Current.interstitialProposalConfigs.prioProposals.Add("ticket_1");
        PersistManager.Instance.CanShowInter = true;
        Proposer.InterstitialProposalHandler.ShowProposalsPrior(isBought => answer = isBought);
        Assert.False(answer);
    }

    [Fact]
    public void A_proposal_that_is_being_bought_stays_until_the_store_has_answered()
    {
        StartWithStore();
        Settings.Current.Services.Store.DelaySeconds = 4;
        Proposer.ForceShowingProposal("ticket_1", "zone");
        World.RunUntilWindowsRest();
        var window = Proposer.defaultPopup;
        for (int press = 0; press < 2; press++)
        {
            Press(window.buyButton);
            World.RunUntilWindowsRest();
            Press(window.closeButton!);
            Proposer.ForceShowingProposal("ticket_2", "zone");
        }
        Assert.Equal(("ticket_1", true), (ShownOffer, window.activityIndicator.Active));
        World.WaitUntil(() => IdleInventory.TotalTicket == 2, 5);
        World.AssertStays(() => IdleInventory.TotalTicket == 2, 5);
        Assert.False(window.activityIndicator.Active);
    }

    [Fact]
    public void What_was_proposed_before_is_given_once_when_it_is_bought_in_the_shop()
    {
        StartWithStore();
        Proposer.ForceShowingProposal("ticket_1", "zone");
        Decline();
        int tickets = 0;
        foreach (bool isInShop in new[] { true, false, true })
        {
            Buy("ticket_1", isInShop);
            World.RunUntilPaid();
            Assert.Equal(tickets += 2, IdleInventory.TotalTicket);
            IapController.Instance.IAPShop.Close();
            World.RunUntilWindowsRest();
            Proposer.ForceShowingProposal("ticket_1", "zone");
            Assert.Equal("", ShownOffer); // it is sold out
            World.Now = World.Now.AddDays(1); // there is more of it every day
        }
    }

    [Fact]
    public void No_proposal_follows_the_player_through_a_door()
    {
        StartWithStore();
        Proposer.AddToProposalQueue("ticket_1", "zone");
        Proposer.AddToProposalQueue("no_ads", "zone");
        Visit(SceneType.SceneSelection);
        World.RunUntilWindowsRest();
        Assert.Equal(("", "completed", Popup.State.Hidden), (ShownOffer, string.Join(' ', _heard), Proposer.defaultPopup.state));
        Proposer.ForceShowingProposal("no_ads", "zone");
        Assert.Equal("no_ads", ShownOffer);
    }

    [Fact]
    public void A_proposal_waits_until_other_windows_are_closed()
    {
        StartWithStore();
        MenuManager.Instance.ClaimPopup.Show();
        Proposer.AddToProposalQueue("ticket_1", "zone");
        World.AssertStays(() => ShownOffer == "", 5);
        MenuManager.Instance.ClaimPopup.Claim();
        World.WaitUntil(() => ShownOffer == "ticket_1", 5);
    }

    [Fact]
    public void A_newcomer_is_offered_nothing_for_money_at_first()
    {
        StartWithStore();
        Initialize.AppOpenCount = 1;
        Proposer.AddToProposalQueue("ticket_1", "zone");
        World.AssertStays(() => !Ui.HasWindow, 5);
        Clock.TimeScale = 100;
        World.Run(6); // ten minutes of play, in which he is left alone for eight
        Clock.TimeScale = 1;
        World.WaitUntil(() => Ui.HasWindow, 5);
    }

    [Fact]
    public void Nobody_is_asked_for_money_soon_after_a_purchase_or_a_break_and_then_only_once()
    {
        StartWithStore();
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        IdleInventory.SpendMoney(1, Currencies.Ticket);
        Proposer.AddToProposalQueue("premium_pack_2", "unlock");
        World.AssertStays(() => ShownOffer == "", CalmSeconds - 10);
        AdsManager.Instance.ResetInterFrequency();
        Proposer.AddToProposalQueue("no_ads", "post_inter");
        World.AssertStays(() => ShownOffer == "", CalmSeconds - 10);
        World.WaitUntil(() => ShownOffer == "no_ads", 15);
        Decline();
        World.AssertStays(() => ShownOffer == "", 5);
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
    public void Moments_that_the_configuration_switches_off_bring_no_proposal()
    {
        Start(GenerousStore);
        World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
        var configs = LaundryRemoteConfig.Current;
        configs.targetBuildingProposalConfigs.isActive = configs.workerProposalConfigs.isActive = false;
        configs.rewardedProposalConfigs.isActive = configs.interstitialProposalConfigs.isActive = false;
        WalkTheFirstStep();
        WaitForDoors();
        Initialize.AppOpenCount = 2;
        foreach (string moment in (string[])["a new room", "a full staff", "ten money bags", "two ad breaks"]) BringAbout(moment);
        World.AssertStays(() => !Proposer.IsBusy, 60);
    }

    void BringAbout(string moment)
    {
        switch (moment)
        {
            case "a new room":
                CurrentScene.Unlock(Buildings.LaundryExpansion);
                break;
            case "a full staff":
                SceneController.Instance.HiringWindow!.Show();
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

    /// <summary>Beyond the limit, seen by the camera, and quicker than before; all of it is still so the next day.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Workers_and_their_speed_bought_in_the_store_are_there_at_once_and_after_a_restart(bool isInShop)
    {
        StartWithStore();
        Buy("c_extra_worker", isInShop);
        Assert.True(CameraHandler.Current.IsShowing);
        World.WaitUntil(() => !CameraHandler.Current.IsShowing && InputManager.Instance.IsPlayerFree, 8);
        var workers = Scenes.FindAll<AIWorkerBrain>();
        Assert.Equal(2, workers.Count);
        float speed = workers[0].Agent.Speed;
        Buy("nc_worker_speed", isInShop);
        Assert.Equal(speed + 2, workers[0].Agent.Speed);

        RestartAndWalk();
        WaitForDoors();
        workers = Scenes.FindAll<AIWorkerBrain>();
        Assert.Equal((true, 2, 1), (WorkerBoostHandler.IsWorkerBoostBought, workers.Count, AdditionalWorkerHandler.PurchaseCount));
        Assert.All(workers, worker => Assert.True(worker.IsSpeedBoostApplied));

        // More of them are of use in the laundry alone.
        var shop = IapController.Instance.IAPShop;
        var card = shop.Object.FindInChildren<ExtraWorkerOffer>(includesInactive: true)!;
        foreach (var business in new[] { SceneType.SceneSelection, SceneType.Laundry })
        {
            Visit(business);
            WaitForDoors();
            shop.Open();
            World.RunUntilWindowsRest();
            Assert.Equal(business == SceneType.Laundry, card.IsActiveAndEnabled);
            shop.Close();
            World.RunUntilWindowsRest();
        }
    }

    void StartWithStore()
    {
        StartInLaundry(GenerousStore);
        Initialize.AppOpenCount = 2;
        Proposer.OnPurchaseMade += () => _heard.Add("bought");
        Proposer.OnProposalsCompleted += () => _heard.Add("completed");
    }

    void Decline()
    {
        Press(Proposer.defaultPopup.closeButton!);
        World.RunUntilWindowsRest();
    }

    void Buy(string offer, bool isInShop)
    {
        if (isInShop)
        {
            var shop = IapController.Instance.IAPShop;
            shop.Open();
            World.RunUntilWindowsRest();
            Press(shop.Object.FindAllInChildren<IAPOffer>().Find(card => card.offerKey == offer)!.price.Button.Control);
        }
        else
        {
            Proposer.ForceShowingProposal(offer, "zone");
            Press(Proposer.defaultPopup.buyButton);
        }
        World.RunUntilWindowsRest();
    }
}
