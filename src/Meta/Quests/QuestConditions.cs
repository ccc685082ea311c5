namespace Quenvar.Meta;

/// <summary>Tells which quests can't be done any more. Only asked where they are shown and claimed.</summary>
static class QuestConditions
{
    public static bool IsOver(QuestItem quest, DailyQuestController daily)
    {
        if (Business.Find(PersistManager.Instance.currentScene) is not { HasQuests: true }) return false;
        return quest.questType switch
        {
            QuestType.BuyItem => FindKind(quest.itemId) is { } kind && IdleInventory.GetCharacterShopItem(kind) is { IsMax: true },
            QuestType.UpgradeItem => FindKind(quest.itemId) is { } kind && quest.itemId2 is { } property
                && IdleInventory.GetCharacterData(kind).upgrades.TryGetValue(property, out var levels) && levels.IsMaxLevel,
            QuestType.OpenBuilding => CountLocked(quest) < quest.value,
            QuestType.SpendCurrency => IsSoldOut(quest.itemId ?? ""),
            QuestType.GetRewarded => quest.itemId switch
            {
                "cashier" => !IsOffered(RewardOfferType.Cashier),
                "helper_slapper" => !IsOffered(RewardOfferType.Slapper),
                _ => false,
            },
            QuestType.SpankStuckCustomer => !IsOffered(RewardOfferType.Slapper),
            QuestType.CompleteDailyQuest => daily.data.completedDailyQuests >= DailyQuestController.QuestsForReward,
            _ => false,
        };
    }

    /// <summary>How many workers of the quest's kind are hired. Those hired before the quest came up count, too.</summary>
    public static int CountHired(QuestItem quest) =>
        FindKind(quest.itemId) is { } kind && IdleInventory.GetCharacterShopItem(kind) is { } entry ? entry.boughtCount : 0;

    static CharacterItem? FindKind(string? id) => IdleInventory.Instance.idleReferences.characters.Find(kind => kind.id == id);

    static int CountLocked(QuestItem quest)
    {
        int locked = 0;
        foreach (var (id, key) in IdleInventory.Instance.buildingUniqueKeyConnection.Connections)
        {
            bool isMeant = quest.matchId ? id == quest.itemId : id.Contains(quest.itemId ?? "");
            if (isMeant && !IsBought(id, key)) locked++;
        }
        return locked;
    }

    /// <summary>Whether all buildings for this money are bought, so that the player has nothing left to spend it on.</summary>
    static bool IsSoldOut(string money)
    {
        foreach (var item in Buildings.All)
        {
            bool costsMoney = item.cost is { costType: CostType.Currency, currency: { } currency } && currency.id.Contains(money);
            if (costsMoney && !IsBought(item.id, item.id)) return false;
        }
        return true;
    }

    /// <summary>Whether a building is bought. Of other businesses than the present one only that is known.</summary>
    static bool IsBought(string id, string key)
    {
        var here = BuildingController.instance;
        if (here && here.buildingsPerKey.TryGetValue(id, out var building)) return building.persistData.unlocked;
        return BuildingUniqueKeyConnection.UnlockedFlagOf(key).Load();
    }

    static bool IsOffered(RewardOfferType type)
    {
        var offers = (SceneController.Instance as IHasRewardOffers)?.Offers;
        return offers && offers.TryGetRewardOffer(type, out var offer) && offer.rewardPopupZone.Object.Active;
    }
}
