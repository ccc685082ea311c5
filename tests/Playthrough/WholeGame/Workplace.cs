namespace Quenvar.Playthrough;

/// <summary>A business as somebody sees it who plays the whole game: what he does there, what he can buy, and whether he can leave.</summary>
abstract class Workplace(Business business)
{
    public Business Business => business;

    /// <summary>The house of the business is for sale once this is bought; null if it has been open from the start.</summary>
    public virtual BuildingItem? SoldAfter => null;

    public int HousePrice => business.House!.cost.amount;

    /// <summary>False in the middle of something that has to be finished first.</summary>
    public virtual bool CanLeave => true;

    /// <summary>What he still has to earn for something that he only buys when he is bored; null if there is no such thing.</summary>
    public virtual int? MoneyMissingForTreat => null;

    /// <summary>Price of the cheapest thing that the money of the business can buy; null when he has all.</summary>
    public abstract int? FindNextPrice();

    /// <summary>Whether what has that price is sold in the town, although the money for it is earned here.</summary>
    public virtual bool IsSoldInTown(int price) => false;

    /// <summary>Called now and then, before he decides whether to stay.</summary>
    public virtual void LookAbout() { }

    /// <summary>Called now and then when he is bored.</summary>
    /// <param name="spareMoney">What he doesn't need soon for the business.</param>
    public virtual void ChooseTreat(int spareMoney) { }

    /// <summary>Does what comes before work, and before leaving; false if there is no such thing.</summary>
    public virtual bool RunErrand(PlayerHands hands) => false;

    public abstract void Work(PlayerHands hands);

    /// <summary>Called on arrival at any business, as books that stay open would tell of what happens there.</summary>
    public virtual void CloseBooks() { }
}
