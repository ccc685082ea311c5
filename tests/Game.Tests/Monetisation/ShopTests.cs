using _Game.Scripts.WorkerSpeedBoostSystem;

namespace Quenvar.Tests;

public sealed class ShopTests : GameRun
{
    /// <summary>Just longer than the shop waits for the store.</summary>
    const float TooLongSeconds = 11;

    static IAPShop Shop => IapController.Instance.IAPShop;

    static bool CanWalk => InputManager.Instance.joystick!.Enabled;

    static bool IsLedFurtherDown => Shop.scrollContent.AnchoredPosition.Y > 100;

    [Theory]
    [InlineData("""{ "services": { "store": { "answers": ["failed"] } } }""", false)]
    [InlineData("""{ "services": { "store": { "answers": ["deferred"] } } }""", false)]
    [InlineData("""{ "services": { "store": { "present": false } } }""", false)]
    [InlineData(PlainSettings, true)]
    public void A_store_that_sells_nothing_leaves_nothing_locked(string settings, bool hangs)
    {
        Start(settings);
        if (settings.Contains("present")) World.ExpectError("The service is not there.");
        OpenShop();
        Settings.Current.Services.Store.Hanging = hangs;
        if (hangs) Settings.Current.Services.Store.Answers.Add("done");
        var card = FindCard("ticket_1");
        Buy(card);
        World.Run(TooLongSeconds);
        Assert.Equal((false, false, 0), (Shop.closeLock, FindCard("diamond_1").buttonLock, IdleInventory.TotalTicket));
        Shop.Close();
        World.WaitUntil(() => CanWalk, 5);
        Assert.False(Shop.panelFader.panel.Active);
    }

    [Fact]
    public void What_a_slow_store_sells_is_given_although_nobody_waits_any_more()
    {
        Start(GenerousStore);
        OpenShop();
        Settings.Current.Services.Store.DelaySeconds = TooLongSeconds + 4;
        IdleInventory.EarnMoney(10, Currencies.Diamond);
        var card = FindCard("premium_pack_2");
        Buy(card);
        Buy(FindCard("money_1")); // nothing else is sold meanwhile
        Assert.Equal(10, IdleInventory.TotalDiamond);
        Shop.Close();
        World.RunUntilWindowsRest();
        Assert.Equal((true, true), (Shop.panelFader.panel.Active, card.activityIndicator.Active)); // for as long as it waits
        World.Run(TooLongSeconds);
        Assert.False(card.activityIndicator.Active);
        Shop.Close();
        World.WaitUntil(() => IdleInventory.TotalTicket == 5 && AdsManager.Instance.IsAdsOff, 7);
    }

    /// <summary>The store remembers it also where the answer came too late, or the game died before it was saved.</summary>
    [Fact]
    public void What_the_store_remembers_as_sold_is_given_at_the_next_start()
    {
        Start();
        WaitForGame();
        SaveStore.SaveSafely("store_owned", "store_owned", new List<string>
        {
            Products.Of("nc_adopt_me").Prize.basicProductContainer!.productId, Products.Of("fairy_pack").Prize.basicProductContainer!.productId,
            Products.Of("barbie_pack").Prize.noAdsProductContainer!.productId, IAPProducts.WorkerBoost,
        });
        Restart();
        WaitForGame();
        var wardrobe = InventoryController.Instance.wearingData;
        Assert.All([Pets.Stray.Id, "Fairy", "Barbie"], item => Assert.True(wardrobe.HasBought(item), item));
        Assert.Equal((true, true), (WorkerBoostHandler.IsWorkerBoostBought, AdsManager.Instance.IsAdsOff));
    }

