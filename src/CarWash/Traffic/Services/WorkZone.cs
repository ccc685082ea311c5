namespace Quenvar.CarWash;

/// <summary>
/// A zone where somebody stands to do a job: the player for as long as he stays, or a worker until it is done. Whoever has the job resolves the zone
/// once, opens it when there is something to do, and hears who comes and goes.
/// </summary>
public abstract class WorkZone<TResolver, TWorker> : SnapZone<TResolver>, ICarMapWorkerTask
    where TResolver : IZoneResolver where TWorker : class, ICanCompleteTasks
{
    public event Action<ICarMapWorkerTask>? OnTaskArised;
    public event Action<ICarMapWorkerTask, ICanCompleteTasks>? OnTaskStarted;
    public event Action<ICarMapWorkerTask>? OnTaskComplete;
    public event Action<ICarMapWorkerTask>? OnTaskLeftIncomplete;

    /// <summary>The first is raised when somebody is ready to work, the second when he has gone.</summary>
    public event Action? OnRepairStageTrigger, OnTriggerInterrupted;

    public SceneObject TargetPlace => Object;

    /// <summary>Whoever works in the zone now.</summary>
    protected TWorker? Worker { get; set; }

    public override void TweenOpen()
    {
        base.TweenOpen();
        OnTaskArised.Raise(this);
    }

    /// <summary>Called by a worker who has come to the zone.</summary>
    public void InvokeStageTrigger(ICanCompleteTasks worker)
    {
        if (worker is TWorker skilled) Worker = skilled;
        zoneCollider.Enabled = false;
        OnTaskStarted.Raise(this, worker);
        OnRepairStageTrigger.Raise();
        TweenClosed();
    }

    public void OnTaskCompleted() => OnTaskComplete.Raise(this);

    protected override void Resolve(TResolver resolver)
    {
        HideZone(Object);
        onZoneEnter.Add(OnEntered);
        onZoneExit.Add(OnLeft);
    }

    protected override void OnZoneWaitComplete() => OnRepairStageTrigger.Raise();

    void OnEntered()
    {
        if (ZoneInteractor is not IHasCarWashBrain visitor) return;
        var player = visitor.CarwashBrain;
        if (!player || player is not TWorker skilled) return;
        Worker = skilled;
        OnTaskStarted.Raise(this, skilled);
    }

    void OnLeft()
    {
        OnTaskLeftIncomplete.Raise(this);
        OnTriggerInterrupted.Raise();
    }
}
