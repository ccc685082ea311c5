namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>Money, or a kind of piece that is carried.</summary>
public sealed class Currency : IdleItem
{
    /// <summary>How one piece is made; null for a currency that is only counted.</summary>
    public Template<ResourceItem>? template;

    /// <summary>Pictures of this money in heaps, from little to much.</summary>
    public Picture[] heaps = [];

    /// <summary>What its pieces are. Each tells when it is made, but stacks want to know before there is one.</summary>
    public ItemTypes itemType;

    /// <summary>Pieces of this currency don't count towards a stack's capacity.</summary>
    public bool dontIncreaseCapacity;

    /// <summary>Its pieces have still to be washed. The colour of the tables on which they lie tells.</summary>
    public bool isDirty;

    /// <summary>The player of the carpet shop collects these pieces under a lock of their own.</summary>
    public bool isUniqueCurrency;

    /// <summary>Room that one piece takes on a stack. The configuration has the last word.</summary>
    public int capacity
    {
        get => LaundryRemoteConfig.Current.itemVolumes.TryGetValue(itemType, out int volume) ? volume : field;
        init;
    } = 1;

    /// <summary>Writes an amount of money, which looks the same in every business.</summary>
    public static string Write(int amount) => Write($"{amount}");

    /// <summary>Writes an amount of money that has been put into words, such as 12.5K.</summary>
    public static string Write(string? amount) => "$" + amount;
}
