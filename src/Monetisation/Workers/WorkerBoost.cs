namespace _Game.Scripts.WorkerSpeedBoostSystem;

/// <summary>What the boost for all workers has done for one of them. The worker holds it and takes over its speed.</summary>
public sealed class WorkerBoost
{
    /// <summary>Speed that the boost adds to the worker's own.</summary>
    public float Speed { get; private set; }

    public bool IsApplied { get; private set; }

    /// <summary>Boosts the worker. False if he has had the boost already.</summary>
    /// <param name="worker">The worker's object, on which everybody sees that he is quicker now.</param>
    /// <param name="stack">The worker's stack, which takes more from now on; null if he carries nothing.</param>
    public bool TryApply(SceneObject worker, IWorkerStack? stack = null)
    {
        if (IsApplied) return false;
        IsApplied = true;
        var boost = LaundryRemoteConfig.Current.extraWorkerConfigs;
        Speed = boost.extraSpeed;
        WorkerBoostHandler.PlayBoostParticle(worker);
        if (stack.IsAlive()) stack.EnhanceCapacity(boost.extraStackCapacity);
        return true;
    }
}
