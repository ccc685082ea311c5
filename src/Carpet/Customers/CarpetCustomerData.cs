namespace _Game.Scripts.Carpet;

/// <summary>How many customers of one kind there are.</summary>
public sealed class CarpetCustomerData
{
    public bool isSpawning;

    /// <summary>Number of customers who have come and don't wait for their carpet at the counter yet.</summary>
    public int currentCusomerCount;

    /// <summary>Number of clean carpets for which no customer was called yet.</summary>
    public int unclaimedCarpets;

    /// <summary>Number of carpets whose owners have yet to come, with empty hands.</summary>
    public int returningOwners;

    /// <summary>Whether the next customer to come brings nothing.</summary>
    public bool IsNextEmptyHanded
    {
        get => returningOwners > 0;
        set => returningOwners = value ? Math.Max(1, returningOwners) : 0;
    }
}
