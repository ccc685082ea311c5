namespace _Game.Scripts.WorkerSpeedBoostSystem;

/// <summary>What the boost has done for one worker. He holds it and takes over its speed.</summary>
public sealed class WorkerBoost
{
    /// <summary>To add to his own.</summary>
    public float Speed { get; private set; }

    public bool IsApplied { get; private set; }

    /// <summary>False if he has had it already.</summary>
    /// <param name="worker">Lets everybody see that he is quicker now.</param>
    /// <param name="stack">Takes more from now on, if he carries anything.</param>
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
