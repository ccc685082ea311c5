namespace _Game.Scripts;

/// <summary>Deals only with the storage that its worker is heading for.</summary>
public sealed class LaundryWorkerStacker : WorkerStack
{
    protected override bool Serves(Storage storage) => storage == WorkerTargetStorage && base.Serves(storage);
}
