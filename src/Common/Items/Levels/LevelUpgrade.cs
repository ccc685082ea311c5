/*
 * Gives each upgrade step its price, read from a configuration row.
 */
namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>One step that improves something, with its price.</summary>
public abstract class LevelUpgrade
{
    public Cost cost;

    protected LevelUpgrade() { }

    /// <summary>
    /// A row with cost 3 and no type becomes Both, with amount 3 and no ads.
    /// </summary>
    private protected LevelUpgrade(IdleRemoteItem remoteItem, Currency? costCurrency) => cost = new()
    {
        costType = remoteItem.CostType ?? CostType.Both,
        currency = costCurrency,
        amount = remoteItem.Cost ?? 0,
        rewardAmount = remoteItem.CostType == CostType.Rewarded ? remoteItem.Cost ?? 0 : 0,
    };
}
