namespace PlovikStudio.ArcadeIdleSystem.Storages;

/// <summary>The half of a counter that items are put on. They stand here and are on offer in the other half, too.</summary>
public sealed class CheckOutInputStorage : InputStorage
{
    public CheckOutOutputStorage checkOutOutputStorage = null!;

    protected override void Record(ResourceItem item)
    {
        checkOutOutputStorage.AddItemManually(item);
        base.Record(item);
    }

    protected override void OnTaken(ResourceItem item) => checkOutOutputStorage.RemoveItemManually(item);
}
