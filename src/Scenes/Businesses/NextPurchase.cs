using PlovikStudio.ArcadeIdleSystem.UI;

namespace Quenvar.SceneBuilders;

/// <summary>Names what to buy next, for signs at what can't be had yet.</summary>
static class NextPurchase
{
    /// <summary>Names the cheapest building on offer; null if there is none.</summary>
    /// <param name="fits">Which buildings would help; all without it.</param>
    public static string? FindBuilding(Predicate<Building>? fits = null) =>
        FindCheapest(from offer in ListBuildings() where fits is null || fits(offer.Building) select (offer.Price, Title(offer.Building)));

    /// <summary>Whether a building is sold within a distance of a place.</summary>
    public static bool IsPriceNear(Vector3 place, float distance) => ListBuildings().Any(offer =>
        offer.Price is not null && (offer.Building.dropZone!.Position - place).Flat().Length() < distance);

    /// <summary>Says what to get next in the laundry, be it a building, a worker or a training; null if nothing is left.</summary>
    public static string? AdviseInLaundry()
    {
        var hires = from row in Scenes.FindAll<HireItemView>(includesInactive: true)
            where row.Object.Active && IdleInventory.GetCharacterShopItem(row.characterItem) is { IsMax: false }
            select ((int?)IdleInventory.GetCharacterShopItem(row.characterItem)!.Price, $"hire: {row.titleText.Text}");
        var trainings = from row in Scenes.FindAll<UpgradeItemView>(includesInactive: true)
            where row.Object.Active
            select (row.Price, $"improve: {row.titleText.Text}");
        return FindCheapest([.. ListBuildings().Select(static offer => (offer.Price, $"buy: {Title(offer.Building)}")), .. hires, .. trainings]);
    }

    static IEnumerable<(int? Price, Building Building)> ListBuildings() =>
        from building in Scenes.FindAll<Building>(includesInactive: true) where building.dropZone select (building.dropZone!.Price, building);

    static string Title(Building building) => building.buildingItem.title;

    static string? FindCheapest(IEnumerable<(int? Price, string Advice)> offers) =>
        offers.Where(static offer => offer.Price is not null).OrderBy(static offer => offer.Price).FirstOrDefault().Advice;
}
