namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>Money, or a kind of piece that is carried.</summary>
public sealed class Currency : IdleItem
{
    /// <summary>How a piece of it is made; none for what is only counted.</summary>
    public Template<ResourceItem>? template;

    /// <summary>For what is paid in: from little to much.</summary>
    public Picture[] heaps = [];

    /// <summary>Room that one piece takes on a stack. The piece created last sets it from the configuration.</summary>
    public int capacity = 1;

    /// <summary>Still to be washed: the colour of the tables on which it lies tells.</summary>
    public bool isDirty;

    /// <summary>Pieces of it don't count towards a stack's capacity.</summary>
    public bool dontIncreaseCapacity;

    /// <summary>The carpet player collects it under a lock of its own.</summary>
    public bool isUniqueCurrency;
}
