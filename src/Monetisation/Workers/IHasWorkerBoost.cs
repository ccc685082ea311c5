namespace _Game.Scripts.WorkerSpeedBoostSystem;

/// <summary>A worker that can be made better for good.</summary>
public interface IHasWorkerBoost
{
    float Boost { get; }
    bool IsSpeedBoostApplied { get; }

    void SubscribeBoostActivation();

    void UnsubscribeBoostActivation();

    void ApplyBoost();
}
