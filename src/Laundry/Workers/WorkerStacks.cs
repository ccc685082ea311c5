namespace _Game.Scripts;

/// <summary>Deals only with the storage that its worker is heading for.</summary>
public sealed class LaundryWorkerStacker : WorkerStack
{
    protected override bool Serves(Storage storage) => storage == WorkerTargetStorage && base.Serves(storage);
}

/// <summary>Deals with every storage that its worker stands at, pair by pair whatever their size.</summary>
public sealed class ShoeWorkerStacker : WorkerStack
{
    protected override int SizeOf(ResourceItem item) => 1;
}
