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
        Choose("HarryHat");
        Assert.Same(Costumes.Of("HarryHat"), Screen.basicSkinChanger.clothSwitcher.figure.Outfit[BodySlot.Hat]);
        Assert.NotSame(Costumes.Of("HarryHat"), Outfit[BodySlot.Hat]);
        Press(Screen.seller.firstButton);
        Assert.Equal(0, IdleInventory.TotalDiamond);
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
        Assert.DoesNotContain(Screen.basicPetChanger.petContainers.Values, pet => pet.Active);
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
        Assert.Equal(1, Wardrobe.wearingData.inventoryData["KingHat"].paidAmount);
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
        World.Run(1.5f); // its card goes back to the shop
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
        foreach (string id in new[] { "MainCharacter", "Barbie" })
        {
            Choose(id);
            Press(Screen.seller.firstButton);
        }
        CloseWardrobe();
        Assert.Equal(SkinTypes.Barbie, PlayerCharacter.Current.CharacterSwitcher.ActiveSkin);
    }

    [Fact]
    public void Whoever_opens_a_shelf_and_at_once_another_part_of_it_stays_there()
    {
        StartInWardrobe();
        Choose("Skirt2");
        World.AssertStays(() => Screen.SelectedSlot == Screen.slots["Skirt2"], 1);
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

    /// <summary>He is back in the changing room after each visit, which must not lead him in again.</summary>
    [Fact]
    public void The_changing_room_does_not_open_again_until_its_guest_has_left_it()
    {
        var room = StartWithChangingRoom();
        var player = PlayerMovement.Current;
        player.Position = room;
        World.WaitUntil(() => SkinChangeController.Instance.isOpened, 5);
        World.Run(3); // until he stands before the mirror
        CloseWardrobe();
        World.AssertStays(() => !SkinChangeController.Instance.isOpened, 5);
        player.Position = room - new Vector3(0, 0, 4);
        World.Run(1);
        player.Position = room;
        World.WaitUntil(() => SkinChangeController.Instance.isOpened, 5);
        RestartAndWalk();
        Assert.True(Scenes.FindFirst<DressingRoomZone>());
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
