namespace Quenvar.Laundry;

/// <summary>How much fits, how much people bring and how long things take, where neither a purchase nor the configuration says so.</summary>
public static class LaundryRules
{
    /// <summary>What customers wait for at the desk: the last piece that the machines make of dirty clothes.</summary>
    public static readonly Currency PieceTakenHome = Currencies.CleanCloth;

    /// <summary>How many clean garments fit on the shelf at the end of the rails.</summary>
    public const int ShelfCapacity = 90;

    /// <summary>How many garments of stars fit beside those. What is too much for that lies with the others.</summary>
    public const int VipShelfCapacity = 12;

    /// <summary>Pairs of shoes that a self-service customer brings.</summary>
    public const int ShoeSelfServiceLoad = 3;

    /// <summary>Seconds between two sounds of the money that a cashier collects all the time: they are no background music.</summary>
    public const float CashierSoundPause = 10;

    /// <summary>Garments that a self-service customer brings.</summary>
    public static readonly (int Min, int Max) SelfServiceLoad = (18, 21);
}
