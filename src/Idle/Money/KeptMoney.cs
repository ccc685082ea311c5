namespace Quenvar.Idle;

/// <summary>
/// What lies in the piles of scenes that aren't loaded.
/// It waits there for the player, but it doesn't outlive the run: a quit pays it, and saves count it.
/// </summary>
public static class KeptMoney
{
    static readonly Dictionary<string, Payout> Piles = [];

    static KeptMoney() => Statics.OnReset(Piles.Clear);

    /// <param name="key">Key of the pile.</param>
    /// <param name="amount">Money that lies in the pile.</param>
    /// <param name="currency">What the money is paid in.</param>
    /// <param name="hasBonus">Whether the wardrobe's bonus is still to come on top.</param>
    public static void Keep(string key, int amount, Currency currency, bool hasBonus = true)
    {
        ReleaseClaim(key);
        Piles[key] = new(amount, currency, hasBonus);
    }

    /// <summary>Forgets a pile that is back and answers for its money itself. Returns how much was kept.</summary>
    public static int ReleaseClaim(string key) => Piles.Remove(key, out var pile) ? pile.ReleaseClaim(pile.UnpaidAmount) : 0;
}
