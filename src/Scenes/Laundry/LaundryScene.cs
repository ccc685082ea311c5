/*
 * Puts the laundry together in stages. Build is an iterator: it yields rising numbers, from 0.2 to
 * 1, and the work between two of them runs only when the caller asks for the next. What one
 * builder returns, such as shelves, machines or the manager, is handed to later ones, so the order
 * of calls follows from who needs what. Open comes last, because it searches the assembled laundry
 * for what the scene's controller must know.
 */
using PlovikStudio.Ads.InterstitialSystem;

namespace Quenvar.SceneBuilders;

/// <summary>
/// Builds the laundry, where the game begins. Puts its parts together; the plan says where they stand. Each part takes what it needs of earlier ones.
/// </summary>
public static class LaundryScene
{
    /// <summary>
    /// Calling this builds nothing yet; the caller has to enumerate to the end, or the later parts
    /// are missing and Open never runs.
    /// </summary>
    public static IEnumerable<float> Build(LoadedScene scene)
    {
        var laundry = BusinessBuilder.Create(Businesses.Laundry);
        LaundryHallBuilder.Add(laundry);
        yield return 0.2f;

        // Must come before AddCustomers, which hands the customer template on to the queue.
        LaundryPeopleTemplates.SetCharacterTemplates();
        var basket = LaundryDropOffBuilder.AddBasket(laundry).inputStorage;
        var shelves = LaundryDeskBuilder.AddShelves(laundry);
        var desk = LaundryDeskBuilder.AddCashDeskAndPile(laundry);
        // The cast holds because AddCashDeskAndPile sets the money pile, a CurrencyStorage, as the
        // desk's output; any other kind of storage would throw here.
        var earnings = (CurrencyStorage)desk.outputStorage;
        LaundryDeskBuilder.AddCustomers(laundry, desk, basket, shelves);
        yield return 0.4f;

        var machines = LaundryMachineBuilder.AddMachines(laundry);
        yield return 0.7f;

        var shoes = ShoeRoomBuilder.Add(laundry);
        var selfService = LaundrySelfServiceBuilder.Add(laundry);
        var lounge = LoungeRoomBuilder.Add(laundry);
        var hiringWindow = LaundryStaffWindows.AddHiringWindow(laundry, shoes.Room).Popup;
        var upgradeWindow = LaundryStaffWindows.AddUpgradeWindow(laundry).Popup;
        var firstRail = LaundryMachineBuilder.AddRail(laundry, Buildings.Rail, shelves);
        LaundryMachineBuilder.AddRail(laundry, Buildings.SecondRail, shelves);
        LaundryStaffCornerBuilder.AddHiringDesk(laundry, hiringWindow);
        LaundryStaffCornerBuilder.AddLockers(laundry, upgradeWindow);
        var pavement = laundry.AddEmpty("Pavement", default);
        LaundryStrayBuilder.Add(laundry, pavement);
        // The third rail is built inside the expansion's content, not directly under the laundry;
        // AddRail converts the plan's places to that parent.
        var expansion = LaundryStaffCornerBuilder.AddExpansion(laundry,
            content => LaundryMachineBuilder.AddRail(laundry, Buildings.ThirdRail, shelves, content));
        // The lookup throws if LaundryPlan.Machines has no row for this machine.
        expansion.UnlockTogether([machines[Buildings.FourthWashingMachine]]);
        LoungeRoomBuilder.AddClosedSign(laundry, lounge, expansion);
        yield return 0.9f;

        var rideTimer = BoostTimerBuilder.Add("Ride", Icons.Bolt, BoostTimerBuilder.TopDistances[0], laundry);
        var manager = LaundryManagerBuilder.Connect(laundry, expansion, shoes, selfService, rideTimer);
        ShoeTutorialBuilder.Add(laundry, shoes);
        LaundryTutorialBuilder.Add(laundry, basket, machines[Buildings.FirstWashingMachine], firstRail, earnings);
        LaundryProgressBuilder.Add(laundry, manager, expansion, shoes, lounge);
        CarpetShopHintBuilder.Add(laundry);
        LaundryEarningsBuilder.AddOfflineEarning(laundry);
        LaundryEarningsBuilder.AddCollectAllOffer(laundry);
        var offers = LaundryOfferBuilder.Add(laundry, manager);
        LaundryGiftBuilder.AddMysteryBox(offers);
        LaundryGiftBuilder.AddDailyReward(pavement);
        LaundryHelperBuilder.AddCashier(laundry, offers, earnings);
        LaundryHelperBuilder.AddSlapper(laundry, selfService, offers);
        Open(laundry, manager, hiringWindow);
        yield return 1;
    }

    /// <summary>
    /// Run it after all builders: timers and rewarded buttons are gathered once, so one added later
    /// would be missing from the controller's lists.
    /// </summary>
    static void Open(SceneObject laundry, LaundryManager manager, Popup hiringWindow) =>
        BusinessBuilder.Open<LaundrySceneController>(laundry, Businesses.Laundry, controller =>
        {
            controller.laundryHRPopup = hiringWindow;
            controller.playerLocation = BusinessBuilder.Shared.playerLocation;
            controller.workers = manager.workerManager;
            controller.offers = manager.rewardOfferManager!;
            controller.ambientMusicHandler =
                new LaundryMusicHandler(SoundBuilder.AddMusic(controller.Object), BusinessBuilder.Shared.environmentController);
            // The building comes from the remote config. If no trigger is found for it, the
            // controller gets no interstitial handler here.
            var adTrigger = BusinessBuilder.FindAdTrigger(laundry, LaundryRemoteConfig.Current.interstitialTriggerBuilding);
            if (adTrigger) controller.interstitialHandler = new LaundryInterstitialHandler(adTrigger);
            // Inactive objects count too, since windows and offers may be hidden at this moment.
            controller.rewardedTimerHandler.rewardedTimers.AddRange(laundry.FindAllInChildren<TimerUI>(includesInactive: true));
            controller.rewardedTimerHandler.rewardedButtons.AddRange(laundry.FindAllInChildren<RewardedButton>(includesInactive: true));
        });
}
