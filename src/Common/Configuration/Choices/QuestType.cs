namespace _Game.Scripts;

/// <summary>What a quest counts. Saved quests hold the numbers.</summary>
public enum QuestType
{
    CollectItem,
    DropItem,
    SpendCurrency,
    EarnCurrency,
    [JsonStringEnumMemberName("spank_customer")] SpankStuckCustomer,
    BuyItem,
    UpgradeItem,
    OpenBuilding,
    GetRewarded,
    ServeCustomer,
    CompleteDailyQuest,
    CompleteDailyReward,
}
