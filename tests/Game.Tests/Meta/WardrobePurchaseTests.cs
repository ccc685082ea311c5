/*
 * Buys things in the wardrobe and checks what is paid, owned, worn and reported. A test chooses an
 * item and presses one of the seller's two buttons, whose meaning depends on the item: the first
 * takes diamonds for HarryHat, plays an ad for Tie2 and opens the shop's offer for a costume,
 * while the second plays ads for hats and leads to Fairy's daily gifts. For costumes the shop's
 * own card is moved under ShownOffer and goes back to the shop after Close. Tests that reopen an
 * offer therefore have to wait for its return.
 */
namespace Quenvar.Tests;

/// <summary>What things in the wardrobe cost: diamonds, ads, or what the shop asks for them.</summary>
public sealed class WardrobePurchaseTests : WardrobeRun
{
    static ShopOfferShower ShownOffer => SkinChangeController.Instance.shopOfferShower;

    /// <summary>They may be gone by the time of the click.</summary>
    [Fact]
    public void Clothes_are_not_sold_for_too_few_diamonds()
    {
        StartInWardrobe(diamonds: 10);
        Choose("HarryHat");
        // Spent after the hat was chosen, so the button was set up for 10 diamonds. The price has
        // to be checked again at the click, and the 7 that are left must stay untouched.
        IdleInventory.SpendMoney(3, Currencies.Diamond);
        Press(Screen.seller.firstButton);
        Assert.Equal((7, false), (IdleInventory.TotalDiamond, Owns("HarryHat")));
    }

    [Fact]
    public void What_is_free_can_be_put_on_at_once()
    {
        StartInWardrobe();
        Take("Glasses1");
        Assert.Equal("Glasses1", Wardrobe.wearingData.GetWornId(WardrobeItems.Find("Glasses1")!.subTabType));
    }

    [Fact]
    public void An_ad_that_was_not_watched_to_its_end_pays_for_no_clothes()
    {
        StartInWardrobe();
        Choose("HarryHat");
        Settings.Current.Services.Ads.Answers.Add("closed");
        Press(Screen.seller.secondButton);
        // The button becomes usable again once the ad is over; the limit leaves room for a long
        // one.
        World.WaitUntil(() => Screen.seller.secondButton.parts.Button.Control.IsUsable, 65);
        Assert.Equal(0, Wardrobe.wearingData.inventoryData["HarryHat"].paidAmount);
    }

    [Fact]
    public void Ads_count_towards_the_thing_they_were_watched_for_and_the_last_one_pays_it()
    {
        StartInWardrobe();
        AdsManager.isSkippingRewardedAd = true;
        PayWithAd("HarryHat");
        // HarryHat already has one ad to its name. If ads went into a common count, this one would
        // be the second and would buy the SailorHat, which must take two of its own.
        PayWithAd("SailorHat");
        Assert.False(Owns("SailorHat"));
        PayWithAd("SailorHat");
        Assert.Equal("SailorHat", Wardrobe.wearingData.GetWornId(SubTabType.Hat));
        Assert.False(Owns("HarryHat"));
    }

    [Fact]
    public void Ads_that_were_watched_for_something_count_the_next_day_too()
    {
        StartInWardrobe();
        AdsManager.isSkippingRewardedAd = true;
        // Gets any earlier changes saved first, so that the ad's count cannot simply ride along
        // with a save that was due anyway.
        World.RunUntilSaved();
        PayWithAd("KingHat");
        RestartAndWalk();
        OpenWardrobe();
        Choose("KingHat");
        Assert.Equal("1/3", Screen.seller.secondButton.parts.Button.Text.Text);
    }

    [Fact]
    public void Whoever_buys_a_costume_in_the_wardrobe_comes_out_in_it()
    {
        StartAndWalk(GenerousStore);
        OpenWardrobe();
        BuyCostume();
        Assert.Equal((SkinTypes.Barbie, 50), (Skin, Wardrobe.WardrobeItemProperties.extraMovementSpeed));
    }

