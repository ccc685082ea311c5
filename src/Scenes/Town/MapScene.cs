using PlovikStudio.Ads.InterstitialSystem;
using Quenvar.Art.Town;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the town, a small one on an island, which leads from one business to the next. The plan says where things stand.</summary>
public static class MapScene
{
    public const float DoorSize = 2.4f;

    const float NameHeight = 2.1f;

    /// <summary>Distance from which the names of houses for sale are read: one does so before one pays.</summary>
    const float PriceReadingDistance = 2;

    /// <summary>How much higher the salon's name is while the salon is on offer, so that it stays above whoever pays there.</summary>
    const float SalonNameLift = 2.8f;

    static IEnumerable<TownPlot> PlotsForSale => TownPlan.Plots.Where(static plot => plot.AddForSale is not null);

    public static IEnumerable<float> Build(LoadedScene scene)
    {
        foreach (var business in Businesses.All) CheckPlot(business);
        var town = BusinessBuilder.Create(Businesses.Town);
        TownGroundBuilder.Add(town);
        yield return 0.4f;

        TownLifeBuilder.Add(town);
        yield return 0.7f;

        TownMoneyBuilder.Add(town);
        var progress = BusinessBuilder.Shared.mapProgressionHandler.MapProgressionDictionary;
        foreach (var plot in PlotsForSale)
            if (progress[plot.Business.Type].IsUnlocked) TownMoneyBuilder.AddBeforeHouse(town, plot);
        var salon = TownSalonBuilder.Add(town);
        foreach (var plot in TownPlan.Plots)
            AddName(town, plot.Door, plot.Business.House!.title, isNeedless: () => HouseClicks.FindPrice(town.Position + plot.Door));
        // Until then it leaves the lock free, which says why.
        float lift = salon.IsPrerequisiteUnlocked ? SalonNameLift : 0;
        AddName(town, TownPlan.SalonPlace + TownPlan.BeforeHouse + Vector3.UnitY * lift, TownSalonBuilder.Title,
            isNeedless: () => salon.IsUnlocked); // then there is nothing to get any more
        var (houses, exits) = AddHouses(town);
        var openings = PlotsForSale.Select(plot => (houses[plot.Business.Type], plot.Business.House!.icon!));
        TownBillboardBuilder.Add(town, [.. openings, (salon, Pets.Stray.Portrait)]);
        Scenes.Create("Choices", town, made => made.Add<MapSelectionEventHandler>(it =>
        {
            it.carpet = (SceneBuilding)houses[SceneType.Carpet];
            it.laundry = (SceneBuilding)houses[SceneType.Laundry];
        }));
        foreach (var name in town.FindAllInChildren<ZoneName>(includesInactive: true))
        {
            var sign = name.FindInParents<Zone>();
            if (sign is not IForSale house) continue;
            name.readingDistance = PriceReadingDistance;
            name.adviseNow = () => Advise(house, name.title);
        }
        town.Add<HouseClicks>(it =>
        {
            it.player = BusinessBuilder.Shared.playerMovement;
            it.places =
            [
                .. TownPlan.Plots.Select(plot => (town.Position + plot.Place, town.Position + plot.Door)),
                (town.Position + TownPlan.SalonPlace, town.Position + TownPlan.SalonPlace + TownSalonBuilder.SignPlace),
            ];
        });
        BusinessBuilder.Open<MapSelectionSceneController>(town, Businesses.Town, controller =>
        {
            controller.interstitialHandler = new MapSceneInterstitialHandler();
            controller.mapBuildingKeys = exits;
        });
        yield return 1;
    }

    /// <summary>Tells when nobody gets into a business, or everybody without paying.</summary>
    static void CheckPlot(Business business)
    {
        if (business.House is not { } house) return;
        int plotIndex = Array.FindIndex(TownPlan.Plots, plot => plot.Business == business);
        if (plotIndex < 0) Log.Error($"Nobody gets into the business {business.Key}: TownPlan.Plots has no plot for its house {house}.");
        else if (house.cost.costType != CostType.Free && TownPlan.Plots[plotIndex].AddForSale is null)
            Log.Error($"The house {house} has a price, but stands open: its plot has no AddForSale that sells it.");
    }

    /// <summary>Adds a door to an open house, through which whoever stops before it goes in.</summary>
    internal static SceneObject AddDoor(SceneBuilding building, SceneObject content, TownPlot plot)
    {
        var door = content.AddEmpty("Door", plot.Door - plot.Place);
        building.sceneType = plot.Business.Type;
        AddDoormat(door, plot.Business.House!).onZoneWaitComplete.Add(building.OnZoneComplete);
        return door;
    }

    /// <summary>Adds the mat on which one goes into a house. Whoever stands between it and the door is let in, too.</summary>
    internal static WaitZone AddDoormat(SceneObject door, BuildingItem house)
    {
        var mat = ZoneProps.AddOpenerZone(door, house.title, house.icon!, size: new(DoorSize));
        mat.isOffer = false;
        var trigger = mat.Find<BoxCollider>()!;
        float gap = -TownPlan.BeforeHouse.Z - FacadeModels.Depth / 2 - DoorSize / 2;
        trigger.Size += Vector3.UnitZ * gap;
        trigger.Centre += Vector3.UnitZ * gap / 2;
        return mat;
    }

    /// <summary>Adds a house for each business, and the places where whoever leaves that comes out.</summary>
    static (Dictionary<SceneType, IBuilding> Houses, List<BuildingSpawnPoints> Exits) AddHouses(SceneObject town)
    {
        var houses = new Dictionary<SceneType, IBuilding>();
        var exits = new List<BuildingSpawnPoints>();
        foreach (var plot in TownPlan.Plots)
        {
            var house = plot.AddForSale is { } addForSale ? addForSale(town, plot) : AddOpenHouse(town, plot);
            houses.Add(plot.Business.Type, house);
            exits.Add(new(house.BuildingKey, plot.Business.Type, town.AddEmpty("Exit", plot.Exit)));
        }
        return (houses, exits);
    }

    static SceneBuilding AddOpenHouse(SceneObject town, TownPlot plot) => BuildingProps.Add<SceneBuilding>(
        plot.Business.House!, plot.Place, 0, (building, content) => AddDoor(building, content, plot), parent: town);

    /// <summary>Adds a house's name, which whoever passes reads over his head, also while the house is closed.</summary>
    static void AddName(SceneObject town, Vector3 door, string title, Func<bool> isNeedless) =>
        ZoneProps.AddName(town.AddEmpty("Name", door + Vector3.UnitY * NameHeight), title, DoorSize, DoorSize, isNeedless: isNeedless);

    /// <summary>What a house's sign tells somebody who can't go in yet. Nothing if no business earns what he lacks.</summary>
    static string? Advise(IForSale house, string title)
    {
        if (house.CanPay) return $"{title}: stand on the price";
        string? earner = Array.Find(Businesses.All, business => business.Money == house.MissingCurrency)?.House?.title.ToLowerInvariant();
        if (earner is null) return null;
        return house.CanPayPart ? $"{title}: pay a part, or earn more in the {earner}" : $"Earn more in the {earner}";
    }
}
