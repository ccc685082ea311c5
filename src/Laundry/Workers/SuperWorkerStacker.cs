namespace _Game.Scripts;

/// <summary>Moves an item in every frame at the storage that its worker is heading for, and heaps it up beyond its capacity if allowed.</summary>
public sealed class SuperWorkerStacker : IdleStack, IWorkerStack
{
    bool _canOverfillStorages = true;

    public Storage? WorkerTargetStorage { get; set; }

    /// <summary>False, as only the helper's brain switches this stack on and off.</summary>
    public override bool WakesInZones => false;

    protected override bool LiesForward => true;

    /// <summary>Does nothing: the helper's hands can't be improved.</summary>
    public void EnhanceCapacity(int amount) { }

    public override void DropResourceItem(Storage storage) => GiveTo(storage, _canOverfillStorages);

    public override bool DealsWith(Storage storage) => storage == WorkerTargetStorage && base.DealsWith(storage);

    protected override void Trade(Storage storage)
    {
        if (storage is OutputStorage) CollectResourceItem(storage);
        else if (storage is InputStorage) DropResourceItem(storage);
    }

    protected override void OnStart()
    {
        base.OnStart();
        _canOverfillStorages = LaundryRemoteConfig.Current.superworkerBypassStorages;
    }
}
