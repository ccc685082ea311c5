namespace Quenvar.Tests;

public sealed class ShopTests : GameRun
{
    const string GenerousStoreSettings = """{ "services": { "store": { "answers": ["done", "done", "done"] } } }""";

    static IAPShop Shop => IapController.Instance.IAPShop;

    static bool CanWalk => InputManager.Instance.joystick!.Enabled;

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
        card.OnBuyButtonClicked();
        World.Run(11);
        Assert.Equal((false, false, 0), (Shop.closeLock, FindCard("diamond_1").buttonLock, IdleInventory.TotalTicket));
        Shop.Close();
        World.WaitUntil(() => CanWalk, 5);
        Assert.False(Shop.panelFader.panel.Active);
    }

    [Fact]
    public void What_a_slow_store_sells_is_given_although_nobody_waits_any_more()
    {
        Start(GenerousStoreSettings);
        OpenShop();
        Settings.Current.Services.Store.DelaySeconds = 15;
        FindCard("ticket_1").OnBuyButtonClicked();
        World.Run(11);
        Shop.Close();
        World.Run(7);
        Assert.Equal(2, IdleInventory.TotalTicket);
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
        });
        Restart();
        WaitForGame();
        var wardrobe = InventoryController.Instance.wearingData;
        Assert.True(wardrobe.HasBought(Pets.Stray.Id) && wardrobe.HasBought("Fairy"));
    }

    [Fact]
    public void A_costume_pack_changes_the_player_for_good_and_is_sold_once()
    {
        Start(GenerousStoreSettings);
        OpenShop();
        var card = FindCard("barbie_and_ken_pack");
        card.OnBuyButtonClicked();
        World.Run(1);
        Assert.False(CanWalk);
        // Whoever leaves in the middle of the show keeps what he has bought.
        Assert.Equal((true, true), (Owns("Barbie"), Owns("Ken")));
        World.Run(14);
        Assert.Equal((SkinTypes.Ken, true, false), (PersistManager.Instance.LastSelectedSkinType, CanWalk, Shop.panelFader.panel.Active));
        Assert.Equal((250, 5, true), (IdleInventory.TotalMoney, IdleInventory.TotalDiamond, AdsManager.Instance.IsAdsOff));

        Restart(GenerousStoreSettings);
        OpenShop();
        Assert.Equal((SkinTypes.Ken, true), (PlayerCharacter.Current.CharacterSwitcher.ActiveSkin, AdsManager.Instance.IsAdsOff));
        card = FindCard("barbie_and_ken_pack");
        Assert.True(card.ownedText.Object.Active);
        card.OnBuyButtonClicked();
        World.Run(2);
        Assert.Equal(5, IdleInventory.TotalDiamond);
    }

    [Fact]
    public void Money_costs_diamonds_and_who_has_too_few_is_led_to_more()
    {
        Start();
        WaitForGame();
        IdleInventory.EarnMoney(10, Currencies.Diamond);
        OpenShop();
        var small = FindCard("money_1");
        FindCard("money_2").OnBuyButtonClicked();
        World.Run(1.5f);
        Assert.Equal((10, 0), (IdleInventory.TotalDiamond, IdleInventory.TotalMoney));
        Assert.True(Shop.scrollContent.AnchoredPosition.Y > 100);
        small.OnBuyButtonClicked();
        World.Run(3);
        Assert.Equal((0, 200, false), (IdleInventory.TotalDiamond, IdleInventory.TotalMoney, small.canBuy));
    }

    [Fact]
    public void The_fairy_subscription_gives_diamonds_and_a_ticket_every_day()
    {
        Start(GenerousStoreSettings);
        OpenShop();
        var card = (IAPSubscription)FindCard("fairy_pack");
        Assert.False(card.claimButton.Control.Object.Active);
        card.OnBuyButtonClicked();
        World.Run(12);
        OpenShop();
        card.OnClaimButtonClicked();
        World.Run(2);
        Assert.Equal((3, 1), (IdleInventory.TotalDiamond, IdleInventory.TotalTicket));
        Assert.StartsWith("23:59:", card.claimButton.Text.Text);
        World.Now = World.Now.AddDays(1);
        World.Run(1);
        card.OnClaimButtonClicked();
        World.Run(3);
        Assert.Equal((6, 2), (IdleInventory.TotalDiamond, IdleInventory.TotalTicket));
    }

    [Fact]
    public void Tickets_and_the_like_can_be_bought_once_a_day()
    {
        Start();
        OpenShop();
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
            FindCard("ticket_1").OnBuyButtonClicked();
            World.Run(0.5f);
            if (!World.Tap("TAKE IT")) World.Tap("See you tomorrow");
            World.Run(3);
            Assert.Equal(expected, IdleInventory.TotalTicket);
        }
    }

    [Fact]
    public void Whoever_lacks_tickets_is_led_to_them()
    {
        Start();
        WaitForGame();
        PlovikStudio.ArcadeIdleSystem.Zones.RewardPopupZone.AskForTickets();
        World.Run(2);
        Assert.True(Shop.panelFader.panel.Active);
        Assert.True(Shop.scrollContent.AnchoredPosition.Y > 100);
        World.Press(Key.Escape);
        World.Run(1);
        Assert.False(Shop.panelFader.panel.Active);
    }

    static IAPOffer FindCard(string offerKey) =>
        Shop.Object.FindAllInChildren<IAPOffer>(includesInactive: true).Find(card => card.offerKey == offerKey)!;

    static bool Owns(string item) => InventoryController.Instance.wearingData.HasBought(item);

    void OpenShop()
    {
        WaitForGame();
        World.Run(1);
        Shop.Open();
        World.WaitUntil(() => Shop.panelFader.panel.Active, 5);
    }
}
