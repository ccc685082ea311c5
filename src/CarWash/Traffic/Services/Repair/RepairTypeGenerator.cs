namespace _Game.Scripts;

/// <summary>
/// Says what is wrong with the next broken car: all that is possible once, in random order, and then again.
/// The more bays there are, the worse it gets.
/// </summary>
public static class RepairTypeGenerator
{
    static readonly RepairNeeds[] AllCombinations =
    [
        RepairNeeds.Paint, RepairNeeds.Paint | RepairNeeds.Tires, RepairNeeds.Paint | RepairNeeds.Tires | RepairNeeds.Body,
        RepairNeeds.Paint | RepairNeeds.Body,
    ];

    static readonly List<RepairNeeds> RemainingCombinations = [];
    static int s_unlockedRepairServices;

    static RepairTypeGenerator() => Statics.OnReset(() =>
    {
        RemainingCombinations.Clear();
        s_unlockedRepairServices = 0;
    });

    /// <summary>Counts a repair bay that is there until the player leaves. What was not drawn by then comes first on the next visit.</summary>
    public static void AddRepairService()
    {
        if (s_unlockedRepairServices++ == 0) SceneManager.WhenLeft(_ => s_unlockedRepairServices = 0);
    }

    /// <summary>Takes what is wrong with the next car; each call takes another.</summary>
    public static RepairNeeds GetRepairType() => RemainingCombinations.DrawFrom(AllCombinations.Take(s_unlockedRepairServices));
}
