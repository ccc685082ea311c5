namespace PlovikStudio.RemoteConfigs;

/// <summary>A quest: what to do, how often, and what it gives.</summary>
public class QuestItem
{
    public QuestType questType;
    public string? questDescription;
    [Limits(1)] public int value;

    /// <summary>Id of what the quest is about; an event counts when its id contains this one.</summary>
    [JsonPropertyName("itemID")] public string? itemId;

    /// <summary>In quests about upgrades, a second id that the event's second one must equal.</summary>
    [JsonPropertyName("itemID2")] public string? itemId2;

    [JsonPropertyName("rewardItem")] public RewardItem? rewardItem;

    /// <summary>A building's id must equal <see cref="itemId"/>, not only contain it.</summary>
    public bool matchId;

    public bool isDailyQuest;

    /// <summary>What there is to do. Quests that ask for the same are one, whatever they say and give.</summary>
    [JsonIgnore] public (QuestType, string?, string?, int, bool) Goal => (questType, itemId, itemId2, value, isDailyQuest);
}