    [Fact]
    public void A_costume_pack_changes_the_player_for_good_and_is_sold_once()
    {
        Start(GenerousStore);
        OpenShop();
        var card = (IAPBundleOffer)FindCard("barbie_and_ken_pack");
        Assert.Equal(("250", "5", false), (card.money.Text.Text, card.diamonds.Text.Text, card.tickets.Ground.Object.Active));
        Assert.Equal(card.iapProduct!.PriceString, card.price.Button.Text.Text);
        Buy(card);
        World.WaitUntil(() => !CanWalk && Shop.IsTransforming, 3);
        PressCard("diamond_1"); // too late: the shop is about to close
        World.RunUntilWindowsRest();
        // Whoever leaves in the middle of the show keeps what he has bought.
        Assert.Equal((true, true), (Owns("Barbie"), Owns("Ken")));
        World.WaitUntil(() => CanWalk && !Shop.panelFader.panel.Active, 14);
        Assert.Equal((SkinTypes.Ken, Pets.Disco.Id),
            (PersistManager.Instance.LastSelectedSkinType, GameManager.Instance.petController.currentPet?.id));
        Assert.Equal((250, 5, true), (IdleInventory.TotalMoney, IdleInventory.TotalDiamond, AdsManager.Instance.IsAdsOff));
        OpenShop();
        Buy(FindCard("ticket_1"));
        World.WaitUntil(() => IdleInventory.TotalTicket > 0, 5);

        Restart(GenerousStore);
        OpenShop();
        Assert.Equal((SkinTypes.Ken, true), (PlayerCharacter.Current.CharacterSwitcher.ActiveSkin, AdsManager.Instance.IsAdsOff));
        Assert.False(FindCard("premium_pack").iapProduct!.ContainsNoAds);
        card = (IAPBundleOffer)FindCard("barbie_and_ken_pack");
        Assert.True(card.ownedText.Object.Active);
        Assert.False(card.price.Button.Control.TryPress());
        World.RunUntilPaid();
        Assert.Equal(5, IdleInventory.TotalDiamond);
    }

    [Fact]
    public void Each_visit_to_the_shop_sells_diamonds_once()
    {
        Start(GenerousStore);
        for (int visit = 1; visit <= 2; visit++)
        {
            OpenShop();
            PressCard("diamond_1");
            World.RunUntilPaid();
            Assert.Equal(3 * visit, IdleInventory.TotalDiamond);
            Shop.Close();
            World.RunUntilWindowsRest();
        }
    }

    [Fact]
    public void Money_costs_diamonds_and_who_has_too_few_is_led_to_more()
    {
        Start();
        WaitForGame();
        IdleInventory.EarnMoney(10, Currencies.Diamond);
        OpenShop();
        var small = FindCard("money_1");
        Assert.Equal("+200", small.valueText!.Text);
        Buy(FindCard("money_2"));
        World.RunUntilPaid();
        Assert.Equal((10, 0), (IdleInventory.TotalDiamond, IdleInventory.TotalMoney));
        Assert.True(IsLedFurtherDown);
        Buy(small);
        World.RunUntilPaid();
        Assert.Equal((0, 200, false), (IdleInventory.TotalDiamond, IdleInventory.TotalMoney, small.canBuy));

        // The carpet shop has money of its own, which is worth more.
        Shop.Close();
        World.RunUntilWindowsRest();
        Visit(SceneType.Carpet);
        IdleInventory.EarnMoney(10, Currencies.Diamond);
        OpenShop();
        Assert.Equal("+100", small.valueText.Text);
        Buy(small);
        World.RunUntilPaid();
        Assert.Equal((0, 200, 100), (IdleInventory.TotalDiamond, IdleInventory.TotalMoney, IdleInventory.TotalCarpetMoney));
    }

    [Fact]
    public void The_fairy_subscription_gives_diamonds_and_a_ticket_every_day()
    {
        Start(GenerousStore);
        OpenShop();
        var card = (IAPSubscription)FindCard("fairy_pack");
        Assert.False(card.claimButton.Control.Object.Active);
        Buy(card);
        World.Run(12); // the fairy shows herself
        OpenShop();
        Assert.False(card.claimButton.Control.TryPress()); // the first day's gift came with the purchase
        World.RunUntilPaid();
        Assert.Equal((3, 1), (IdleInventory.TotalDiamond, IdleInventory.TotalTicket));
        Assert.StartsWith("23:59:", card.claimButton.Text.Text);
        World.Now = World.Now.AddDays(1);
        World.Run(1); // the card looks at the clock
        Assert.Equal("Claim", card.claimButton.Text.Text);
        Press(card.claimButton.Control);
        Assert.False(card.claimButton.Control.TryPress());
        World.RunUntilPaid();
        Assert.Equal((6, 2), (IdleInventory.TotalDiamond, IdleInventory.TotalTicket));
    }

