namespace _Game.Scripts;

/// <summary>What a free reward gives. Saved quests hold the numbers.</summary>
public enum RewardType
{
    Money,
    Diamond,
    Ticket,
    SuperWorker,
    Hoverboard,
    Broom,
    [JsonStringEnumMemberName("carpet")] FlyingCarpet,
    Bundle,
    DailyQuestPoint,
}
