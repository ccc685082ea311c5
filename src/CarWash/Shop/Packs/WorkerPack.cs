namespace _Game.Scripts;

/// <summary>The pack with one worker of each kind that still has room. All are hired at once; then the camera visits them.</summary>
public sealed class WorkerPack : PurchaseFulfilment, IUniqueKeyContainer
{
    const float FocusSeconds = 1.2f;
    const int QueuePriority = 2;

    public ParticleEmitter buyEffect = null!;
    public CarWashWorkerManager carWashWorkerManager = null!;

    readonly List<CarWashWorker> _workers = [];

    public string UniqueID => "is_worker_pack_granted";

    protected override string ActionName => $"{Name}offer action";

    public override void OnPurchaseSucceed() => BuyWorkers();

    public void BuyWorkers()
    {
        _workers.Clear();
        var hiring = carWashWorkerManager.CarwashWorkerHireHandler;
        foreach (var kind in carWashWorkerManager.workerContainers)
        {
            var worker = hiring.IsMaxHired(kind.workerKey) ? null : hiring.HireWorker(kind);
            if (worker) _workers.Add(worker);
        }
        var activities = ActivityTracker.Current;
        activities.Save(UniqueID, value: true);
        activities.Save();
        StartRoutine(PresentWorkers());
    }

    protected override void OnStart() => ListenPurchases();

    IEnumerator PresentWorkers()
    {
        foreach (var worker in _workers)
        {
            worker.navmeshAgent.Speed = 0;
            worker.Rotation = Rotations.LookRotation(-Vector3.UnitZ, default);
        }
        foreach (var worker in _workers)
            yield return Present(worker.Object, FocusSeconds, QueuePriority, () =>
            {
                buyEffect.Position = worker.Position + Vector3.UnitY;
                buyEffect.Play();
                SoundManager.Instance.PlaySound(SoundType.ButtonBuy);
            });
        foreach (var worker in _workers) worker.ApplySpeed();
    }
}
