using _Game.Scripts.Carpet;
using Quenvar.Art.Carpet;
using Quenvar.Art.Town;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the carpet shop's house in town. It is shut until it is bought; then carpets hang before it.</summary>
static class TownCarpetShopBuilder
{
    const uint OpenForecourtColour = 0xFFC98F;

    /// <summary>How much larger than usual the price is written, to be read from high above the town.</summary>
    const float PriceScale = 1.45f;

    /// <summary>Place of the sign: beside the door, so that nobody who pays is sent in at once, and a little above the forecourt.</summary>
    static readonly Vector3 SignPlace = new(2.95f, 0.03f, 0);

    public static IBuilding Add(SceneObject town, TownPlot plot)
    {
        var house = TownGroundBuilder.AddHouse(town, plot.Business.Key, plot.Model, plot.Place);
        SceneObject door = null!;
        var building = BuildingProps.Add<SceneBuilding>(plot.Business.House!, plot.Place, 0, (it, content) =>
        {
            it.isAvailable = false;
            door = MapScene.AddDoor(it, content, plot);
        }, zonePlace: plot.Door - plot.Place + SignPlace, parent: town);
        building.dropZone!.Object.LocalScale = new(TownGroundBuilder.SignScale);
        building.dropZone.zoneUI.costText!.Rect.Scale = new(PriceScale);
        // Whoever owns a part of the shop has paid for its house, whatever became of the record.
        building.Object.Add<UniqueMonoBehaviourConverter>(it =>
        {
            it.controllingKey = Buildings.CarpetArea2.id;
            it.building = building;
        });
        AddCondition(building);
        AddOpener(building, house, door);
        return building;
    }

    static void AddCondition(SceneBuilding building) => building.Object.Add<CarpetRoomOpeningConditionHandler>(it =>
    {
        it.building = building;
        it.unlocker = building.Object.Add<OrderedBuildingUnlocker>(unlocker =>
        {
            var view = CameraBuilder.AddPlacedCamera(building.Object, CameraBuilder.Offset);
            view.Follow = building.Object.AddEmpty("Seen", new(SignPlace.X / 2, 0, 0)); // else a narrow window cuts off the price
            unlocker.nextBuilding = new(building, view);
            unlocker.cameras = BusinessBuilder.Shared.cameraHandler;
        });
        it.openingConditionContainers =
            [.. CarpetShopConditions.All.Select(pair => new OpeningConditionContainer(pair.Key, pair.Value.id, pair.Value.title))];
        it.lockGroup = TownGroundBuilder.AddLock(building.Object.AddEmpty("Lock", TownGroundBuilder.LockPlace));
    });

    static void AddOpener(SceneBuilding building, SceneObject house, SceneObject door) => building.Object.Add<CarpetRoomOpener>(it =>
    {
        it.building = building;
        it.snapzone = door;
        it.closingObjectsParent = FacadeModels.AddShutters(house);
        it.closingObjects = [.. it.closingObjectsParent.Children];
        it.closedGround = TownGroundBuilder.AddForecourt(house, TownGroundBuilder.ClosedForecourtColour);
        it.openedGround = TownGroundBuilder.AddForecourt(house, OpenForecourtColour);
        it.groundRenderer = it.closedGround.Find<MeshView>()!;
        it.colorToChange = OpenForecourtColour;
        it.openingObjectsParent = house.AddEmpty("Goods", default);
        for (int i = 0; i < 2; i++)
            it.openingObjects.Add(CarpetShopModels.PutDryingCarpet(
                it.openingObjectsParent, CarpetRoll.Designs[i], i * 6 - 3, FacadeModels.Depth / 2 + 0.6f, 0));
    });
}
