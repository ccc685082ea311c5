using _Game.Scripts.Carpet;
using PlovikStudio.Ads.InterstitialSystem;
using Quenvar.Art.Carpet;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the carpet shop, where the player cleans with his own hands. Puts its parts together; the plan says where they stand.</summary>
public static class CarpetScene
{
    public static IEnumerable<float> Build(LoadedScene scene)
    {
        _ = CarpetPatterns.Prepare();
        var shop = BusinessBuilder.Create(Businesses.Carpet);
        var hall = CarpetHallBuilder.Build(shop);
        yield return 0.3f;
        CarpetStationBuilder.Add(shop);
        yield return 0.5f;
        CarpetCounterProps.AddCheckout(shop);
        CarpetCounterProps.AddPickUp(shop);
        var firstMoney = CarpetCounterProps.AddStartingMoney(shop);
        var line = CarpetCustomerBuilder.Add(shop);
        CarpetRoomBuilder.Add(shop, hall, line);
        var tutorial = CarpetTutorialBuilder.Add(shop, firstMoney, CarpetCustomerBuilder.AddController(shop, line));
        Scenes.Create("Memory", shop, made => made.Add<CarpetMemory>(it =>
        {
            it.stations = shop.FindAllInChildren<CarpetStation>(includesInactive: true);
            it.checkout = shop.FindBuilding<CarpetCheckout>(Buildings.CarpetCheckout);
            it.pickUp = shop.FindBuilding<CarpetPickUp>(Buildings.CarpetPickUp);
            it.tutorial = tutorial;
        }));
        tutorial.rewardOfferManager = CarpetOfferBuilder.Add(shop);
        yield return 0.9f;
        Scenes.Create("Upgrades", shop, made => made.Add<CarpetUpgradeController>());
        CarpetUpgradeCornerBuilder.Add(shop);
        CarpetStaffBuilder.Add(shop);
        Scenes.Create("Progress", shop, made => made.Add<BuildingGroupChecker>(it =>
        {
            it.levelEndType = LevelEndTypes.CarpetBuildingsCompleted;
            it.buildings = shop.FindAllInChildren<Building>(includesInactive: true)
                .FindAll(building => building.buildingItem.cost.costType != CostType.Free);
        }));
        BusinessBuilder.Open<CarpetSceneController>(shop, Businesses.Carpet, controller =>
        {
            controller.ambientMusicHandler = new CarpetMusicHandler(SoundBuilder.AddMusic(controller.Object));
            controller.interstitialHandler = new CarpetInterstitialHandler(shop.FindBuilding<Building>(Buildings.VipArea));
        });
        yield return 1;
    }
}
