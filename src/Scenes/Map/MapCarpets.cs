using _Game.Scripts.Carpet;
using Quenvar.Art.Carpet;
using Quenvar.Art.Town;

namespace Quenvar.Places;

/// <summary>Builds the carpet shop's house in town. It is shut until it is bought; then carpets hang before it.</summary>
static class MapCarpets
{
    const uint OpenForecourtColour = 0xFFC98F;

    /// <summary>Place of the sign: beside the door, so that nobody who pays is sent in at once.</summary>
    static readonly Vector3 SignPlace = new(2.95f, 0, 0);

    public static IBuilding Add(SceneObject map, Lot lot)
    {
        var house = MapTown.AddHouse(map, lot.Business.Key, lot.Model, lot.Place);
        SceneObject door = null!;
        var building = BuildingProps.Add<SceneBuilding>(lot.Business.House!, lot.Place, 0, (it, content) =>
        {
            it.isAvailable = false;
            door = MapScene.AddDoor(it, content, lot);
        }, zone: lot.Door - lot.Place + SignPlace, parent: map);
        building.dropZone!.Object.LocalScale = new(MapTown.SignScale);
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
        it.unlocker = building.Object.Add<OrderedBuildingUnlocker>(free =>
        {
            var view = CameraSetup.AddOwnView(building.Object, CameraSetup.Offset);
            view.Follow = building.Object;
            free.nextBuilding = new(building, view);
        });
        it.openingConditionContainers =
            [.. CarpetConditions.All.Select(pair => new OpeningConditionContainer(pair.Key, pair.Value.id, pair.Value.title))];
        it.lockGroup = MapTown.AddLock(building.Object.AddMarker("Lock", MapTown.LockPlace));
    });

    static void AddOpener(SceneBuilding building, SceneObject house, SceneObject door) => building.Object.Add<CarpetRoomOpener>(it =>
    {
        it.building = building;
        it.snapzone = door;
        it.closingObjectsParent = Facades.Close(house);
        it.closingObjects = [.. it.closingObjectsParent.Children];
        it.closedGround = MapTown.AddForecourt(house, MapTown.ClosedForecourtColour);
        it.openedGround = MapTown.AddForecourt(house, OpenForecourtColour);
        it.groundRenderer = it.closedGround.Find<MeshView>()!;
        it.colorToChange = OpenForecourtColour;
        it.openingObjectsParent = house.AddMarker("Goods", default);
        for (int i = 0; i < 2; i++)
            it.openingObjects.Add(CarpetShopModels.PutRack(it.openingObjectsParent, CarpetRoll.Designs[i], i * 6 - 3, Facades.Depth / 2 + 0.6f, 0));
    });
}
