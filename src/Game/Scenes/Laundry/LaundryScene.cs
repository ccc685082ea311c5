/*
 * Assembles the laundry step by step and connects its parts. Places that hold or take clothes come
 * first, then machines, rails and rooms, because the later steps need the earlier ones as
 * arguments. Offers, wiring and guide follow once all buildings exist, and the scene controller
 * comes last.
 */
using _Game.Scripts;
using PlovikStudio.Ads.InterstitialSystem;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.ArcadeIdleSystem.Storages;
using PlovikStudio.Managers.Scene;
using Quenvar.Art;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>The laundry, where the game begins. Puts its parts together; the plan says where they stand.</summary>
public static class LaundryScene
{
    /// <summary>
    /// An iterator: nothing is built until the caller asks for values, and each request runs on to
    /// the next yield. The values rise to 1, and the caller must go through to the end, or the
    /// controller is never made.
    /// </summary>
    public static IEnumerable<float> Build(SceneRoot scene)
    {
        LaundryHall.Build();
        yield return 0.2f;
        PeopleProps.TeachWorkers();
        var basket = LaundryDropOff.AddBasket();
        var shelf = LaundryDesk.AddShelf();
        var desk = LaundryDesk.AddDesk();
        var queue = LaundryDesk.AddQueue(desk, basket.inputStorage);
        LaundryDropOff.AddRoad(queue);
        yield return 0.4f;
        var machines = LaundryMachines.AddMachines();
        yield return 0.7f;
        var (staffWindow, lockerWindow) = (StaffWindows.HireAndTrain().Popup, StaffWindows.TrainPlayer().Popup);
        MetalBar rail = LaundryMachines.AddRail(Buildings.Rail, shelf), band = LaundryMachines.AddRail(Buildings.Band, shelf), laterRail = null!;
        var staffRoom = LaundryRooms.AddStaffRoom(staffWindow);
        var lockerRoom = LaundryRooms.AddLockerRoom(lockerWindow);
        // The later rail is made inside the expansion's content and handed out through the
        // captured variable. The callback must have run when AddExpansion returns, since laterRail
        // is still null before that and is used below.
        var expansion = LaundryRooms.AddExpansion(content => laterRail = LaundryMachines.AddRail(Buildings.Rail2, shelf, content));
        yield return 0.9f;

        LaundryOffers.Connect(staffRoom, lockerRoom, band, expansion, machines);
        // Storages in which clothes wait: the basket's output, the shelf, both sides of each
        // machine and the input of each rail.
        List<Storage> storages = [basket.inputStorage.checkOutOutputStorage, shelf];
        foreach (var machine in machines) storages.AddRange([machine.inputStorage, machine.outputStorage]);
        foreach (var each in new[] { rail, band, laterRail }) storages.Add(each.inputStorage);
        var timer = BoostTimers.Create("Ride", Icons.Bolt, 400);
        LaundryWiring.Connect(storages, [staffRoom, lockerRoom, rail, band, laterRail, expansion, desk, basket, .. machines], timer);
        GuideProps.AddLaundryGuide(basket.inputStorage.checkOutOutputStorage, machines[0].inputStorage, machines[0].outputStorage, rail.inputStorage,
            (CurrencyStorage)desk.outputStorage);
        Scenes.Create("SceneController", build: made => made.Add<LaundrySceneController>(controller =>
        {
            controller.sceneType = SceneType.Laundry;
            controller.mapCurrency = Currencies.Money;
            controller.laundryHRPopup = staffWindow;
            controller.ambientMusicHandler = new LaundryMusicHandler(SoundSetup.AddMusic(made));
            // The second machine, which is the first that has to be bought.
            controller.interstitialHandler = new LaundryInterstitialHandler(machines[1]);
            controller.rewardedTimerHandler.rewardedTimers.Add(timer);
            made.Add<OfflineEarning>();
        }));
        yield return 1;
    }
}