    [Fact]
    public void A_costume_is_also_had_by_whoever_wants_to_go_while_the_store_is_asked()
    {
        StartAndWalk(GenerousStore);
        // The slow answer leaves time to close the window, a second after the press, while the
        // purchase is still under way. The costume must arrive all the same.
        Settings.Current.Services.Store.DelaySeconds = 5;
        OpenWardrobe();
        Take("Fairy");
        World.RunUntilWindowsRest();
        Press(ShownOffer.parent.FindInChildren<IAPSubscription>()!.price.Button.Control);
        World.Run(1);
        Ui.CloseTop();
        World.WaitUntil(static () => Owns("Fairy"), 20);
    }

    [Fact]
    public void A_card_of_the_shop_can_be_looked_at_again_and_goes_back_in_the_end()
    {
        StartAndWalk();
        OpenWardrobe();
        Take("Barbie");
        World.RunUntilWindowsRest();
        var card = ShownOffer.parent.FindInChildren<IAPBundleOffer>()!;
        float size = card.Object.Scale.X;
        ShownOffer.Close(); // he thinks it over
        World.Run(0.5f);
        // Pressed while the card is still on its way back. This press must neither lose the card
        // nor spoil its size; the next one comes when it is in the shop again.
        Press(Screen.seller.firstButton); // too soon
        World.WaitUntil(() => card.FindInParents<IAPShop>(), 1);
        Press(Screen.seller.firstButton);
        World.RunUntilWindowsRest();
        // The same object has to return, and at its first size, since it is borrowed from the shop
        // and a wrong scale would add up from visit to visit.
        Assert.Same(card, ShownOffer.parent.FindInChildren<IAPBundleOffer>());
        Assert.Equal(size, card.Object.Scale.X, 0.01f);
    }

    /// <summary>The shop arranges all its cards anew then.</summary>
    [Fact]
    public void An_offer_stays_in_the_wardrobe_when_the_window_changes_its_shape()
    {
        StartAndWalk();
        OpenWardrobe();
        Take("Fairy");
        World.RunUntilWindowsRest();
        var card = ShownOffer.parent.FindInChildren<IAPOfferItemView>();
        // Swaps width and height. The full name is needed because Screen alone means the
        // wardrobe's screen in this class.
        Engine.Screen.Resize(Engine.Screen.Height, Engine.Screen.Width);
        World.Run(0.1f);
        Assert.Same(card, ShownOffer.parent.FindInChildren<IAPOfferItemView>());
        ShownOffer.Close();
        World.WaitUntil(() => card!.FindInParents<IAPShop>(), 3);
    }

    [Fact]
    public void A_card_that_is_withdrawn_while_it_is_looked_at_makes_room_for_others()
    {
        StartAndWalk();
        OpenWardrobe();
        Take("Barbie");
        Scenes.Destroy(ShownOffer.parent.FindInChildren<IAPOfferItemView>()!.Object);
        // One step lets the destruction take effect before the offer is closed.
        World.Step();
        ShownOffer.Close();
        Take("Aladdin");
        // Watched for two seconds, so that nothing left over from the destroyed card can clear
        // away the new one later.
        World.AssertStays(() => ShownOffer.parent.FindInChildren<IAPBundleOffer>()!.offerKey == "premium_pack", 2);
    }

    [Fact]
    public void A_costume_that_was_bought_stands_among_the_characters_and_can_be_put_on_again()
    {
        StartAndWalk(GenerousStore);
        OpenWardrobe();
        BuyCostume();
        // BuyCostume ends with the wardrobe closed, so it has to be opened again.
        OpenWardrobe();
        AssertClothesAreLocked(true);
        // The bought costume now has a slot among the characters, while its old card stays under
        // Premium and says that it is owned.
        Assert.Equal(SubTabType.MainColor, Screen.slots["Barbie"].FindInParents<SubTab>()!.subTabType);
        OpenPart(SubTabType.Premium);
        Assert.Equal("OWNED", Screen.slotTransporters.Find(way => way.to == Screen.slots["Barbie"])!.from.card.HintText.Text);
        // Changes to another character first, so that putting the costume on again is a real
        // change.
        Take("MainCharacter");
        Take("Barbie");
        CloseWardrobe();
        Assert.Equal(SkinTypes.Barbie, Skin);
    }