    [Fact]
    public void Tickets_and_the_like_can_be_bought_once_a_day()
    {
        Start();
        OpenShop();
        // Whoever thinks better of it gets nothing and may come back.
        foreach (bool hasKeyboard in new[] { true, false })
        {
            PressCard("ticket_1");
            World.WaitUntil(() => Scenes.FindByName("StoreDialog"), 1);
            if (hasKeyboard) World.Press(Key.Escape);
            else Press(Scenes.FindByName("StoreDialog")!.FindInChildren<CloseButton>()!);
            World.RunUntilWindowsRest();
            Assert.Equal((false, 0), ((bool)Scenes.FindByName("StoreDialog"), IdleInventory.TotalTicket));
        }
        Take(2);
        Take(2);
        Assert.Equal((true, false), (FindCard("ticket_1").ownedText.Object.Active, FindCard("ticket_2").ownedText.Object.Active));
        // Neither a restart nor a clock that is set back brings it earlier, and nobody waits for a clock that was years ahead.
        Restart();
        OpenShop();
        World.Now = World.Now.AddYears(-3);
        Take(2);
        World.Now = World.Now.AddDays(1);
        Take(4);

        void Take(int expected)
        {
            PressCard("ticket_1");
            World.WaitUntil(() => World.Tap("TAKE IT") || World.Tap("See you tomorrow"), 1);
            World.RunUntilPaid();
            Assert.Equal(expected, IdleInventory.TotalTicket);
        }
    }

    [Fact]
    public void What_the_configuration_withdraws_has_no_card()
    {
        Start();
        WaitForGame();
        foreach (string offer in (string[])["ticket_1", "fairy_pack"]) LaundryRemoteConfig.Current.shopOffers.Remove(offer);
        OpenShop();
        Assert.Equal((false, true), (FindCard("ticket_1").IsActiveAndEnabled, FindCard("ticket_2").IsActiveAndEnabled));
        var rows = Shop.Object.FindAllInChildren<IAPOfferItemView>(includesInactive: true);
        Assert.False(rows.Find(row => row.iapOffers.Contains(FindCard("fairy_pack")))!.Object.Active); // nor an empty row
    }

    [Fact]
    public void Whoever_lacks_tickets_is_led_to_them()
    {
        Start();
        WaitForGame();
        PlovikStudio.ArcadeIdleSystem.Zones.RewardPopupZone.AskForTickets();
        World.WaitUntil(() => Shop.panelFader.panel.Active && IsLedFurtherDown, 2);
        World.RunUntilWindowsRest();
        World.Press(Key.Escape);
        World.WaitUntil(() => !Shop.panelFader.panel.Active, 1);
    }

    [Fact]
    public void The_shop_opens_at_its_head_from_the_rim_and_from_a_counter_where_that_currency_is_sold()
    {
        StartInLaundry();
        var tickets = Scenes.FindFirst<TicketUI>()!;
        Assert.False(tickets.container.Active); // until there are any
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        Assert.True(tickets.container.Active);
        PressAtRim(ButtonType.Shop);
        Assert.Equal(0, CloseAndGetPlace());
        var places = new List<float>();
        foreach (var type in new[] { CurrencyType.Diamond, CurrencyType.Ticket, CurrencyType.Money })
        {
            Press(CurrencyUIController.Instance.currencyUis.Find(counter => counter.currencyType == type)!.FindInChildren<UiButton>()!);
            places.Add(CloseAndGetPlace());
        }
        Assert.True(places[0] > 100 && places[1] > places[0] + 100 && places[2] > places[1] + 100, string.Join(' ', places));

        float CloseAndGetPlace()
        {
            World.RunUntilWindowsRest();
            Assert.True(Shop.panelFader.panel.Active);
            float place = Shop.scrollContent.AnchoredPosition.Y;
            Shop.Close();
            World.RunUntilWindowsRest();
            return place;
        }
    }

    static IAPOffer FindCard(string offerKey) =>
        Shop.Object.FindAllInChildren<IAPOffer>(includesInactive: true).Find(card => card.offerKey == offerKey)!;

    static void Buy(IAPOffer card) => Press(card.price.Button.Control);

    /// <summary>All of a small card is a button, also while it is sold out and has no price.</summary>
    static void PressCard(string offerKey) => Press(FindCard(offerKey).FindInChildren<UiButton>()!);

    static bool Owns(string item) => InventoryController.Instance.wearingData.HasBought(item);

    void OpenShop()
    {
        WaitForGame();
        WaitForDoors();
        Shop.Open();
        World.WaitUntil(() => Shop.panelFader.panel.Active, 5);
    }
}
