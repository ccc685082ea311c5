using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;

namespace _Game.Scripts;

/// <summary>What the stacks of all hired characters have in common: a target, and more room when workers are boosted.</summary>
public abstract class WorkerStack : IdleStack, IWorkerStack
{
    /// <summary>Room that a boost has added.</summary>
    public int enhancedCapacity;

    public Storage? WorkerTargetStorage { get; set; }

    public override int CollectCapacity => collectCapacity + enhancedCapacity;

    public void EnhanceCapacity(int amount)
    {
        enhancedCapacity = amount;
        ChangeStack();
    }
}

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

/// <summary>Deals with every storage that its worker stands at.</summary>
public sealed class CarpetWorkerStacker : WorkerStack;
