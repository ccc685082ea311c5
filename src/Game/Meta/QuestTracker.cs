using PlovikStudio.RemoteConfigs;
using PlovikStudio.Utilities;

namespace _Game.Scripts;

/// <summary>Counts what the player does towards the quests that are shown. Lives in the managers scene for the whole run.</summary>
public sealed class QuestTracker : Singleton<QuestTracker>
{
    /// <summary>Every quest with its progress.</summary>
    public OrderedDictionary<QuestItem, Quest> QuestProgressions { get; private set; } = [];

    /// <summary>Reports that something was done so many times or with so much. The second id is the property of an upgrade.</summary>
    public void UpdateQuest(QuestType questType, int value, string id, string id2)
    {
        foreach (var (quest, progress) in QuestProgressions)
        {
            if (quest.questType != questType || !progress.hasSelected || !id.Contains(quest.itemId ?? "")) continue;
            if (questType == QuestType.UpgradeItem && quest.itemId2 is { } property && property != id2) continue;
            progress.currentValue += value;
            progress.hasCompleted |= progress.currentValue >= quest.value;
        }
    }
}
