using PlovikStudio.Ads.InterstitialSystem;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the laundry, where the game begins. Puts its parts together; the plan says where they stand.</summary>
public static class LaundryScene
{
    public static IEnumerable<float> Build(LoadedScene scene)
    {
        var laundry = BusinessBuilder.Create(Businesses.Laundry);
        LaundryHallBuilder.Add(laundry);
        yield return 0.2f;
        LaundryPeopleTemplates.SetCharacterTemplates();
        var basket = LaundryDropOffBuilder.AddBasket(laundry).inputStorage;
        var shelf = LaundryDeskBuilder.AddShelf(laundry);
        var desk = LaundryDeskBuilder.AddCashDeskAndPile(laundry);
        LaundryDeskBuilder.AddCustomers(laundry, desk, basket, shelf);
        yield return 0.4f;
        LaundryMachineBuilder.AddMachines(laundry);
        yield return 0.7f;
        var shoeRoom = ShoeRoomBuilder.Add(laundry);
        LaundrySelfServiceBuilder.Add(laundry);
        LoungeRoomBuilder.Add(laundry);
        var hiringWindow = LaundryStaffWindows.AddHiringWindow(laundry, shoeRoom).Popup;
        var upgradeWindow = LaundryStaffWindows.AddUpgradeWindow(laundry).Popup;
        LaundryMachineBuilder.AddRail(laundry, Buildings.Rail, shelf);
        LaundryMachineBuilder.AddRail(laundry, Buildings.SecondRail, shelf);
        LaundryStaffCornerBuilder.AddHiringDesk(laundry, hiringWindow);
        LaundryStaffCornerBuilder.AddLockers(laundry, upgradeWindow);
        LaundryStrayBuilder.Add(laundry);
        var expansion = LaundryStaffCornerBuilder.AddExpansion(laundry,
            content => LaundryMachineBuilder.AddRail(laundry, Buildings.ThirdRail, shelf, content));
        expansion.UnlockTogether([laundry.FindBuilding<WashMachine>(Buildings.FourthWashingMachine)]);
        LoungeRoomBuilder.AddClosedSign(laundry, expansion);
        yield return 0.9f;

        var timer = BoostTimerBuilder.Add("Ride", Icons.Bolt, BoostTimerBuilder.TopDistances[0], laundry);
        var manager = LaundryManagerBuilder.Connect(laundry, timer);
        ShoeTutorialBuilder.Add(laundry);
        var (washer, rail) = (laundry.FindBuilding<WashMachine>(Buildings.FirstWashingMachine), laundry.FindBuilding<MetalBar>(Buildings.Rail));
        LaundryTutorialBuilder.Add(laundry, basket.checkOutOutputStorage, washer.inputStorage, washer.outputStorage, rail.inputStorage,
            (CurrencyStorage)desk.outputStorage);
        washer.Object.Add<MachineHack>(static it => it.onOnboardingDone = BusinessBuilder.Shared.onOnboardingDone);
        LaundryProgressBuilder.Add(laundry);
        CarpetShopHintBuilder.Add(laundry);
        Scenes.Create("OfflineEarning", laundry, made => LaundryEarningsBuilder.AddOfflineEarning(made));
        LaundryEarningsBuilder.AddCollectAllOffer(laundry.AddEmpty("Collect all", LaundryPlan.CollectAllPlace),
            laundry.FindAllInChildren<CurrencyStorage>(includesInactive: true));
        var offers = LaundryOfferBuilder.Add(laundry, manager);
        LaundryGiftBuilder.AddMysteryBox(offers);
        LaundryGiftBuilder.AddDailyReward(laundry);
        LaundryHelperBuilder.AddCashier(laundry, offers, (CurrencyStorage)desk.outputStorage);
        LaundryHelperBuilder.AddSlapper(laundry, offers);
        BusinessBuilder.Open<LaundrySceneController>(laundry, Businesses.Laundry, controller =>
        {
            controller.laundryHRPopup = hiringWindow;
            controller.playerLocation = BusinessBuilder.Shared.playerLocation;
            controller.workers = manager.workerManager;
            controller.offers = offers;
            controller.ambientMusicHandler =
                new LaundryMusicHandler(SoundBuilder.AddMusic(controller.Object), BusinessBuilder.Shared.environmentController);
            if (BusinessBuilder.FindAdTrigger(laundry, LaundryRemoteConfig.Current.interstitialTriggerBuilding) is var building && building)
                controller.interstitialHandler = new LaundryInterstitialHandler(building);
            controller.rewardedTimerHandler.rewardedTimers.AddRange(laundry.FindAllInChildren<TimerUI>(includesInactive: true));
            controller.rewardedTimerHandler.rewardedButtons.AddRange(laundry.FindAllInChildren<RewardedButton>(includesInactive: true));
        });
        yield return 1;
    }
}
