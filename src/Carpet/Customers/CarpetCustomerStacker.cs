namespace Quenvar.Carpet;

/// <summary>
/// What a customer of the carpet shop carries: as many carpets as the configuration says, whatever their size. He holds them upright, as they would
/// go through his neighbours otherwise.
/// </summary>
public sealed class CarpetCustomerStacker : CustomerStacker
{
    protected override float LoadRollDegrees => 90;

    public override void SetCharacterItems()
    {
        base.SetCharacterItems();
        SpawnedItemCount = LaundryRemoteConfig.Current.carpetCustomerStackCapacity;
        collectCapacity = SpawnedItemCount;
    }

    public override void AddOneItem(ResourceItem item, bool isAnimated, bool beyondCapacity)
    {
        base.AddOneItem(item, isAnimated, beyondCapacity);
        HasFulled |= CurrentStackState == StackStates.Full;
    }

    protected override int SizeOf(ResourceItem item) => 1;
}
