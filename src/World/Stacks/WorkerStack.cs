namespace Quenvar.World;

/// <summary>What the stacks of all hired characters have in common: a target, and more room when workers are boosted.</summary>
public abstract class WorkerStack : IdleStack, IWorkerStack
{
    /// <summary>Room that a boost has added to the stack.</summary>
    public int enhancedCapacity;

    public Storage? WorkerTargetStorage { get; set; }

    public override int CollectCapacity => collectCapacity + enhancedCapacity;

    public void EnhanceCapacity(int amount)
    {
        enhancedCapacity = amount;
        ChangeStack();
    }
}
