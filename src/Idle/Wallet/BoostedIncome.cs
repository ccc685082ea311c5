namespace Quenvar.Idle;

/// <summary>
/// The wardrobe's bonus on money that is paid note by note. Each note also pays what cutting the earlier ones to whole numbers left over,
/// so all together pay the boosted sum. Other clothes count from the next note on.
/// </summary>
public struct BoostedIncome
{
    int _earned, _paid;
    float _bonusPercent;

    /// <summary>What a note of this value pays; hand it to the wallet without another bonus.</summary>
    public int Boost(int value)
    {
        float percent = WornBonus.Total.extraIncome ?? 0;
        if (percent != _bonusPercent)
        {
            _bonusPercent = percent;
            _earned = _paid = 0;
        }
        _earned += value;
        int due = Math.Max(0, IdleInventory.GetBoostedIncomeAmount(_earned) - _paid);
        _paid += due;
        return due;
    }
}
