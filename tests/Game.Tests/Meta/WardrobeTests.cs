using _Game.Scripts.BuildingSystem;
using PlovikStudio.Ads.InterstitialSystem;

namespace Quenvar.Tests;

public class WardrobeTests : GameRun
{
    static InventoryController Wardrobe => InventoryController.Instance;

    static WardrobeScreen Screen => SkinChangeController.Instance.skinChangePanel.screen;

    static Outfit Outfit => PlayerCharacter.Current.CharacterSwitcher.figure.Outfit;

    [Fact]
    public void A_hat_is_paid_once_and_worn_everywhere_and_the_next_day_until_it_is_taken_off()
    {
        StartInWardrobe(diamonds: 10);
        Assert.True(Audio.IsPlaying("Wardrobe"));
        Choose("Glasses1");
        Press(Screen.seller.firstButton); // they are free
        Choose("HarryHat");
        Assert.Same(Costumes.Of("HarryHat"), Screen.basicSkinChanger.clothSwitcher.figure.Outfit[BodySlot.Hat]);
        Assert.NotSame(Costumes.Of("HarryHat"), Outfit[BodySlot.Hat]);
        Press(Screen.seller.firstButton);
        Assert.Equal((0, true), (IdleInventory.TotalDiamond, Screen.slots["HarryHat"].card.Tick.Ground.Object.Active));
        CloseWardrobe();
        Assert.Same(Costumes.Of("HarryHat"), Outfit[BodySlot.Hat]);
        Visit(SceneType.SceneSelection);
        Assert.Same(Costumes.Of("HarryHat"), Outfit[BodySlot.Hat]);

        RestartAndWalk();
        Assert.Same(Costumes.Of("HarryHat"), Outfit[BodySlot.Hat]);
        Assert.Same(Costumes.Of("Tshirt1"), Outfit[BodySlot.Top]);

        Visit(SceneType.Laundry);
        OpenWardrobe();
        Choose("HarryHat");
        Press(Screen.seller.firstButton);
        CloseWardrobe();
        Assert.Null(Outfit[BodySlot.Hat]);
    }

    [Fact]
    public void Whoever_buys_a_figure_and_a_pet_comes_out_as_it_and_with_it()
    {
        StartInWardrobe(diamonds: 30);
        foreach (string id in new[] { "StickmanBlue", "Dog2" })
        {
            Choose(id);
            Press(Screen.seller.firstButton);
        }
        CloseWardrobe();
        Assert.Equal((0, SkinTypes.BlueStickMan, "Dog2"),
            (IdleInventory.TotalDiamond, PlayerCharacter.Current.CharacterSwitcher.ActiveSkin, GameManager.Instance.petController.currentPet?.id));

        OpenWardrobe();
        Choose("UnSelectPet");
        Assert.True(Screen.slots["UnSelectPet"].card.Tick.Ground.Object.Active);
        CloseWardrobe(byKey: true);
        AssertIsWithoutPet();
        RestartAndWalk();
        AssertIsWithoutPet();
        OpenWardrobe();
        Assert.DoesNotContain(Screen.basicPetChanger.petContainers.Values, pet => pet.Active);

        static void AssertIsWithoutPet() => Assert.DoesNotContain(GameManager.Instance.petController.pets, pet => pet.brain.Object.Active);
    }

    /// <summary>He is one character in two colours; those that can't wear clothes find the shelves of those locked.</summary>
    [Fact]
    public void A_figure_is_tried_on_in_its_other_colour_and_bought_in_that()
    {
        StartInWardrobe(diamonds: 20);
        Choose("StickmanBlue");
        OpenPart(SubTabType.SecondColor);
        Assert.Same(Screen.slots["StickmanOrange"], Screen.SelectedSlot);
        Assert.Equal(PlayerSkins.Of(SkinTypes.OrangeStickMan), Screen.basicSkinChanger.clothSwitcher.figure.Outfit);
        Press(Screen.seller.firstButton);
        Assert.Equal((0, true, false),
            (IdleInventory.TotalDiamond, Wardrobe.wearingData.HasBought("StickmanOrange"), Wardrobe.wearingData.HasBought("StickmanBlue")));
        AssertClothesAreLocked(true);
        OpenPart(SubTabType.MainColor);
        Assert.Same(Screen.slots["StickmanBlue"], Screen.SelectedSlot);
        Choose("MainCharacter");
        Press(Screen.seller.firstButton);
        AssertClothesAreLocked(false);
    }

