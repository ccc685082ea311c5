using PlovikStudio.ArcadeIdleSystem.UI;

namespace Quenvar.Playthrough;

/// <summary>Something that can be had: what it costs, where one stands for it, and the button to press there, if any.</summary>
sealed record AvailableOffer(int Price, Vector3 Place, AnimatedButton? Button = null);

/// <summary>All that the laundry has on offer at the moment.</summary>
static class AvailableOffers
{
    public static AvailableOffer? FindCheapest() => ListOffers().MinBy(offer => offer.Price);

    /// <summary>What a quest asks somebody to learn.</summary>
    public static AvailableOffer? FindUpgrade(QuestItem quest) =>
        ListUpgrades(row => row.characterItem.id == quest.itemId && $"{row.upgradeType}" == quest.itemId2).FirstOrDefault();

    /// <summary>A worker for the price of an ad.</summary>
    public static AvailableOffer? FindFreeHire() => FindStaffDoor() is not { } door ? null : (
        from row in Scenes.FindAll<HireItemView>(includesInactive: true)
        let entry = IdleInventory.GetCharacterShopItem(row.characterItem)
        where row.Object.Active && !entry.IsMax && HireCoolDowns.EndOf(row.characterItem.id) is null && AdsManager.Instance.CanReward
        orderby entry.boughtCount
        select new AvailableOffer(0, door, row.rewardButton)).FirstOrDefault();

    /// <summary>Something that stands about and can be had for the price of an ad.</summary>
    /// <param name="keys">Keys of the offers that are worth it, the best first; none for all.</param>
    public static AvailableOffer? FindFreeOffer(params string[] keys) => (
        from zone in Scenes.FindAll<RewardPopupZone>()
        let sign = zone.FindInChildren<WaitZone>()
        where sign && (keys.Length == 0 || keys.Contains(zone.rwPopUp))
        orderby Array.IndexOf(keys, zone.rwPopUp)
        select new AvailableOffer(0, sign.Position, zone.rewardButton)).FirstOrDefault();

    /// <summary>Buildings and their next levels, in any business.</summary>
    public static IEnumerable<AvailableOffer> ListBuildingOffers()
    {
        foreach (var building in Scenes.FindAll<Building>())
        {
            var record = building.persistData;
            if (!record.unlocked && record.available && building.dropZone) yield return new(record.cost.RemainingAmount, building.dropZone.Position);
            if (record.unlocked && building.buildingUpgradePopup is var window && window && record.NextUpgrade is { } next)
                yield return new(next.cost.amount, window.Position, window.upgradeButton);
        }
    }

    static IEnumerable<AvailableOffer> ListOffers()
    {
        foreach (var offer in ListBuildingOffers()) yield return offer;
        if (FindStaffDoor() is { } staff)
        {
            foreach (var row in Scenes.FindAll<HireItemView>(includesInactive: true))
                if (row.Object.Active && IdleInventory.GetCharacterShopItem(row.characterItem) is { IsMax: false } entry
                    && HireCoolDowns.EndOf(row.characterItem.id) is null)
                    yield return new(entry.Price, staff, row.buyButton);
        }
        foreach (var offer in ListUpgrades(static _ => true)) yield return offer;
    }

    static IEnumerable<AvailableOffer> ListUpgrades(Func<UpgradeItemView, bool> isWanted)
    {
        var (lockers, staff) = (FindDoor(Buildings.LockerRoom), FindStaffDoor());
        foreach (var row in Scenes.FindAll<UpgradeItemView>(includesInactive: true))
        {
            if (!isWanted(row) || !row.Object.Active || (row.isPlayer ? lockers : staff) is not { } door) continue;
            row.LoadData();
            if (row.Item is { IsMax: false, price: > 0 } item) yield return new(item.price, door, row.buyButton);
        }
    }

    static Vector3? FindStaffDoor() => FindDoor(Buildings.StaffRoom);

    static Vector3? FindDoor(PlovikStudio.ArcadeIdleSystem.Items.BuildingItem room) =>
        Scenes.FindAll<Building>().Find(building => building.buildingItem == room) is var found && found && found.IsUnlocked
            ? found.waitZone!.Position : null;
}
