namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>What a machine makes of what it takes in.</summary>
public sealed class CraftItem : ProduceItem
{
    public Currency resourceCurrency = null!;
}
