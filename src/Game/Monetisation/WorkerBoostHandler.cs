using Quenvar.Engine;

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

/// <summary>Makes all workers better once the boost is bought, and those who come later, too. Workers sign on and off.</summary>
public static class WorkerBoostHandler
{
    static bool s_isWorkerBoostBought;

    static WorkerBoostHandler() => Statics.OnReset(() =>
    {
        s_isWorkerBoostBought = false;
        BoostedWorkers.Clear();
    });

    /// <summary>Those who wait for the boost.</summary>
    public static List<IHasWorkerBoost> BoostedWorkers { get; } = [];

    public static void AddBoostUser(IHasWorkerBoost worker)
    {
        if (!s_isWorkerBoostBought)
        {
            if (!BoostedWorkers.Contains(worker)) BoostedWorkers.Add(worker);
        }
        else if (!worker.IsSpeedBoostApplied) worker.ApplyBoost();
    }

    public static void RemoveBoostUser(IHasWorkerBoost worker) => BoostedWorkers.Remove(worker);

    public static void OnBoostBought()
    {
        s_isWorkerBoostBought = true;
        foreach (var worker in BoostedWorkers)
            if (!worker.IsSpeedBoostApplied) worker.ApplyBoost();
    }
}
