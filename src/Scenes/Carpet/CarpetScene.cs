/*
 * Assembles the carpet shop in steps, as an iterator that hands control back to its caller between
 * them. Hall, stations and counters come first, then customers and rooms, then the tutorial that
 * refers to them, then memory, reminder, upgrades and staff. Results travel in local variables, so
 * the order of the calls follows from what each one needs. The shop is opened last, once its parts
 * exist.
 */
using _Game.Scripts.Carpet;
using PlovikStudio.Ads.InterstitialSystem;
using Quenvar.Art.Carpet;

namespace Quenvar.SceneBuilders;

/// <summary>
/// Builds the carpet shop, where the player cleans with his own hands. Puts its parts together; the plan says where they stand. Each part takes what
/// it needs of earlier ones.
/// </summary>
public static class CarpetScene
{
    /// <summary>
    /// Nothing is built until the caller enumerates, and the shop opens only if it goes on to the
    /// end. The numbers returned rise from 0.3 to 1.
    /// </summary>
    public static IEnumerable<float> Build(LoadedScene scene)
    {
        _ = CarpetPatterns.Prepare();
        var shop = BusinessBuilder.Create(Businesses.Carpet);
        var hall = CarpetHallBuilder.Add(shop);
        yield return 0.3f;

        var stations = CarpetStationBuilder.Add(shop);
        // The first station in the list serves the tutorial and the starting money, so its place
        // in the list matters. The list must also hold a VIP station.
        var (firstStation, vipStation) = (stations[0], stations.Find(static station => station.isVip)!);
        yield return 0.5f;

        var checkout = CarpetCounterProps.AddCheckout(shop);
        var pickUp = CarpetCounterProps.AddPickUp(shop);
        var firstMoney = CarpetCounterProps.AddStartingMoney(shop, firstStation);
        var line = CarpetCustomerBuilder.Add(shop);
        var rooms = CarpetRoomBuilder.Add(shop, hall, line);
        var customers = CarpetCustomerBuilder.AddController(line, firstStation, vipStation, rooms);
        var tutorial = CarpetTutorialBuilder.Add(shop, firstStation, checkout, pickUp, firstMoney, customers);

        var memory = Scenes.Create("Memory", shop, made => made.Add<CarpetMemory>(it =>
        {
            // Carpets that wait for the player while he is in town know their station by its number in this list.
            it.stations = [.. stations, .. rooms.Object.FindAllInChildren<CarpetStation>(includesInactive: true)];
            it.checkout = checkout;
            it.pickUp = pickUp;
            it.tutorial = tutorial;
        }));
        Scenes.Create("Reminder", shop, made => made.Add<CounterReminder>(it =>
        {
            it.checkout = checkout;
            it.tutorial = tutorial;
            it.pointer = GuideProps.AddArrowController(made, GuideProps.AddPointer(made));
            it.stations = memory.stations;
        }));
        tutorial.rewardOfferManager = CarpetOfferBuilder.Add(shop, checkout);
        yield return 0.9f;

        Scenes.Create("Upgrades", shop, made => made.Add<CarpetUpgradeController>());
        CarpetUpgradeCornerBuilder.Add(shop);
        CarpetStaffBuilder.Add(shop);
        Scenes.Create("Progress", shop, made => made.Add<BuildingGroupChecker>(it =>
        {
            it.levelEndType = LevelEndTypes.CarpetBuildingsCompleted;
            // The search waits until the scene is built, so that it also finds buildings added
            // after this line. Free ones are left out.
            shop.Scene.WhenBuilt(() => it.buildings = shop.FindAllInChildren<Building>(includesInactive: true)
                .FindAll(building => building.buildingItem.cost.costType != CostType.Free));
        }));
        BusinessBuilder.Open<CarpetSceneController>(shop, Businesses.Carpet, controller =>
        {
            controller.ambientMusicHandler = new CarpetMusicHandler(SoundBuilder.AddMusic(controller.Object));
            controller.interstitialHandler = new CarpetInterstitialHandler(vipStation);
        });
        yield return 1;
    }
}
