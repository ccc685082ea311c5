namespace _Game.Scripts.WorkerSpeedBoostSystem;

/// <summary>
/// Makes all workers better once the boost is bought, and those who come later, too. Workers sign on and off; start-up sets it going.
/// </summary>
public static class WorkerBoostHandler
{
    const string SaveKey = "worker_boost_purchased";

    /// <summary>Flies about a worker who has got quicker.</summary>
    static Template<ParticleEmitter>? s_sparks;

    static WorkerBoostHandler() => Statics.OnReset(() =>
    {
        s_sparks = null;
        IsWorkerBoostBought = false;
        BoostedWorkers.Clear();
    });

    public static bool IsWorkerBoostBought { get; private set; }

    /// <summary>Workers who wait for the boost.</summary>
    public static List<IHasWorkerBoost> BoostedWorkers { get; } = [];

    public static void Initialize(Template<ParticleEmitter>? sparks)
    {
        s_sparks = sparks;
        if (!LaundryRemoteConfig.Current.extraWorkerConfigs.isActive) return;
        if (SaveStore.LoadSafely(SaveKey, SaveStore.DefaultFile, fallback: false) || IAPManager.Instance.Owns(IAPProducts.WorkerBoost))
            OnBoostBought();
        else WorkerBoostOffer.onWorkerBoostBought += OnBoostBought;
    }

    public static void AddBoostUser(IHasWorkerBoost worker)
    {
        if (!IsWorkerBoostBought)
        {
            if (!BoostedWorkers.Contains(worker)) BoostedWorkers.Add(worker);
        }
        else if (!worker.IsSpeedBoostApplied) worker.ApplyBoost();
    }

    public static void RemoveBoostUser(IHasWorkerBoost worker) => BoostedWorkers.Remove(worker);

    /// <summary>Shows on a worker that he is quicker now.</summary>
    public static void PlayBoostParticle(SceneObject worker)
    {
        if (s_sparks is not null) Pool.Take(s_sparks, worker);
    }

    public static void OnBoostBought()
    {
        WorkerBoostOffer.onWorkerBoostBought -= OnBoostBought;
        if (!IsWorkerBoostBought) SaveStore.SaveSafely(SaveKey, SaveStore.DefaultFile, value: true);
        IsWorkerBoostBought = true;
        foreach (var worker in BoostedWorkers)
            if (!worker.IsSpeedBoostApplied) worker.ApplyBoost();
    }
}