    /// <summary>The money may be gone by the time of the click; ads count towards their own item, and the last one pays.</summary>
    [Fact]
    public void Clothes_are_not_sold_for_too_few_diamonds_or_ads()
    {
        StartInWardrobe(diamonds: 10);
        Choose("HarryHat");
        IdleInventory.SpendMoney(3, Currencies.Diamond);
        Press(Screen.seller.firstButton);
        Assert.Equal((7, false), (IdleInventory.TotalDiamond, Wardrobe.wearingData.HasBought("HarryHat")));

        Settings.Current.Services.Ads.Answers.Add("closed");
        World.WaitUntil(() => AdsManager.Instance.IsRewardedAdsReady, 60);
        Press(Screen.seller.secondButton);
        World.WaitUntil(() => Screen.seller.secondButton.parts.Button.Control.IsUsable, 60);
        Assert.Equal(0, Wardrobe.wearingData.inventoryData["HarryHat"].paidAmount);

        AdsManager.isSkippingRewardedAd = true;
        Press(Screen.seller.secondButton);
        Choose("SailorHat");
        Press(Screen.seller.secondButton);
        Assert.Equal("CapHat", Wardrobe.wearingData.GetWornId(SubTabType.Hat));
        Press(Screen.seller.secondButton);
        Assert.Equal("SailorHat", Wardrobe.wearingData.GetWornId(SubTabType.Hat));
        Assert.False(Wardrobe.wearingData.HasBought("HarryHat"));

        World.RunUntilSaved();
        Choose("KingHat");
        Press(Screen.seller.secondButton);
        RestartAndWalk();
        OpenWardrobe();
        Choose("KingHat");
        Assert.Equal("1/3", Screen.seller.secondButton.parts.Button.Text.Text);
    }

    [Fact]
    public void A_costume_that_is_bought_in_the_wardrobe_is_worn_outside_and_the_shop_has_its_card_back()
    {
        StartAndWalk(GenerousStore);
        OpenWardrobe();
        Choose("Barbie");
        Press(Screen.seller.firstButton);
        World.RunUntilWindowsRest();
        SkinChangeController.Instance.shopOfferShower.Close(); // he thinks it over
        World.Run(0.5f);
        Press(Screen.seller.firstButton); // too soon
        World.Run(1); // its card goes back to the shop
        Press(Screen.seller.firstButton);
        World.RunUntilWindowsRest();
        var card = SkinChangeController.Instance.shopOfferShower.parent.FindInChildren<IAPBundleOffer>()!;
        Press(card.price.Button.Control);
        World.WaitUntil(() => !SkinChangeController.Instance.isOpened && InputManager.Instance.IsPlayerFree, 20);
        Assert.Equal((SkinTypes.Barbie, 50),
            (PlayerCharacter.Current.CharacterSwitcher.ActiveSkin, Wardrobe.WardrobeItemProperties.extraMovementSpeed));
        Assert.True(card.FindInParents<IAPShop>());

        // She stands among the characters now, and whoever has been somebody else comes back as her.
        OpenWardrobe();
        AssertClothesAreLocked(true);
        Assert.Equal(SubTabType.MainColor, Screen.slots["Barbie"].FindInParents<SubTab>()!.subTabType);
        OpenPart(SubTabType.Premium);
        Assert.Equal("OWNED", Screen.slotTransporters.Find(way => way.to == Screen.slots["Barbie"])!.from.card.HintText.Text);
        foreach (string id in new[] { "MainCharacter", "Barbie" })
        {
            Choose(id);
            Press(Screen.seller.firstButton);
        }
        CloseWardrobe();
        Assert.Equal(SkinTypes.Barbie, PlayerCharacter.Current.CharacterSwitcher.ActiveSkin);
    }

