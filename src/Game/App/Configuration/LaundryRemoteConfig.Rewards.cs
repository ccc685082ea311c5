using ZandrelSDK.Core.Utilities.Converters;

namespace PlovikStudio.RemoteConfigs;

// Free rewards and quests.
public partial class LaundryRemoteConfig
{
    /// <summary>Money for each hour away.</summary>
    [JsonPropertyName("rewardMoneyPerHour")] public int rewardMoneyPerHour = 5;

    /// <summary>Factor on that money for a rewarded view.</summary>
    [JsonPropertyName("onboardingRewardMultiplier")] public int onboardingRewardMultiplier = 3;

    /// <summary>Where the daily reward shows; hidden, it sends no notification either.</summary>
    [JsonPropertyName("daily_reward_showing_state")] public RewardShowingStates rewardShowingState = RewardShowingStates.None;

    /// <summary>Rewards by day.</summary>
    [JsonPropertyName("daily_rewards"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<int, DailyRewardItem> dailyRewards = DefaultRewards.Daily();

    /// <summary>Where the mystery box shows.</summary>
    [JsonPropertyName("mystery_reward_showing_state")] public RewardShowingStates mysteryRewardShowingState = RewardShowingStates.Both;

    /// <summary>Chance of each quality.</summary>
    [JsonPropertyName("mystery_box_quality_level_chances"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<float, QualityLevel> rewardQualityLevelChances = new()
    {
        [70] = QualityLevel.Low, [25] = QualityLevel.Moderate, [5] = QualityLevel.Good, [0.0001f] = QualityLevel.Best, [0] = QualityLevel.Premium,
    };

    /// <summary>Prizes of the mystery box.</summary>
    [JsonPropertyName("mystery_box_rewards"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<QualityLevel, List<MysteryRewardItem>> mysteryRewardItems = DefaultRewards.Mystery();

    /// <summary>Prizes of the very first mystery boxes.</summary>
    [JsonPropertyName("cheated_mystery_items"), JsonConverter(typeof(StringListConverter))]
    public List<MysteryRewardItem> cheatedMysteryItems = DefaultRewards.FirstMysteryPrizes();

    /// <summary>The chain of quests.</summary>
    [JsonPropertyName("quests"), JsonConverter(typeof(StringListConverter))]
    public List<QuestItem> quests = DefaultQuests.Chain();

    /// <summary>Quests that a day is made of.</summary>
    [JsonPropertyName("daily_quests"), JsonConverter(typeof(StringListConverter))]
    public List<QuestItem> dailyQuests = DefaultQuests.Daily();

    /// <summary>Rewards along the way through the daily quests.</summary>
    [JsonPropertyName("daily_quest_rewards"), JsonConverter(typeof(StringListConverter))]
    public List<RewardItem> dailyQuestsRewards = DefaultQuests.DailyRewards();

    /// <summary>Money that lies on a map once.</summary>
    [JsonPropertyName("one_time_prize_configs"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, OneTimePrizeConfigs> oneTimePrizeConfigs = [];
}
