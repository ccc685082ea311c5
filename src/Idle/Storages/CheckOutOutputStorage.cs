namespace PlovikStudio.ArcadeIdleSystem.Storages;

/// <summary>The half of a counter that items are taken from. They stand in the slots of the other half, which also keeps them.</summary>
public sealed class CheckOutOutputStorage : OutputStorage
{
    public CheckOutInputStorage checkOutInputStorage = null!;

    /// <summary>Both halves stand on one spot, so they would share one memory: the other one remembers.</summary>
    public CheckOutOutputStorage() => overrideQuitSave = true;

    public override void LoadQuitData() { }

    public void RemoveItemOnOutput(ResourceItem item) => checkOutInputStorage.RemoveItemManually(item);

    protected override void OnTaken(ResourceItem item) => RemoveItemOnOutput(item);
}
