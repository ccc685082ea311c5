/*
 * Follows the car wash's house in town from locked over on sale to bought, along with the hand at
 * the map button that leads players there. StartBeforeHouse brings the player to town with the
 * required building in place, and isNonconsumablePurchase decides whether the house is sold for
 * in-game currency or through the store. OpenStoreOffer walks to the store's zone, and AssertOpen
 * checks what a bought house looks like. Entrance settings have to be changed before the visit to
 * SceneSelection that is to show them.
 */
using _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;
using Popup = PlovikStudio.UIElements.Popup;

namespace Quenvar.Tests;

/// <summary>The car wash's house in town, and how players learn of it and get in.</summary>
public sealed class CarWashEntranceTests : CarWashRun
{
    /// <summary>
    /// Looked up on each use, since visits to other scenes lie between the checks.
    /// </summary>
    static CarwashSceneChangeConfigSetter House => Scenes.FindFirst<CarwashSceneChangeConfigSetter>()!;

    static ProposalPopup StoreOffer => GameManager.Instance.laundryPurchaseProposer.carwashMapBuyProposalPopup!;

    /// <summary>
    /// On sale is (true, false) and locked is (false, true), so one comparison checks both signs.
    /// </summary>
    static (bool IsForSale, bool IsLocked) Signs => (House.carwashEntrance.Active, House.lockedZone.Active);

    /// <summary>
    /// While the button's controller does not exist, as during a start, the hand counts as not
    /// shown.
    /// </summary>
    static bool IsHandShown => GlobalButtonController.Instance
        && GlobalButtonController.Instance.SceneChangeButton.miniMapSelectionOnboarding.onboardingHand.Object.Active;

    [Fact]
    public void The_hand_at_the_map_button_comes_back_after_a_restart_until_the_player_has_been_there()
    {
        Start();
        WaitForGame();
        Visit(SceneType.Carpet);
        CurrentScene.Unlock(Buildings.VipArea);
        World.WaitUntil(() => IsHandShown, 5);
        // The restart goes on from what was saved, so the unlocked area has to be written first.
        World.RunUntilSaved();
        Restart();
        World.WaitUntil(() => IsHandShown, 20);
        // Passing through SceneSelection is what ends the hand's task; the return to the carpet
        // shop puts the player back where it was shown.
        Visit(SceneType.SceneSelection, SceneType.Carpet);
        World.RunUntilSaved();
        Restart();
        WaitForGame();
        World.AssertStays(() => !IsHandShown, 5);
    }

    [Fact]
    public void Nobody_is_led_to_a_car_wash_that_the_configuration_keeps_closed()
    {
        Start();
        // Subscribed before WaitForGame, so that the entrance is closed by the time the game goes
        // on with its configuration.
        LaundryRemoteConfig.OnRemoteConfigReady += (_, _) => CarWashEntrance.Configs.isEntranceActive = false;
        WaitForGame();
        Visit(SceneType.Carpet);
        CurrentScene.Unlock(Buildings.VipArea);
        World.AssertStays(() => !IsHandShown, 5);
    }

    [Fact]
    public void The_house_says_what_is_missing_as_the_configuration_has_it()
    {
        Start();
        LaundryRemoteConfig.OnRemoteConfigReady += (_, _) => CarWashEntrance.Configs.lockedZoneText = "closed";
        WaitForGame();
        Visit(SceneType.SceneSelection);
        Assert.Equal("closed", House.lockText.Text);
        World.AssertStays(() => Signs == (false, true), 6);
    }

    [Fact]
    public void The_house_comes_on_sale_once_and_the_camera_stays_with_whoever_sees_it_anyway()
    {
        StartBeforeHouse();
        // The house starts locked although its condition is met, and goes on sale while the player
        // is in town.
        Assert.Equal((false, true), Signs);
        // Waits for whichever comes first, the camera's ride or the sale, so that the next line
        // can tell which it was.
        World.WaitUntil(() => GameManager.Instance.cameraHandler.IsShowing || House.carwashEntrance.Active, 10);
        Assert.False(GameManager.Instance.cameraHandler.IsShowing);
        Visit(SceneType.Laundry, SceneType.SceneSelection);
        // On the second visit the house is on sale from the first moment, without another change
        // to show.
        Assert.Equal((true, false), Signs);
        World.AssertStays(() => !GameManager.Instance.cameraHandler.IsShowing, 5);
    }

    [Fact]
    public void The_sign_of_the_house_shows_all_that_the_configuration_asks_for()
    {
        StartBeforeHouse(configs => configs.inGameOpeningCost = new() { [Currencies.Money.id] = 1234, [Currencies.Diamond.id] = 5 });
        // Rows of currencies that the price does not ask for are switched off and must not be
        // counted.
        var rows = House.currencyBuilding.paymentZone.currencyGroups.Where(static row => row.currencyGroup.Active);
        Assert.Equal([(Currencies.Money.id, "1234"), (Currencies.Diamond.id, "5")], rows.Select(static row => (row.currencyID, row.currencyText.Text)));
    }

    [Fact]
    public void Whoever_has_too_little_money_for_the_house_reads_where_it_is_earned()
    {
        StartBeforeHouse();
        World.WaitUntil(() => House.carwashEntrance.Active, 10);
        var sign = House.carwashEntrance.FindInChildren<ZoneName>()!;
        Assert.Equal("Earn more in the carpet shop", sign.Words);
        // The same sign is read again without a new visit: its words have to follow the balance
        // while the player is there.
        IdleInventory.EarnMoney(10_000, Currencies.CarpetMoney);
        Assert.Equal("Car wash: stand on the price", sign.Words);
    }

