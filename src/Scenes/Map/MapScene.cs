using PlovikStudio.Ads.InterstitialSystem;

namespace Quenvar.Places;

/// <summary>Builds the map that leads from one business to the next: a small town on an island. The plan says where things stand.</summary>
public static class MapScene
{
    public const float DoorSize = 2.4f;

    const float NameHeight = 2.1f;

    /// <summary>Place of the salon's name. Nobody goes into the salon, so the name also stays above whoever stands before it.</summary>
    static readonly Vector3 SalonNamePlace = MapPlan.Salon + MapPlan.BeforeHouse + new Vector3(0, 2.8f, 0);

    public static IEnumerable<float> Build(LoadedScene scene)
    {
        foreach (var business in Businesses.All)
            if (business.House is { } house && !Array.Exists(MapPlan.Lots, lot => lot.Business == business))
                Log.Error($"Nobody gets into the business {business.Key}: MapPlan.Lots has no plot for its house {house}.");
        var map = Premises.Create(Businesses.Map);
        MapTown.Build(map);
        yield return 0.4f;
        MapLife.Build(map);
        yield return 0.7f;
        MapMoney.Add(map);
        var progress = Premises.Shared.mapProgressionHandler.MapProgressionDictionary;
        foreach (var lot in MapPlan.Lots)
            if (lot.AddForSale is not null && progress[lot.Business.Type].IsUnlocked) MapMoney.AddBefore(map, lot);
        MapSalon.Add(map);
        foreach (var lot in MapPlan.Lots) AddName(map, lot.Door, lot.Business.House!.title);
        AddName(map, SalonNamePlace, MapSalon.Title);
        var exits = MapPlan.Lots.Select(lot => AddHouse(map, lot)).ToList();
        MapBillboard.Add(map);
        Scenes.Create("Choices", map, made => made.Add<MapSelectionEventHandler>(it =>
        {
            it.carpet = map.Find<SceneBuilding>(Buildings.CarpetHouse);
            it.laundry = map.Find<SceneBuilding>(Buildings.LaundryHouse);
        }));
        map.Add<HouseClicks>(it => it.places =
        [
            .. MapPlan.Lots.Select(lot => (map.Position + lot.Place, map.Position + lot.Door)),
            (map.Position + MapPlan.Salon, map.Position + MapPlan.Salon + MapSalon.SignPlace),
        ]);
        Premises.Open<MapSelectionSceneController>(map, Businesses.Map, controller =>
        {
            controller.ambientMusicHandler = new MapSelectionMusicHandler(SoundSetup.AddMusic(controller.Object));
            controller.interstitialHandler = new MapSceneInterstitialHandler();
            controller.mapBuildingKeys = exits;
        });
        yield return 1;
    }

    /// <summary>Adds a door to an open house, through which whoever stops before it goes in.</summary>
    internal static SceneObject AddDoor(SceneBuilding building, SceneObject content, Lot lot)
    {
        var door = content.AddMarker("Door", lot.Door - lot.Place);
        building.sceneType = lot.Business.Type;
        ZoneProps.AddOpener(door, lot.Business.House!.title, lot.Business.House.icon!, building.OnZoneComplete, new(DoorSize));
        return door;
    }

    static BuildingSpawnPoints AddHouse(SceneObject map, Lot lot)
    {
        var house = lot.AddForSale is { } sell ? sell(map, lot)
            : BuildingProps.Add<SceneBuilding>(lot.Business.House!, lot.Place, 0,
                (building, content) => AddDoor(building, content, lot), parent: map);
        return new(house.BuildingKey, lot.Business.Type, map.AddMarker("Exit", lot.Exit));
    }

    /// <summary>Adds a house's name, which whoever passes reads over his head, also while the house is closed.</summary>
    static void AddName(SceneObject map, Vector3 door, string title) =>
        ZoneProps.AddName(map.AddMarker("Name", door + Vector3.UnitY * NameHeight), title, DoorSize, DoorSize);
}