    [Fact]
    public void Daily_gifts_of_a_costume_and_stray_dogs_for_money_are_opened_from_the_wardrobe()
    {
        StartAndWalk();
        Wardrobe.wearingData.MarkBought("Fairy");
        LaundryRemoteConfig.Current.wardrobeItemCosts[Content.Pets.Stray.Id] = new() { firstCostType = CostType.Iap };
        OpenWardrobe();
        Choose("Fairy");
        Press(Screen.seller.firstButton);
        Assert.Equal("OPEN OFFER", Screen.seller.firstButton.parts.Button.Text.Text);
        Choose("MainCharacter");
        Press(Screen.seller.firstButton);
        Choose("Fairy");
        Press(Screen.seller.secondButton);
        World.RunUntilWindowsRest();
        Assert.True(SkinChangeController.Instance.shopOfferShower.parent.FindInChildren<IAPSubscription>());
        SkinChangeController.Instance.shopOfferShower.Close();
        Choose(Content.Pets.Stray.Id);
        Press(Screen.seller.firstButton);
        World.WaitUntil(() => GameManager.Instance.laundryPurchaseProposer.petProposalPopup.state == Popup.State.Showing, 2);
    }

    [Fact]
    public void Whoever_opens_a_shelf_and_at_once_another_part_of_it_stays_there()
    {
        StartInWardrobe();
        Choose("Skirt2");
        World.AssertStays(() => Screen.SelectedSlot == Screen.slots["Skirt2"], 1);
    }

    [Fact]
    public void The_wardrobe_tells_what_a_thing_adds_and_greets_a_king_whom_nobody_can_buy()
    {
        StartInWardrobe();
        foreach (var (id, labels) in new[]
        {
            ("SailorHat", "%2 INCOME, %3 SPEED"), ("HarryHat", "+2 CAPACITY"), ("King", "%100 CAPACITY, %100 INCOME, %100 SPEED"), ("Tshirt1", ""),
        })
        {
            Choose(id);
            World.WaitUntil(() => ReadLabels() == labels, 2);
            Assert.Equal(id == "King", Screen.wardrobeKingFxController.fxObj.Active);
            if (id != "King") continue;
            Press(Screen.seller.firstButton);
            AssertIsNotForSale();
        }
        LaundryRemoteConfig.Current.wardrobeItemCosts["KingHat"] = new() { firstCostType = CostType.NotForSale };
        Choose("KingHat");
        AssertIsNotForSale();

        static void AssertIsNotForSale() => Assert.Equal(("COMING SOON", false),
            (Screen.seller.firstButton.parts.Button.Text.Text, Screen.seller.firstButton.parts.Button.Control.IsInteractable));

        static string ReadLabels() => string.Join(", ",
            from label in Screen.wardrobeStatsShower.wardrobeStatsContainers
            where label.container.Object.Active
            select label.text.Text.ReplaceLineEndings(" "));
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
        World.WaitUntil(() => shop.panelFader.panel.Active && shop.scrollContent.AnchoredPosition.Y > 0, 3);
    }

    [Fact]
    public void What_is_bought_in_the_wardrobe_is_reported_with_its_kind_of_price()
    {
        StartInWardrobe(diamonds: 10);
        var reports = new List<string>();
        AnalyticsManager.Instance.EventPusher.onGAEventPushed += reports.Add;
        AdsManager.isSkippingRewardedAd = true;
        foreach (string id in new[] { "HarryHat", "Tie2" })
        {
            Choose(id);
            Press(Screen.seller.firstButton);
        }
        string diamonds = $"{CostType.CurrencyDiamond}".ToLowerInvariant();
        foreach (string report in new[]
        {
            $"accessories:offer:{diamonds}", $"hat:offer:{diamonds}", $"accessories:harryhat:{diamonds}", "harryhat:unlock:no_level",
            "accessories:tie2:rewarded", "buy:rewarded:no_level",
        }) Assert.Contains($"laundry:inventory_button:{report}", reports);
    }

