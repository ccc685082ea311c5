namespace Quenvar.Common;

/// <summary>What the player does is told here. Quests count it, and nobody who tells needs to know of them.</summary>
public static class PlayerDeeds
{
    static PlayerDeeds() => Statics.OnReset(() => onDone = null);

    /// <summary>Raised for each deed: its kind, how many times or with how much, to what and, for an upgrade, which of its properties.</summary>
    public static event Action<QuestType, int, string, string>? onDone;

    public static void Tell(QuestType kind, string id, int count = 1, string property = "") => onDone.Raise(kind, count, id, property);
}
