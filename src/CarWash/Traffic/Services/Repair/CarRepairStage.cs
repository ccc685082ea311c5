using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;

namespace _Game.Scripts;

/// <summary>
/// One kind of repair on the car of a bay. Its bay activates it for a car that needs it and ticks it every frame; it goes on for as long as somebody
/// works in its zone, once the car is up on the lift.
/// </summary>
public abstract class CarRepairStage : IZoneResolver
{
    public RepairServiceZone repairZone = null!;
    public ProgressUI progressUI = null!;

    CarRepairService _carRepairService = null!;
    bool _isStageCompleted = true, _hasWorker, _isWorking;

    /// <summary>What the present car pays for this repair.</summary>
    public int Fee { get; set; }

    protected RepairCar Car { get; private set; } = null!;

    public void ResolveDependencies(CarRepairService service)
    {
        _carRepairService = service;
        repairZone.ResolveDependencies(this);
        repairZone.OnRepairStageTrigger += StartWork;
        repairZone.OnTriggerInterrupted += StopWork;
    }

    public virtual void SetCar(RepairCar car) => Car = car;

    /// <summary>Opens the zone of the repair; from now on somebody can work there.</summary>
    public void Activate()
    {
        _isStageCompleted = false;
        SetProgress(0);
        progressUI.ShowUI();
        repairZone.TweenOpen();
    }

    public void Tick()
    {
        if (!_hasWorker) return;
        var lift = _carRepairService.forklift;
        if (!lift.IsLifted)
        {
            lift.Raise(Clock.Delta);
            return;
        }
        if (!_isWorking) OnServiceProcessStart();
        _isWorking = true;
        var repairman = repairZone.CurrentRepairman!;
        repairman.FixFeedback();
        PreparedZoneTick(Clock.Delta * repairman.RepairPower);
    }

    protected abstract void OnServiceProcessStart();

    protected abstract void OnServiceProcessExit();

    /// <param name="workSeconds">Seconds of work, which are longer for skilled hands.</param>
    protected abstract void PreparedZoneTick(float workSeconds);

    protected void SetProgress(float progress) => progressUI.SetProgressBar(progress);

    protected void OnStageCompleted()
    {
        _isStageCompleted = true;
        StopWork();
        progressUI.HideUI();
        repairZone.OnTaskCompleted();
        repairZone.TweenClosed();
        _carRepairService.OnStageCompleted(this);
    }

    /// <summary>Called when somebody is ready to work.</summary>
    void StartWork() => _hasWorker = !_isStageCompleted;

    /// <summary>Called when whoever worked has gone. What has been done stays done.</summary>
    void StopWork()
    {
        if (_isWorking) OnServiceProcessExit();
        _hasWorker = _isWorking = false;
    }
}
