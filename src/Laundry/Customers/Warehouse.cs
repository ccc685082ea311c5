namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>A counter whose place in the queue is free again once it has run empty.</summary>
public sealed class Warehouse : Building
{
    public CheckOutInputStorage inputStorage = null!;
    public QueueSlot queueSlot = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        inputStorage.SetCapacity(persistData.inputCapacity);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        inputStorage.onTakeItem.Add(FreeSlot);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        inputStorage.onTakeItem.Remove(FreeSlot);
    }

    void FreeSlot(ResourceItem? taken)
    {
        if (inputStorage.currentState == Storage.State.Empty) queueSlot.state = QueueSlot.State.Empty;
    }
}
