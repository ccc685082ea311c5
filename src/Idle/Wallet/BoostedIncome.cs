namespace PlovikStudio.ArcadeIdleSystem.Configs;

/// <summary>
/// The wardrobe's bonus on money that is paid coin by coin. Each coin also pays what cutting the earlier ones to whole numbers left over,
/// so all together pay the boosted sum.
/// </summary>
public struct BoostedIncome
{
    int _earned, _paid;

    /// <summary>What a coin of this value pays; hand it to the wallet without another increase.</summary>
    public int Add(int value)
    {
        _earned += value;
        int due = Math.Max(0, IdleInventory.GetBoostedIncomeAmount(_earned) - _paid);
        _paid += due;
        return due;
    }
}
