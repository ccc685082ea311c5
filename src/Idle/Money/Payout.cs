namespace Quenvar.Idle;

/// <summary>
/// Money on its way to the player. Each flying note pays its share when it lands; whoever can't wait for them pays the rest, and notes that
/// land later pay nothing. Until all is paid, saves count what is left and a quit pays it, so its owner only has to say when it is paid early.
/// </summary>
public sealed class Payout
{
    static readonly LinkedList<Payout> Unpaid = [];

    readonly Currency _currency;
    readonly bool _hasBonus;

    /// <summary>The payout's place among the unpaid, kept so that coming and going takes no memory.</summary>
    readonly LinkedListNode<Payout> _unpaidNode;

    BoostedIncome _income;

    static Payout() => Statics.OnReset(Unpaid.Clear);

    /// <param name="amount">Money that has set out so far.</param>
    /// <param name="currency">What the money is paid in.</param>
    /// <param name="hasBonus">Whether the wardrobe's bonus is still to come on top.</param>
    public Payout(int amount, Currency currency, bool hasBonus = true)
    {
        _currency = currency;
        _hasBonus = hasBonus;
        _unpaidNode = new(this);
        Add(amount);
    }

    public int UnpaidAmount { get; private set; }

    /// <summary>Adds money that sets out later.</summary>
    public void Add(int more)
    {
        if (more <= 0) return;
        UnpaidAmount += more;
        if (_unpaidNode.List is null) Unpaid.AddLast(_unpaidNode);
        IdleInventory.Instance.SaveData();
    }

    public void Pay(int amount)
    {
        amount = ReleaseClaim(amount);
        if (amount > 0) IdleInventory.EarnMoney(_hasBonus ? _income.Boost(amount) : amount, _currency);
    }

    public void PayRest() => Pay(UnpaidAmount);

    /// <summary>Forgets a share that somebody else answers for from now on. Returns how much of it was left.</summary>
    public int ReleaseClaim(int amount)
    {
        amount = Math.Clamp(amount, 0, UnpaidAmount);
        UnpaidAmount -= amount;
        if (UnpaidAmount == 0 && _unpaidNode.List is not null) Unpaid.Remove(_unpaidNode);
        return amount;
    }

    /// <summary>Adds what all payouts will still pay to a count of the player's money. Called by the wallet.</summary>
    internal static void AddUnpaidTo(IdleState counted)
    {
        foreach (var payout in Unpaid)
        {
            var income = payout._income; // a copy, as counting pays nothing
            counted.Add(payout._currency, payout._hasBonus ? income.Boost(payout.UnpaidAmount) : payout.UnpaidAmount);
        }
    }

    /// <summary>Pays all that is on its way. Called by the wallet when the game is quit.</summary>
    internal static void PayAll()
    {
        while (Unpaid.First is { } next) next.Value.PayRest();
    }
}
