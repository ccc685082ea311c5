namespace _Game.Scripts;

/// <summary>The pack with one worker of each kind that still has room. All are hired at once; then the camera visits them.</summary>
public sealed class WorkerPack : PurchaseFulfilment, IUniqueKeyContainer
{
    const float FocusSeconds = 1.2f;
    const int QueuePriority = 2;

    public ParticleEmitter buyEffect = null!;
    public CarWashWorkerManager carWashWorkerManager = null!;

    public string UniqueID => "is_worker_pack_granted";

    protected override string ActionName => $"{Name}offer action";

    public override void OnPurchaseSucceed() => BuyWorkers();

    public void BuyWorkers()
    {
        var hired = new List<CarWashWorker>();
        var hiring = carWashWorkerManager.CarwashWorkerHireHandler;
        foreach (var kind in carWashWorkerManager.workerContainers)
        {
            if (hiring.IsMaxHired(kind.workerKey)) continue;
            var worker = hiring.HireWorker(kind);
            if (worker) hired.Add(worker);
        }
        new SavedValue<bool>(UniqueID, false).SaveAtOnce(true);
        StartRoutine(PresentWorkers(hired));
    }

    protected override void OnStart() => ListenPurchases();

    /// <summary>Lets the camera visit the new workers, who stand still and look at it until all have been seen.</summary>
    IEnumerator PresentWorkers(List<CarWashWorker> workers)
    {
        foreach (var worker in workers)
        {
            worker.navmeshAgent.Speed = 0;
            worker.Rotation = CarWashPerson.TowardsViewer;
        }
        foreach (var worker in workers) yield return Present(worker.Object, FocusSeconds, QueuePriority, () => Celebrate(worker));
        foreach (var worker in workers) worker.ApplySpeed();
    }

    void Celebrate(CarWashWorker worker)
    {
        buyEffect.Position = worker.Position + Vector3.UnitY;
        buyEffect.Play();
        SoundManager.Instance.PlaySound(SoundType.ButtonBuy);
    }
}
