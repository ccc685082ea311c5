namespace Quenvar.SceneBuilders;

/// <summary>
/// The ground of a business: everything in its scene hangs below one root that stands in the business's own place in the world. Once all
/// is built, it is opened: whatever has to know of each other is found below the root.
/// </summary>
static class BusinessBuilder
{
    const float ViewDelay = 0.9f;

    /// <summary>What all businesses share, for builders to hand to whoever needs it. Components never look for it themselves.</summary>
    public static GameManager Shared => GameManager.Instance;

    public static SceneObject Create(Business business) =>
        Scenes.Create(business.Key, build: root => root.LocalPosition = business.Origin);

    /// <summary>
    /// Opens the business once its builder is done. The controller wires the scene when it comes to life. It plays the town's music unless it is
    /// given some.
    /// </summary>
    public static void Open<T>(SceneObject root, Business business, Action<T> setFields)
        where T : SceneController, new() => root.Scene.WhenBuilt(() =>
    {
        var buildings = root.FindAllInChildren<Building>(includesInactive: true);
        ConnectBuildings(buildings);
        LooseDecorations.MakeWayForBuildings(root, buildings);
        var milestones = AttributionMilestones.GroupsOf(business, buildings.Select(building => (building.buildingItem, (IBuilding)building)));
        if (milestones.Count > 0)
            Scenes.Create("Milestones", root, made => made.Add<AdjustEventSenderByBuildingGroup>(it => it.eventBuildingGroups = milestones));
        PurchaseCheer.Add(root);
        ZoneReach.Extend(FloorPlace.FindAll(root));
        ZoneNameDisplay.Add(root);
        SceneCheck.Run(root, business);
        Scenes.Create("SceneController", root, made => made.Add<T>(controller =>
        {
            controller.sceneType = business.Type;
            controller.eventCategory = business.Key;
            controller.mapCurrency = business.Money;
            controller.playerHandler = Shared.playerHandler;
            controller.cameras = Shared.cameraHandler;
            controller.spawnPoint = root.AddEmpty("Start", business.StartPosition);
            controller.inAppPurchaseShop = IapController.Instance.IAPShop;
            setFields(controller);
            controller.ambientMusicHandler ??= new MapSelectionMusicHandler(SoundBuilder.AddMusic(controller.Object));
        }));
    });

    /// <summary>Finds the one building of a kind.</summary>
    public static T FindBuilding<T>(this SceneObject root, BuildingItem item) where T : Building
    {
        var found = root.FindAllInChildren<T>(includesInactive: true).Find(building => building.buildingItem == item);
        return found ? found : throw new InvalidOperationException($"There is no {item} in the scene {root}, or it is only added later.");
    }

    /// <summary>The building that the configuration names as the one after which ad breaks begin. Without it nobody is ever interrupted.</summary>
    public static Building? FindAdTrigger(SceneObject root, string id)
    {
        var building = root.FindAllInChildren<Building>(includesInactive: true).Find(building => building.buildingItem.id == id);
        if (!building) Log.Error($"There is no building \"{id}\" in {root}, after which ad breaks would begin.");
        return building;
    }

    /// <summary>Connects each building with those that its row names, and lets it hear of levels that are bought.</summary>
    static void ConnectBuildings(List<Building> buildings)
    {
        foreach (var building in buildings)
        {
            building.cameras = Shared.cameraHandler;
            EventListenerProps.Listen(building.Object, IdleInventory.Instance.events.onBuildingLevelUpgrade, building.OnBuildingLevelUpgrade);
            foreach (var item in building.buildingItem.requires)
            {
                var required = buildings.Find(other => other.buildingItem == item);
                if (!required)
                {
                    Log.Error($"The building {building.buildingItem} waits for {item}, which isn't in its scene.");
                    continue;
                }
                building.requireBuildings.Add(required);
                if (!building.buildingItem.isTaught) required.nextBuildings.Add(building);
            }
        }
        foreach (var building in buildings)
            if (building.nextBuildings.Count > 0 && building.buildingItem.showsNext) AddCameraVisit(building);
    }

    static void AddCameraVisit(Building building) => building.buildingFeedbacks = building.Object.Add<BuildingFeedbacks>(it =>
    {
        it.cameras = building.cameras;
        it.availableCams = [CameraBuilder.AddCamera(building.Object)];
        it.dontLookAt = true;
        it.delay = ViewDelay;
    });
}