    [Fact]
    public void Shelves_of_several_pages_are_turned_by_arrows_and_by_hand()
    {
        StartInWardrobe();
        OpenPart(SubTabType.Hat);
        var shelf = Scenes.FindFirst<ScrollSnapper>()!;
        float first = ReadPlace();
        Press(shelf.rightArrow.Find<UiButton>()!);
        World.WaitUntil(() => ReadPlace() < first - 1000 && !shelf.rightArrow.Active, 2);
        World.Run(0.5f); // one page after the other
        Press(shelf.leftArrow.Find<UiButton>()!);
        World.WaitUntil(() => ReadPlace() > first - 3 && !shelf.leftArrow.Active, 2);
        World.Run(0.5f);
        var hand = shelf.Find<UiRect>()!.ScreenCentre;
        Drag(hand, new(-200, 0));
        World.WaitUntil(() => ReadPlace() < first - 1000, 2);

        float ReadPlace() => shelf.container.Object.LocalPosition.X;
    }

    /// <summary>Where it says that he can.</summary>
    [Fact]
    public void Who_stands_on_show_is_turned_by_hand()
    {
        StartInWardrobe();
        var table = Screen.container.petRotator;
        var front = table.Object.Forward;
        Drag(table.onboardingObj!.Find<UiRect>()!.ScreenCentre, new(300, 0));
        Assert.InRange(Vector3.Dot(front, table.Object.Forward), -1, 0.5f);
        Assert.False(Scenes.FindByName("Stand side")!.FindAllInChildren<UiImage>().Exists(image => image.Picture == Icons.Hand));
    }

    [Theory, InlineData(1920, 1080), InlineData(720, 1280)]
    public void Whoever_is_dressed_is_seen_beside_the_shelves(int width, int height)
    {
        Start();
        Quenvar.Engine.Screen.Resize(width, height);
        WalkTheFirstStep();
        OpenWardrobe();
        var shelves = Scenes.FindByName("Paper")!.Find<UiRect>()!;
        foreach (float share in new[] { 0.2f, 1.6f })
        {
            var seen = CameraRig.WorldToScreen(Screen.basicSkinChanger.clothSwitcher.figure.Position + Vector3.UnitY * share);
            Assert.True(seen.X > 0 && seen.X < width && seen.Y > 0 && seen.Y < height);
            var onSheet = shelves.FromScreen(new(seen.X, seen.Y));
            Assert.False(MathF.Abs(onSheet.X) < shelves.Width / 2 && MathF.Abs(onSheet.Y) < shelves.Height / 2);
        }
    }

    [Fact]
    public void Whoever_gets_the_stray_dog_in_the_wardrobe_leaves_none_waiting()
    {
        StartAndWalk();
        CurrentScene.Unlock(Buildings.SecondRail);
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        var waiting = Scenes.FindFirst<PetOfferHandler>()!.parent;
        Assert.True(waiting.Active);
        IdleInventory.EarnMoney(35, Currencies.Diamond);
        OpenWardrobe();
        Choose(Content.Pets.Stray.Id);
        Press(Screen.seller.firstButton);
        CloseWardrobe();
        World.WaitUntil(() => !waiting.Active, 2);
    }

    [Fact]
    public void Whoever_asks_for_the_wardrobe_while_he_leaves_it_is_back_in_the_game()
    {
        StartInWardrobe();
        Press(SkinChangeController.Instance.skinChangePanel.exitButton.Find<UiButton>()!);
        World.WaitUntil(() => GameManager.Instance.canvasFader.isOpened, 3);
        SkinChangeController.Instance.GoToWardrobe();
        World.Run(2);
        Assert.False(SkinChangeController.Instance.isOpened || Ui.HasWindow);
        AssertCanWalk();
    }

