/*
 * Builds the fallback quests, both the chain and the daily ones, and the rewards for daily quests.
 * Both quest lists go through Collect, so they differ only in text, count and kind of reward.
 */
namespace Quenvar.Common;

/// <summary>The quests without configuration.json, which has those of the game.</summary>
static class DefaultQuests
{
    public static List<QuestItem> Chain() =>
    [
        Collect("Unlock 3 self service machs", 5, RewardType.Hoverboard),
        Collect("Unlock 3 self service machs", 5, RewardType.DailyQuestPoint),
        Collect("Unlock 3 self service machs", 5, RewardType.DailyQuestPoint),
    ];

    /// <summary>
    /// Nine quests: three written out, then six from the range, which starts at 4 and has 6
    /// numbers, so the texts end in cloth4 to cloth9.
    /// </summary>
    public static List<QuestItem> Daily() =>
    [
        Collect("Unlock 3 self service machs", 15, RewardType.DailyQuestPoint),
        Collect("collect dirty cloth2", 16, RewardType.DailyQuestPoint),
        Collect("collect dirty cloth3", 17, RewardType.DailyQuestPoint),
        .. Enumerable.Range(4, 6).Select(number => Collect($"collect dirty cloth{number}", 15, RewardType.DailyQuestPoint)),
    ];

    public static List<RewardItem> DailyQuestRewards() =>
    [
        new() { RewardType = RewardType.Money, Value = 250, ItemLevel = 3 },
        new() { RewardType = RewardType.Diamond, Value = 25, ItemLevel = 3 },
        new() { RewardType = RewardType.SuperWorker, Value = 2, ItemLevel = 3 },
        new() { RewardType = RewardType.Money, Value = 2500, ItemLevel = 3 },
    ];

    /// <summary>
    /// Whatever the text says, the quest counts collected dirty_cloth; the reward is always one of
    /// its kind, at item level 2.
    /// </summary>
    static QuestItem Collect(string text, int count, RewardType reward) => new()
    {
        questType = QuestType.CollectItem,
        questDescription = text,
        value = count,
        itemId = "dirty_cloth",
        rewardItem = new() { RewardType = reward, Value = 1, ItemLevel = 2 },
    };
}
