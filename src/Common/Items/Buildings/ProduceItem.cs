namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>What a machine puts out.</summary>
public class ProduceItem
{
    public Currency yieldCurrency = null!;

    /// <summary>Pieces that a machine puts out at a time.</summary>
    public int amount = 1;

    public Template<ResourceItem>? yieldResource => yieldCurrency.template;
}
