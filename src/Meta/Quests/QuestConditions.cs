namespace Quenvar.Meta;

/// <summary>Tells which quests can't be done any more. Only asked where they are shown and claimed.</summary>
static class QuestConditions
{
    public static bool IsOver(QuestItem quest, DailyQuestController daily)
    {
        if (Business.Find(PersistManager.Instance.currentScene) is not { HasQuests: true }) return false;
        return quest.questType switch
        {
            QuestType.BuyItem => FindKind(quest.itemId) is { } kind && IdleInventory.GetCharacterShopItem(kind) is { IsReallyMax: true },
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
        foreach (var (id, _) in IdleInventory.Instance.buildingUniqueKeyConnection.Connections)
        {
            bool isMeant = quest.matchId ? id == quest.itemId : id.Contains(quest.itemId ?? "");
            if (isMeant && !BuildingUniqueKeyConnection.IsBuildingUnlocked(id)) locked++;
        }
        return locked;
    }

    /// <summary>Whether all buildings for this money are bought: what is left to buy may cost less than the quest asks for.</summary>
    static bool IsSoldOut(string money)
    {
        foreach (var item in Buildings.All)
        {
            bool costsMoney = item.cost is { costType: CostType.Currency, currency: { } currency } && currency.id.Contains(money);
            if (costsMoney && !BuildingUniqueKeyConnection.IsBuildingUnlocked(item.id)) return false;
        }
        return true;
    }

    static bool IsOffered(RewardOfferType type)
    {
        var offers = (SceneController.Instance as IHasRewardOffers)?.Offers;
        return offers && offers.TryGetRewardOffer(type, out var offer) && offer.rewardPopupZone.Object.Active;
    }
}