    [Fact]
    public void Whoever_takes_everything_off_stands_in_underclothes()
    {
        StartInWardrobe();
        foreach (var tab in new[] { SubTabType.Hat, SubTabType.TopCloth, SubTabType.BottomCloth, SubTabType.Shoe }) Choose($"UnSelect{tab}");
        CloseWardrobe();
        Assert.Null(Outfit[BodySlot.Hat]);
        Assert.All([BodySlot.Top, BodySlot.Bottom, BodySlot.Shoes], slot => Assert.NotNull(Outfit[slot]));
        Assert.NotSame(Costumes.Of("Tshirt1"), Outfit[BodySlot.Top]);
        RestartAndWalk();
        Assert.NotSame(Costumes.Of("Tshirt1"), Outfit[BodySlot.Top]);
    }

    [Fact]
    public void Clothes_do_what_their_labels_promise_until_they_are_taken_off()
    {
        StartAndWalk();
        var (speed, load) = MeasureSpeedAndLoad();
        OpenWardrobe();
        foreach (string id in new[] { "Singlet", "HarryHat", "Skirt2" }) Wardrobe.EquipItem(WardrobeItems.Find(id)!);
        CloseWardrobe();
        var (newSpeed, newLoad) = MeasureSpeedAndLoad();
        Assert.Equal(speed * 1.05f, newSpeed, 0.01f);
        Assert.Equal((load + 2, 104), (newLoad, IdleInventory.GetBoostedIncomeAmount(100)));
        LaundryRemoteConfig.Current.wardrobeItemPropertiesMaxValues.extraIncome = 3; // the most that they may add
        Wardrobe.UpdateProps();
        Assert.Equal(103, IdleInventory.GetBoostedIncomeAmount(100));
        OpenWardrobe();
        foreach (var tab in new[] { SubTabType.BottomCloth, SubTabType.Hat, SubTabType.TopCloth }) Wardrobe.DeEquipItem(tab);
        CloseWardrobe();
        (newSpeed, newLoad) = MeasureSpeedAndLoad();
        Assert.Equal(speed, newSpeed, 0.01f);
        Assert.Equal((load, 100), (newLoad, IdleInventory.GetBoostedIncomeAmount(100)));

        (float Speed, int Load) MeasureSpeedAndLoad()
        {
            var game = GameManager.Instance;
            World.Stick = new(0, -1);
            World.Run(0.2f);
            World.Stick = default;
            return (game.playerMovement.AppliedMovementVector.Length(),
                game.playerRootTransform.FindInChildren<LaundryIdleStack>()!.CollectCapacity);
        }
    }

    /// <summary>
    /// He is back in the changing room after each visit, which must not lead him in again. The dummy beside it wears what he wears.
    /// </summary>
    [Fact]
    public void The_changing_room_does_not_open_again_until_its_guest_has_left_it()
    {
        var room = StartWithChangingRoom();
        var player = PlayerMovement.Current;
        player.Position = room;
        World.WaitUntil(() => SkinChangeController.Instance.isOpened, 5);
        World.Run(3); // until he stands before the mirror
        Wardrobe.EquipItem(WardrobeItems.Find("Singlet")!);
        CloseWardrobe();
        AssertDummyWears("Singlet");
        World.AssertStays(() => !SkinChangeController.Instance.isOpened, 5);
        player.Position = room - new Vector3(0, 0, 4);
        World.Run(1);
        player.Position = room;
        World.WaitUntil(() => SkinChangeController.Instance.isOpened, 5);
        RestartAndWalk();
        Assert.True(Scenes.FindFirst<DressingRoomZone>());
        AssertDummyWears("Singlet");

        static void AssertDummyWears(string id) =>
            Assert.Same(Costumes.Of(id), Scenes.FindFirst<WardrobeCloner>()!.to.figure.Outfit[BodySlot.Top]);
    }

