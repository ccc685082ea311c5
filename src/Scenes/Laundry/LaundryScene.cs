using PlovikStudio.Ads.InterstitialSystem;

namespace Quenvar.Places;

/// <summary>Builds the laundry, where the game begins. Puts its parts together; the plan says where they stand.</summary>
public static class LaundryScene
{
    public static IEnumerable<float> Build(LoadedScene scene)
    {
        var laundry = Premises.Create(Businesses.Laundry);
        LaundryHall.Add(laundry);
        yield return 0.2f;
        LaundryPeople.SetCharacterTemplates();
        var basket = LaundryDropOff.AddBasket(laundry).inputStorage;
        var shelf = LaundryDesk.AddShelf(laundry);
        var desk = LaundryDesk.AddDesk(laundry);
        LaundryDesk.AddCustomers(laundry, desk, basket, shelf);
        yield return 0.4f;
        LaundryMachines.AddMachines(laundry);
        yield return 0.7f;
        var shoeRoom = ShoeRoom.Add(laundry);
        SelfServiceRoom.Add(laundry);
        LoungeRoom.Add(laundry);
        var (staffWindow, lockerWindow) = (StaffWindows.AddHiringWindow(laundry, shoeRoom).Popup, StaffWindows.AddTrainingWindow(laundry).Popup);
        LaundryMachines.AddRail(laundry, Buildings.Rail, shelf);
        LaundryMachines.AddRail(laundry, Buildings.SecondRail, shelf);
        LaundryRooms.AddStaffRoom(laundry, staffWindow);
        LaundryRooms.AddLockerRoom(laundry, lockerWindow);
        LaundryStray.Add(laundry);
        var expansion = LaundryRooms.AddExpansion(laundry, content => LaundryMachines.AddRail(laundry, Buildings.ThirdRail, shelf, content));
        expansion.Include([laundry.FindBuilding<WashMachine>(Buildings.FourthWashingMachine)]);
        LoungeRoom.AddClosedSign(laundry, expansion);
        yield return 0.9f;

        var timer = BoostTimers.Add("Ride", Icons.Bolt, BoostTimers.TopMargins[0], laundry);
        var manager = LaundryWiring.Connect(laundry, timer);
        ShoeLesson.Add(laundry);
        var (washer, rail) = (laundry.FindBuilding<WashMachine>(Buildings.FirstWashingMachine), laundry.FindBuilding<MetalBar>(Buildings.Rail));
        LaundryLesson.Add(laundry, basket.checkOutOutputStorage, washer.inputStorage, washer.outputStorage, rail.inputStorage,
            (CurrencyStorage)desk.outputStorage);
        washer.Object.Add<MachineHack>(static it => it.onOnboardingDone = Premises.Shared.onOnboardingDone);
        LaundryProgress.Add(laundry);
        CarpetShopHints.Add(laundry);
        Scenes.Create("OfflineEarning", laundry, made => LaundryEarnings.AddOfflineEarning(made));
        LaundryEarnings.AddCollectAllOffer(laundry.AddEmpty("Collect all", LaundryPlan.CollectAll),
            laundry.FindAllInChildren<CurrencyStorage>(includesInactive: true));
        var offers = LaundryOffers.Add(laundry, manager);
        LaundryGifts.AddMysteryBox(offers);
        LaundryGifts.AddDailyReward(laundry);
        LaundryHelpers.AddCashier(laundry, offers, (CurrencyStorage)desk.outputStorage);
        LaundryHelpers.AddSlapper(laundry, offers);
        Premises.Open<LaundrySceneController>(laundry, Businesses.Laundry, controller =>
        {
            controller.laundryHRPopup = staffWindow;
            controller.playersRoom = Premises.Shared.playersRoom;
            controller.workers = manager.workerManager;
            controller.offers = offers;
            controller.ambientMusicHandler = new LaundryMusicHandler(SoundSetup.AddMusic(controller.Object), Premises.Shared.environmentController);
            if (Premises.FindAdTrigger(laundry, GameManager.configs.interstitialTriggerBuilding) is var building && building)
                controller.interstitialHandler = new LaundryInterstitialHandler(building);
            controller.rewardedTimerHandler.rewardedTimers.AddRange(laundry.FindAllInChildren<TimerUI>(includesInactive: true));
            controller.rewardedTimerHandler.rewardedButtons.AddRange(laundry.FindAllInChildren<RewardedButton>(includesInactive: true));
        });
        yield return 1;
    }
}
