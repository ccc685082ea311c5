namespace PlovikStudio.ArcadeIdleSystem.Storages;

/// <summary>
/// Money on its way to the wallet. Each flying note pays its share when it lands; whoever can't wait for them pays the rest, and notes that
/// land later pay nothing.
/// </summary>
sealed class Payout(int amount, Currency currency)
{
    BoostedIncome _income;

    public int Left { get; private set; } = amount;

    /// <summary>What the rest will pay.</summary>
    public void CountRest(IdleState count)
    {
        var income = _income;
        count.Add(currency, income.Add(Left));
    }

    public void Pay(int share)
    {
        share = Math.Min(share, Left);
        if (share <= 0 || IdleInventory.Instance == null) return;
        Left -= share;
        IdleInventory.EarnMoney(_income.Add(share), currency);
    }

    public void PayRest() => Pay(Left);
}
