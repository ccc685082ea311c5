namespace Quenvar.Content;

/// <summary>How much fits, how much people bring and how long things take, where neither a purchase nor the configuration says so.</summary>
public static class LaundryRules
{
    /// <summary>What customers wait for at the desk: the last piece that the machines make of dirty clothes.</summary>
    public static readonly Currency TakenHome = Currencies.CleanCloth;

    /// <summary>Clean garments at the end of the rails.</summary>
    public const int ShelfCapacity = 90;

    /// <summary>Pairs that somebody washes himself.</summary>
    public const int ShoeSelfServiceLoad = 3;

    /// <summary>Seconds for which a cashier rests after each pile.</summary>
    public const float CashierPause = 10;

    /// <summary>Garments that somebody washes himself.</summary>
    public static readonly (int Least, int Most) SelfServiceLoad = (18, 21);

    /// <summary>In minutes. A night pays no more than a quarter of an hour's play.</summary>
    public static readonly (int Shortest, int Longest) PaidAbsence = (5, 180);
}
