using _Game.Scripts.WorkerSpeedBoostSystem;

namespace _Game.Scripts;

/// <summary>
/// Somebody hired for one kind of work at the car wash. His handler makes him, gives him jobs and lets him doze at a resting place
/// in between. Comes from the pool.
/// </summary>
public abstract class CarWashWorker : CarWashPerson, ICanCompleteTasks, IHasWorkerBoost
{
    const float TurnDegreesPerSecond = 720, RestDistance = 0.4f, TurnSeconds = 0.35f, SnoreHeight = 2;

    public GroundAgent navmeshAgent = null!;

    readonly WorkerBoost _boost = new();

    ICarWorkerHandler _carWashWorkerHandler = null!;
    Snore? _sleepParticle;
    Action? _onArrival;

    /// <summary>Whether the worker is on the way to a job, or doing it.</summary>
    public bool IsBusy { get; protected set; }

    /// <summary>The worker's present job, or the last one that somebody else has taken over.</summary>
    public ICarMapWorkerTask? MapWorkerTask { get; private set; }

    /// <summary>Where the worker rests, or is on his way to rest.</summary>
    public SceneObject? IdleSpot { get; private set; }

    public override GroundAgent Agent => navmeshAgent;
    public float Boost => _boost.Speed;
    public bool IsSpeedBoostApplied => _boost.IsApplied;

    protected CarwashWorkerAnimatorController Animator { get; private set; } = null!;

    /// <summary>How well the worker does his work by now.</summary>
    protected float Power { get; private set; }

    WorkerContainer Kind => _carWashWorkerHandler.WorkerContainer;

    public void ResolveDependencies(ICarWorkerHandler handler)
    {
        _carWashWorkerHandler = handler;
        Animator = FindInChildren<CarwashWorkerAnimatorController>(includesInactive: true)!;
        Animator.ResolveDependencies();
        NavmeshAgentMover.ResolveDependencies(navmeshAgent, this, this);
        NavmeshAgentMover.OnReachedTarget += OnReachedTarget;
        ApplySpeed();
    }

    /// <summary>Lets the worker begin to work, or to rest.</summary>
    public void Spawn()
    {
        SubscribeBoostActivation();
        OnUpgrade();
        OnSpawn();
        ReturnToIdleSpot();
        Rotation = TowardsViewer;
    }

    public void Despawn()
    {
        NavmeshAgentMover.OnDespawn();
        UnsubscribeBoostActivation();
        WakeUp();
        _onArrival = null;
        IdleSpot = null;
        Pool.Return(this);
        StopTicking();
    }

    public virtual bool IsAcceptingTarget(ICarMapWorkerTask task) => !IsBusy;

    /// <summary>Gives the worker a job, which is his from now on.</summary>
    public void SetTargetService(ICarMapWorkerTask task)
    {
        MapWorkerTask = task;
        IdleSpot = null;
        WakeUp();
        OnTargetSet();
    }

    public void OnSomeoneStartedTask(ICarMapWorkerTask task)
    {
        if (task == MapWorkerTask) ReturnToIdleSpot();
    }

    public void OnTaskComplete(ICarMapWorkerTask task)
    {
        if (task != MapWorkerTask) return;
        MapWorkerTask = null;
        ReturnToIdleSpot();
    }

    /// <summary>Takes over what the worker's kind has learned.</summary>
    public void OnUpgrade()
    {
        Power = Kind.workSpeed.GetCurrentValue();
        ApplySpeed();
    }

    public void SubscribeBoostActivation() => WorkerBoostHandler.AddBoostUser(this);

    public void UnsubscribeBoostActivation() => WorkerBoostHandler.RemoveBoostUser(this);

    public void ApplyBoost()
    {
        if (_boost.TryApply(Object)) ApplySpeed();
    }

    public void ApplySpeed()
    {
        NavmeshAgentMover.SetSpeed(Kind.movementSpeed.GetCurrentValue() + Boost);
        navmeshAgent.TurnDegreesPerSecond = TurnDegreesPerSecond;
    }

    /// <summary>Sends the worker to the job that he has just got.</summary>
    protected abstract void OnTargetSet();

    protected virtual void OnSpawn() => IsBusy = false;

    /// <summary>Lets the worker take the next job or, if there is none, go to rest.</summary>
    protected virtual void ReturnToIdleSpot()
    {
        IsBusy = false;
        _onArrival = null;
        if (_carWashWorkerHandler.SetTaskToJustAvailable(this)) return;
        IdleSpot = _carWashWorkerHandler.RequestIdleSpot();
        WalkTo(IdleSpot, RestDistance, OnReachedIdleSpot);
    }

    /// <summary>Walks to a place. What was to happen at the end of an earlier way is forgotten.</summary>
    protected void WalkTo(SceneObject target, float arrivalDistance, Action onArrival)
    {
        _onArrival = onArrival;
        NavmeshAgentMover.MoveTo(target, arrivalDistance);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (navmeshAgent.Enabled) _carWashWorkerHandler.Cars.KeepOut(navmeshAgent, stopsCars: true);
    }

    void OnReachedTarget()
    {
        var onArrival = _onArrival;
        _onArrival = null;
        onArrival.Raise();
    }

    void OnReachedIdleSpot()
    {
        Tweens.Kill(Object);
        this.RotateTo(Rotations.LookRotation(IdleSpot!.Forward.Flat(), default), TurnSeconds);
        Animator.SetAnimTrigger(FigureClips.Doze);
        _sleepParticle = Pool.Take(Kind.sleepParticle, Object);
        _sleepParticle.Object.LocalPosition = new(0, SnoreHeight, 0);
    }

    void WakeUp()
    {
        Tweens.Kill(Object);
        if (!_sleepParticle) return;
        Pool.Return(_sleepParticle);
        _sleepParticle = null;
        Animator.SetAnimTrigger(FigureClips.Idle);
    }
}
