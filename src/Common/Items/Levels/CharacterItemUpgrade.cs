namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>The new value of one property of a character.</summary>
public sealed class CharacterItemUpgrade : LevelUpgrade
{
    public float value;

    public CharacterItemUpgrade() { }

    public CharacterItemUpgrade(IdleRemoteItem remoteItem, Currency? costCurrency) : base(remoteItem, costCurrency) => value = remoteItem.Value ?? 0;

    /// <summary>Takes over the values that a fetched level names.</summary>
    public void TakeValuesFrom(IdleRemoteItem remoteItem, Currency? costCurrency)
    {
        cost.currency = costCurrency;
        cost.amount = remoteItem.Cost ?? cost.amount;
        cost.costType = remoteItem.CostType ?? cost.costType;
        value = remoteItem.Value ?? value;
    }
}