    [Fact]
    public void Where_the_configuration_has_no_changing_room_a_plant_takes_its_place()
    {
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.isDressingRoomActive = false;
        WalkTheFirstStep();
        CurrentScene.Unlock(Buildings.LaundryExpansion);
        World.Run(1);
        var room = Scenes.FindFirst<DressingRoom>()!;
        Assert.Equal((true, false, false), (room.defaultWall.Active, room.dressingRoomTransform.Active, room.dressingRoomZone.Object.Active));
    }

    [Fact]
    public void Whoever_leaves_from_the_changing_room_finds_no_wardrobe_in_town()
    {
        var room = StartWithChangingRoom();
        PlayerMovement.Current.Position = room;
        World.Run(0.4f); // not long enough for it to open
        Visit(SceneType.SceneSelection);
        Assert.False(SkinChangeController.Instance.isOpened);
    }

    /// <summary>Returns where the changing room is entered.</summary>
    Vector3 StartWithChangingRoom()
    {
        StartAndWalk();
        CurrentScene.Unlock(Buildings.LaundryExpansion);
        World.Run(3); // the room opens
        return Scenes.FindFirst<DressingRoomZone>()!.Position;
    }

    void StartInWardrobe(int diamonds = 0)
    {
        StartAndWalk();
        if (diamonds > 0) IdleInventory.EarnMoney(diamonds, Currencies.Diamond);
        OpenWardrobe();
    }

    void OpenWardrobe()
    {
        PressAtRim(ButtonType.Clothes);
        World.Run(3); // until he stands before the mirror
        Assert.Equal((true, false, false),
            (GameManager.Instance.isUiPopupsFreeze, GameManager.Instance.canvasFader.isOpened, InterstitialHandler.ActivityHandler.IsActive));
    }

    /// <summary>Drags something within some frames and lets go.</summary>
    void Drag(Vector2 from, Vector2 way)
    {
        for (int i = 0; i <= 10; i++)
        {
            World.HoldPointer(from + way * i / 10);
            World.Step();
        }
        World.ReleasePointer();
        World.Step();
    }

    void CloseWardrobe(bool byKey = false)
    {
        if (byKey) World.Press(Key.Escape);
        else Press(SkinChangeController.Instance.skinChangePanel.exitButton.Find<UiButton>()!);
        World.WaitUntil(() => !SkinChangeController.Instance.isOpened, 5);
        Assert.True(GameManager.Instance.canvasFader.isOpened && InterstitialHandler.ActivityHandler.IsActive);
        Assert.False(GameManager.Instance.isUiPopupsFreeze || Ui.HasWindow);
        Assert.Equal((false, 0), (Audio.IsPlaying("Wardrobe"), Audio.Mixer.Get("AmbientFx")));
    }

    /// <summary>Opens the shelf on which something lies, and its part there, and presses its card.</summary>
    static void Choose(string id)
    {
        var slot = Screen.slots[id];
        OpenPart(slot.FindInParents<SubTab>()!.subTabType);
        Press(slot.card.Control);
    }

    static void OpenPart(SubTabType type)
    {
        var part = Screen.container.inventoryTabs.SelectMany(shelf => shelf.tabs).First(part => part.subTabType == type);
        var shelf = Screen.container.inventoryTabs.Find(shelf => shelf.tabs.Contains(part))!;
        if (shelf != Screen.container.currentTab)
        {
            if (shelf.tabType == TabType.Pet) Press(SkinChangeController.Instance.skinChangePanel.petHeader.Find<UiButton>()!);
            else Press(shelf.header.button.Control);
        }
        Press(shelf.rightTabController.GetButtonFromSubTab(part).button.Control);
    }

    static void AssertClothesAreLocked(bool areLocked) =>
        Assert.All(Screen.container.inventoryTabs.Where(shelf => shelf.isWearable), shelf => Assert.Equal(areLocked, shelf.header.padlock.Active));
}
