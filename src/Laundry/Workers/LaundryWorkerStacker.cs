namespace _Game.Scripts;

/// <summary>The hands of a worker in the laundry, who deals only with the storage that he is heading for.</summary>
public sealed class LaundryWorkerStacker : WorkerStack
{
    public override bool DealsWith(Storage storage) => storage == WorkerTargetStorage && base.DealsWith(storage);
}
