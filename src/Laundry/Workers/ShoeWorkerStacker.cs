namespace _Game.Scripts;

/// <summary>Deals with every storage that its worker stands at, pair by pair whatever their size.</summary>
public sealed class ShoeWorkerStacker : WorkerStack
{
    protected override int SizeOf(ResourceItem item) => 1;
}
