namespace PlovikStudio.RemoteConfigs;

/// <summary>How far the player has come with a <see cref="QuestItem"/>.</summary>
public class Quest
{
    [Limits(0)] public int currentValue;
    public bool hasCompleted;
    public bool hasSelected;
    public bool hasClaimed;
    public bool hasSelectedForDailyQuest;
}