    [Fact]
    public void Where_the_store_sells_the_house_music_steps_back_for_its_offer()
    {
        StartBeforeHouseInStore();
        OpenStoreOffer();
        // Zero is the usual level, so anything from -80 to -0.1 counts as turned down.
        Assert.InRange(Audio.Mixer.Get("AmbientFx"), -80, -0.1f);
        Press(StoreOffer.closeButton!);
        // The player has to leave the zone, or stepping onto it again below would not be a new
        // visit.
        StepBack();
        World.RunUntilWindowsRest();
        Assert.Equal((Popup.State.Hidden, 0), (StoreOffer.state, Audio.Mixer.Get("AmbientFx")));
        OpenStoreOffer(); // whoever has closed it can come back
    }

    [Fact]
    public void A_house_that_was_bought_in_the_store_is_open_from_then_on()
    {
        StartBeforeHouseInStore();
        OpenStoreOffer();
        Press(StoreOffer.buyButton);
        World.WaitUntil(() => Scenes.FindFirst<CarwashSceneChangeRoom>()!._waitZone.Object.IsActiveInScene, 10);
        AssertOpen();
        Visit(SceneType.Laundry, SceneType.SceneSelection);
        AssertOpen();
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_house_that_was_bought_stays_open_when_it_is_sold_otherwise(bool isBoughtInStore)
    {
        StartBeforeHouse(configs => configs.isNonconsumablePurchase = isBoughtInStore);
        // Buys directly through the building that belongs to each way of selling, without price or
        // popup.
        if (isBoughtInStore) House.nonconsumableBuilding.OnPurchaseSucceed();
        else House.currencyBuilding.SetUnlocked();
        // Switches to the other way of selling first and then back. For a house bought in the
        // store that is false, then true.
        foreach (bool isSoldInStore in new[] { !isBoughtInStore, isBoughtInStore })
        {
            // The setting changes while the player is away, so that the town is built with it on
            // his return.
            Visit(SceneType.Laundry);
            CarWashEntrance.Configs.isNonconsumablePurchase = isSoldInStore;
            Visit(SceneType.SceneSelection);
            AssertOpen();
        }
    }

    [Fact]
    public void Whoever_does_not_wait_for_the_store_finds_the_house_open_later()
    {
        const float answerSeconds = 30;
        StartBeforeHouseInStore();
        OpenStoreOffer();
        // Slowed only once the offer is open, so that just this purchase has to wait 30 seconds.
        Settings.Current.Services.Store.DelaySeconds = answerSeconds;
        Press(StoreOffer.buyButton);
        World.WaitUntil(() => !StoreOffer.IsPurchasing, 20); // it waits no longer, and neither does the player
        Press(StoreOffer.closeButton!);
        Visit(SceneType.Laundry);
        // Runs the whole delay once more, so the answer arrives while the player is in the laundry
        // and the house is not there to receive it.
        World.Run(answerSeconds);
        Visit(SceneType.SceneSelection);
        AssertOpen();
    }

    [Fact]
    public void A_house_that_was_bought_in_town_is_open_after_a_crash()
    {
        Start();
        WaitForGame();
        Visit(SceneType.SceneSelection);
        CurrentScene.Unlock(Buildings.CarpetHouse);
        // Nothing waits for a save between unlocking and the crash, so the unlock itself has to
        // have been kept.
        CrashAndRestart();
        WaitForGame();
        Assert.True(GameManager.Instance.mapProgressionHandler.MapProgressionDictionary[SceneType.Carpet].IsUnlocked);
    }

    /// <summary>Comes to town when the car wash can be had. All that must be bought before is there from the start.</summary>
    void StartBeforeHouse(Action<CarWashEntranceRoomConfigs>? configure = null)
    {
        Start(GenerousStore);
        WaitForGame();
        CarWashEntrance.Configs.prerequisiteBuilding = "washing_machine";
        // Runs after the prerequisite is set, so a caller could replace it, and before the visit
        // that reads the settings.
        configure?.Invoke(CarWashEntrance.Configs);
        Visit(SceneType.SceneSelection);
    }

    void StartBeforeHouseInStore() => StartBeforeHouse(configs => configs.isNonconsumablePurchase = true);

    void OpenStoreOffer()
    {
        // The zone may appear before the player can move, so both are awaited before he steps onto
        // it.
        World.WaitUntil(() => Scenes.FindFirst<CarwashBuildingBuyZone>() && InputManager.Instance.IsPlayerFree, 10);
        StepOnto(Scenes.FindFirst<CarwashBuildingBuyZone>()!);
        World.WaitUntil(() => StoreOffer.state == Popup.State.Showing, 5);
    }

    /// <summary>
    /// Checks the saved progress as well as the scene: waiting zone, ground, the parts of both
    /// states, and that no buying zone is left. The last check fails if the offer's lowered sound
    /// was not raised again.
    /// </summary>
    static void AssertOpen()
    {
        var way = Scenes.FindFirst<CarwashSceneChangeRoom>()!;
        Assert.True(GameManager.Instance.mapProgressionHandler.MapProgressionDictionary[SceneType.Carwash].IsUnlocked);
        Assert.Equal((true, true, false), (way._waitZone.Object.IsActiveInScene, way.unlockedGround.Active, way.lockedGround.Active));
        Assert.All(way.unlockedTransforms, part => Assert.True(part.Active));
        Assert.All(way.lockedTransforms, part => Assert.False(part.Active));
        Assert.Null(Scenes.FindFirst<CarwashBuildingBuyZone>());
        Assert.Equal(0, Audio.Mixer.Get("AmbientFx"));
    }
}
