namespace Quenvar.Laundry;

/// <summary>Takes only what its customer came for, even from below other things, and counts piece by piece whatever their size.</summary>
public sealed class PickyCustomerStacker : CustomerStacker
{
    /// <summary>A storage that has to be empty before the customer is served from others.</summary>
    public Storage? firstStorage;

    protected override bool IsPicky => true;

    protected override int SizeOf(ResourceItem item) => 1;

    public override bool DealsWith(Storage storage) =>
        base.DealsWith(storage) && (!firstStorage || storage == firstStorage || storage is not OutputStorage || firstStorage.items.Count == 0);
}