    [Fact]
    public void The_daily_gifts_of_a_costume_can_be_fetched_from_the_wardrobe()
    {
        StartAndWalk();
        // Marks the costume as bought without going through the store, because only its daily
        // gifts matter here.
        Wardrobe.wearingData.MarkBought("Fairy");
        OpenWardrobe();
        Take("Fairy");
        Assert.Equal("OPEN OFFER", Screen.seller.firstButton.parts.Button.Text.Text);
        Take("MainCharacter");
        Choose("Fairy");
        Press(Screen.seller.secondButton);
        World.RunUntilWindowsRest();
        Assert.True(ShownOffer.parent.FindInChildren<IAPSubscription>());
    }

    [Fact]
    public void A_stray_dog_who_costs_money_is_offered_in_a_window_of_his_own()
    {
        StartAndWalk();
        // Has to be set before the wardrobe opens and reads what the dog costs.
        LaundryRemoteConfig.Current.wardrobeItemCosts[Content.Pets.Stray.Id] = new() { firstCostType = CostType.Iap };
        OpenWardrobe();
        Take(Content.Pets.Stray.Id);
        World.WaitUntil(() => GameManager.Instance.laundryPurchaseProposer.petProposalPopup.state == Popup.State.Showing, 2);
    }

    [Fact]
    public void Costumes_lead_to_their_section_of_the_shop_if_the_configuration_wants_it_whole()
    {
        StartAndWalk();
        LaundryRemoteConfig.Current.hasSimpleShop = false;
        OpenWardrobe();
        Choose("Aladdin");
        Press(Screen.seller.firstButton);
        var shop = IapController.Instance.IAPShop;
        // A position above 0 shows that the shop has scrolled down to a section instead of opening
        // at its top.
        World.WaitUntil(() => shop.panelFader.panel.Active && shop.scrollContent.AnchoredPosition.Y > 0, 3);
    }

    [Fact]
    public void What_is_bought_in_the_wardrobe_is_reported_with_its_kind_of_price()
    {
        StartInWardrobe(diamonds: 10);
        var reports = new List<string>();
        AnalyticsManager.Instance.EventPusher.onGAEventPushed += reports.Add;
        AdsManager.isSkippingRewardedAd = true;
        // One item for each kind of price: HarryHat costs diamonds and Tie2 an ad, both through
        // the first button.
        foreach (string id in new[] { "HarryHat", "Tie2" })
        {
            Choose(id);
            Press(Screen.seller.firstButton);
        }
        // Reports are written in small letters, so the name of the currency has to be lowered to
        // match.
        string diamonds = $"{CostType.CurrencyDiamond}".ToLowerInvariant();
        foreach (string report in new[]
        {
            $"accessories:offer:{diamonds}", $"hat:offer:{diamonds}", $"accessories:harryhat:{diamonds}", "harryhat:unlock:no_level",
            "accessories:tie2:rewarded", "buy:rewarded:no_level",
        }) Assert.Contains($"laundry:inventory_button:{report}", reports);
    }

    static void PayWithAd(string id)
    {
        Choose(id);
        Press(Screen.seller.secondButton);
    }

    void BuyCostume()
    {
        Take("Barbie");
        World.RunUntilWindowsRest();
        Press(ShownOffer.parent.FindInChildren<IAPBundleOffer>()!.price.Button.Control);
        // Returns only when the wardrobe has closed by itself and the player can move, so callers
        // may walk or open it again at once.
        World.WaitUntil(() => !SkinChangeController.Instance.isOpened && InputManager.Instance.IsPlayerFree, 20);
    }
}
