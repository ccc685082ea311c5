using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;
using _Game.Scripts.CarWashSystems.RoadSystem;
using _Game.Scripts.CarWashSystems.ToiletSystem;
using Popup = PlovikStudio.UIElements.Popup;

namespace Quenvar.Tests;

/// <summary>The way into the car wash and what is learnt there, in the whole game.</summary>
public sealed class CarWashTutorialTests : CarWashRun
{
    [Fact]
    public void A_newcomer_gets_from_the_carpet_shop_to_his_first_washed_car_and_out_and_in_again()
    {
        Start();
        var bot = new WayToCarWashBot();
        PlayUntil(bot, () => Scenes.FindFirst<CarWashOnboarding>() is var tutorial && tutorial && tutorial.isOnboardingDone, 90);
        World.RunUntilWindowsRest();
        Assert.Equal((1, 0), (Pathwalker.timeScale, Scenes.FindFirst<CarWashingService>()!.vcam.Priority));
        Assert.False(Scenes.FindFirst<CarWashOnboarding>()!.arrow.arrows.verticalArrow.Active);
        PlayUntil(bot, () => bot.Visits == 2, 60);
        Assert.InRange(bot.SecondsToFirstWash, 1, 60);
        Assert.True(Scenes.FindFirst<CarWashOnboarding>()!.isOnboardingDone);
    }

    [Fact]
    public void Arrows_lead_through_every_lesson_and_none_comes_twice()
    {
        Enter();
        var leaving = GlobalButtonController.Instance.SceneChangeButton.activityHandler;
        Assert.False(leaving.IsActive); // without money there would be nothing to come back to
        var bot = new CarWashTutorialBot();
        PlayUntil(bot, () => Brain.IsWashing, 60);
        World.RunUntilWindowsRest();
        Assert.Equal((1, 6), (CountHints(), Scenes.FindFirst<CarWashingService>()!.vcam.Priority));
        PlayUntil(bot, () => bot.Figures.All(step => step.Value == 1) && !IsGuided(), 300);
        Assert.Equal((true, 0), (leaving.IsActive, CountHints()));
        Assert.Equal(
            ["start", "took_money", "area_unlock", "barrier", "machine_took", "foam_done", "wash_done"], FindReports("tutorial:other:other"));
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        World.AssertStays(() => !IsGuided(), 5);
        Assert.All(bot.Figures, step => Assert.Equal(1, step.Value));

        static int CountHints() => Scenes.FindAll<UiGroup>().Count(group => group.Name == "Hint" && group.Alpha == 1);

        static bool IsGuided() => Scenes.FindFirst<CarWashOnboarding>()!.arrow.Target || Staff.CarWashHrPopup.canvasGroup.Object.Active;
    }

    [Fact]
    public void The_hand_at_the_map_button_comes_back_after_a_restart_until_the_player_has_been_there()
    {
        Start();
        WaitForGame();
        Visit(SceneType.Carpet);
        CurrentScene.Unlock(Buildings.VipArea);
        World.WaitUntil(IsHandShown, 5);
        World.RunUntilSaved();
        Restart();
        World.WaitUntil(IsHandShown, 20);
        Visit(SceneType.SceneSelection);
        World.RunUntilSaved();
        Restart();
        WaitForGame();
        Visit(SceneType.Carpet);
        Assert.False(IsHandShown());
    }

