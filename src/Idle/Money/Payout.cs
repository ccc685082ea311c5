namespace PlovikStudio.ArcadeIdleSystem.Storages;

/// <summary>
/// Money on its way to the wallet. Each flying note pays its share when it lands; whoever can't wait for them pays the rest, and notes that
/// land later pay nothing.
/// </summary>
/// <param name="amount">Money that has set out so far.</param>
/// <param name="currency">What the money is paid in.</param>
/// <param name="hasBonus">Whether the wardrobe's bonus is still to come on top.</param>
public sealed class Payout(int amount, Currency currency, bool hasBonus = true)
{
    BoostedIncome _income;

    public int Left { get; private set; } = amount;

    /// <summary>Adds money that sets out later.</summary>
    public void Add(int more) => Left += more;

    /// <summary>Adds what the rest will pay to a count of the player's money.</summary>
    public void CountRest(IdleState count)
    {
        var income = _income;
        count.Add(currency, hasBonus ? income.Add(Left) : Left);
    }

    public void Pay(int share)
    {
        share = Math.Min(share, Left);
        if (share <= 0 || IdleInventory.Instance == null) return;
        Left -= share;
        IdleInventory.EarnMoney(hasBonus ? _income.Add(share) : share, currency);
    }

    public void PayRest() => Pay(Left);
}
