namespace _Game.Scripts;

/// <summary>The stack of somebody hired.</summary>
public interface IWorkerStack : IStacker
{
    /// <summary>The storage to which the worker is heading.</summary>
    Storage? WorkerTargetStorage { get; set; }

    /// <summary>Adds to what the worker can carry. Another amount takes the place of the last.</summary>
    void EnhanceCapacity(int amount);
}