    [Fact]
    public void Nobody_is_led_to_a_car_wash_that_the_configuration_keeps_closed()
    {
        Start();
        LaundryRemoteConfig.OnRemoteConfigReady += (_, _) => CarWashEntrance.Configs.isEntranceActive = false;
        WaitForGame();
        Visit(SceneType.Carpet);
        CurrentScene.Unlock(Buildings.VipArea);
        World.AssertStays(() => !IsHandShown(), 5);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    public void The_car_wash_can_be_sold_in_the_store_instead_of_for_game_money(float answerSeconds)
    {
        Start(answerSeconds > 0 ? GenerousStore : PlainSettings);
        WaitForGame();
        var configs = LaundryRemoteConfig.Current.carWashConfigs.carWashEntranceRoomConfigs;
        configs.isNonconsumablePurchase = true;
        configs.prerequisiteBuilding = "washing_machine"; // there from the start
        Visit(SceneType.SceneSelection);
        World.WaitUntil(() => Scenes.FindFirst<CarwashBuildingBuyZone>() && InputManager.Instance.IsPlayerFree, 10);
        PlayerMovement.Current.agent.PlaceAt(Scenes.FindFirst<CarwashBuildingBuyZone>()!.Position);
        var popup = GameManager.Instance.laundryPurchaseProposer.carwashMapBuyProposalPopup!;
        World.WaitUntil(() => popup.state == Popup.State.Showing, 5);
        Assert.True(Audio.Mixer.Get("AmbientFx") < 0); // music steps back
        Press(popup.closeButton!);
        PlayerMovement.Current.agent.PlaceAt(SceneController.Instance.SpawnPoint.Position);
        World.RunUntilWindowsRest();
        Assert.Equal((Popup.State.Hidden, 0), (popup.state, Audio.Mixer.Get("AmbientFx")));
        PlayerMovement.Current.agent.PlaceAt(Scenes.FindFirst<CarwashBuildingBuyZone>()!.Position);
        World.WaitUntil(() => popup.state == Popup.State.Showing, 5);
        Settings.Current.Services.Store.DelaySeconds = answerSeconds;
        Press(popup.buyButton);
        if (answerSeconds == 0) World.WaitUntil(() => World.Tap("TAKE IT"), 5);
        else
        {
            World.WaitUntil(() => !popup.IsPurchasing, 20); // it waits no longer, and neither does the player
            Press(popup.closeButton!);
            Visit(SceneType.Laundry);
            World.Run(answerSeconds);
            Visit(SceneType.SceneSelection);
        }
        World.WaitUntil(() => Scenes.FindFirst<CarwashSceneChangeRoom>()!._waitZone.Object.IsActiveInScene, 10);
        Assert.True(GameManager.Instance.mapProgressionHandler.MapProgressionDictionary[SceneType.Carwash].IsUnlocked);
        AssertOpen();
        Visit(SceneType.Laundry, SceneType.SceneSelection);
        AssertOpen();

        static void AssertOpen()
        {
            var house = Scenes.FindFirst<CarwashSceneChangeRoom>()!;
            Assert.Equal((true, true, false), (house._waitZone.Object.IsActiveInScene, house.unlockedGround.Active, house.lockedGround.Active));
            Assert.All(house.unlockedTransforms, part => Assert.True(part.Active));
            Assert.All(house.lockedTransforms, part => Assert.False(part.Active));
            Assert.Null(Scenes.FindFirst<CarwashBuildingBuyZone>());
            Assert.Equal(0, Audio.Mixer.Get("AmbientFx"));
        }
    }

    [Fact]
    public void The_camera_shows_the_house_that_is_for_sale_once()
    {
        Start();
        WaitForGame();
        Visit(SceneType.SceneSelection);
        World.AssertStays(() => ReadSigns() == (false, true), 6);
        CarWashEntrance.Configs.prerequisiteBuilding = "washing_machine"; // there from the start
        Visit(SceneType.Laundry, SceneType.SceneSelection);
        Assert.Equal((false, true), ReadSigns());
        Assert.Equal(CarWashEntrance.Configs.lockedZoneText, Scenes.FindFirst<CarwashSceneChangeConfigSetter>()!.lockText.Text);
        World.WaitUntil(() => Scenes.FindFirst<CarwashSceneChangeConfigSetter>()!.carwashEntrance.Active, 10);
        Visit(SceneType.Laundry, SceneType.SceneSelection);
        Assert.Equal((true, false), ReadSigns());

        static (bool IsForSale, bool IsLocked) ReadSigns()
        {
            var house = Scenes.FindFirst<CarwashSceneChangeConfigSetter>()!;
            return (house.carwashEntrance.Active, house.lockedZone.Active);
        }
    }

    [Fact]
    public void Whoever_is_interrupted_before_the_first_money_is_in_his_wallet_finds_it_again_once()
    {
        Enter();
        int gift = LaundryRemoteConfig.Current.carWashConfigs.onboardingMoney;
        Scenes.FindFirst<CarwashMoneyPrize>()!.CollectMoney();
        World.WaitUntil(() => Money == gift, 5);
        IdleInventory.SpendMoney(gift, Currencies.CarWashMoney); // as if it had never arrived
        Restart();
        Arrive();
        var pile = Scenes.FindFirst<CarwashMoneyPrize>()!;
        Assert.Equal(gift, pile.moneyAmount);
        pile.CollectMoneyToTransform(PlayerMovement.Current.Object); // as drones do
        World.RunUntilSaved();
        Restart();
        Arrive();
        Assert.Null(Scenes.FindFirst<CarwashMoneyPrize>());
        Assert.True(CurrentScene.Find(Buildings.CarWashingService1).IsAvailable);
    }

    [Fact]
    public void Toilets_can_be_filled_after_a_restart_in_the_middle_of_their_tutorial()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ToiletSection);
        World.RunUntilSaved();
        Restart();
        Arrive();
        Assert.All(Scenes.FindAll<Toilet>(), toilet => Assert.True(toilet.noPaperLeft.Active && toilet.toiletPaperZone.Object.IsActiveInScene));

        // Whoever leaves with paper has to fetch it anew, and is led on by it.
        for (int visit = 0; visit < 2; visit++)
        {
            Scenes.FindFirst<CarWashOnboarding>()!.arrow.FinishForTargetTutorial(Scenes.FindFirst<CarWashOnboarding>()!.arrow.Target!);
            var hands = Scenes.FindFirst<CarWashPlayerStacker>()!;
            Assert.False(hands.IsHolding);
            PlayerMovement.Current.agent.PlaceAt(Scenes.FindFirst<ToiletPaperGenerator>()!.toiletPaperZone.Position);
            World.WaitUntil(() => hands.IsHolding, 10);
            Assert.Contains(Scenes.FindAll<Toilet>(), toilet => toilet.toiletPaperZone.Object == Scenes.FindFirst<CarWashOnboarding>()!.arrow.Target);
            Visit(SceneType.SceneSelection, SceneType.Carwash);
        }
    }

    [Fact]
    public void What_was_learnt_or_paid_for_outlives_a_crash_some_seconds_later()
    {
        Enter();
        Scenes.FindFirst<CarWashOnboarding>()!.FinishIntroBoarding();
        Scenes.FindFirst<CarBarrier>()!.OnWorkerClaimed();
        CrashAndRestart();
        Arrive();
        Assert.True(Scenes.FindFirst<CarWashOnboarding>()!.isOnboardingDone);
        Assert.Contains(Scenes.FindAll<CarBarrier>(), barrier => barrier.IsWorkerPresent);

        Visit(SceneType.SceneSelection);
        CurrentScene.Unlock(Buildings.CarpetHouse);
        CrashAndRestart();
        WaitForGame();
        Assert.True(GameManager.Instance.mapProgressionHandler.MapProgressionDictionary[SceneType.Carpet].IsUnlocked);
    }

    static bool IsHandShown() => GlobalButtonController.Instance
        && GlobalButtonController.Instance.SceneChangeButton.miniMapSelectionOnboarding.onboardingHand.Object.Active;
}
