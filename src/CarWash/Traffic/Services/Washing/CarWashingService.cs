using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace _Game.Scripts;

/// <summary>
/// A bay in which the player or a worker washes cars. A car that waits there is a job for them. The bay opens its machine for the car, pays the fee
/// into its money spot, and lets the car go once nobody stands in its way.
/// </summary>
public sealed class CarWashingService : CarService, ICarMapWorkerTask, IZoneResolver
{
    const float OpenSeconds = 0.35f;
    const int FramesBetweenLooks = 3;

    /// <summary>Size of the space round the middle of the bay that must be free of people before the car leaves.</summary>
    public Vector3 checkSize = new(2, 2, 4);

    /// <summary>The zone where one steps on the machine.</summary>
    public WashingServiceZone machineZone = null!;

    public CarWashingMachine basicMachine = null!;
    public PremiumWashingMachine premiumWashingMachine = null!;

    /// <summary>What is shown once the bay is bought, and what is shown until then.</summary>
    public SceneObject ground = null!, lockedSetup = null!;

    public CurrencyStorage currencyStorage = null!;
    public PremiumMachineOffer premiumMachineOffer = null!;

    /// <summary>Camera that looks at the bay from near while the player washes.</summary>
    public CameraShot vcam = null!;

    readonly Collider[] _boxHits = new Collider[30];
    BasicCar? _basicCar;

    public event Action<ICarMapWorkerTask>? OnTaskArised;
    public event Action<ICarMapWorkerTask, ICanCompleteTasks>? OnTaskStarted;
    public event Action<ICarMapWorkerTask>? OnTaskComplete;

    /// <summary>Never raised, as nobody leaves a wash half done.</summary>
    public event Action<ICarMapWorkerTask>? OnTaskLeftIncomplete { add { } remove { } }

    /// <summary>The machine of the bay: basic at first, premium once that is bought.</summary>
    public WashingArch CurrentMachine { get; private set; } = null!;

    public SceneObject TargetPlace => machineZone.Object;
    public override ServiceType CarServiceType => ServiceType.CarWash;
    protected override CurrencyStorage? MoneySpot => currencyStorage;
    protected override int OwedMoney => CurrentMachine.IsActive ? (int)(ServiceFee * CurrentMachine.WorkDoneShare) : 0;

    public override void SetCar(Car car)
    {
        if (car is BasicCar basic) _basicCar = basic;
    }

    public override void OnCarReachedService()
    {
        CurrentMachine.TweenOpen();
        machineZone.TweenOpen();
        OnTaskArised.Raise(this);
    }

    /// <summary>Lets the player wash, who has stood long enough on the zone.</summary>
    public void ActivateMachine()
    {
        if (machineZone.ZoneInteractor is not IHasCarWashBrain visitor) return;
        var player = visitor.CarwashBrain as CarwashPlayerBrain;
        if (player) ActivateMachine(player);
    }

    /// <summary>Starts the wash with whoever pushes the machine.</summary>
    public void ActivateMachine(ICarWashingMachineUser user)
    {
        if (CurrentMachine.IsActive) return;
        user.SetWashingMachineService(this);
        machineZone.TweenClosed();
        OnTaskStarted.Raise(this, user);
        CurrentMachine.ActivateWashing(this, user, _basicCar!);
    }

    public override void CompleteCarService()
    {
        OnTaskComplete.Raise(this);
        currencyStorage.AddMoney(Object, ServiceFee);
        StartRoutine(LetCarGo());
    }

    /// <summary>Sets the priority of the camera that looks at the bay from near. At 0 that isn't seen.</summary>
    public void SetCamera(int priority) => vcam.Priority = priority;

    /// <summary>Replaces the bay's machine by the premium one, from the next car on or for the one that waits now.</summary>
    public void SetPremiumMachineActive()
    {
        if (CurrentMachine.IsActive)
        {
            StartRoutine(ChangeAfterWash());
            return;
        }
        bool isCarWaiting = CurrentMachine.IsOpen;
        if (isCarWaiting) CurrentMachine.TweenClosed();
        (basicMachine.arch.Active, premiumWashingMachine.arch.Active) = (false, true);
        CurrentMachine = premiumWashingMachine;
        if (isCarWaiting) CurrentMachine.TweenOpen();
    }

    protected override void ResolveDependencies()
    {
        CurrentMachine = basicMachine;
        machineZone.ResolveDependencies(this);
        premiumMachineOffer.ResolveDependencies(this);
    }

    protected override void SetServiceInactive()
    {
        ground.Active = false;
        lockedSetup.Active = true;
    }

    protected override void ActivateService()
    {
        ground.Active = true;
        lockedSetup.Active = false;
        currencyStorage.Activate();
    }

    protected override void TweenActivation()
    {
        ground.Active = true;
        ground.ScaleTo(1, OpenSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
        lockedSetup.ScaleTo(0, OpenSeconds).Ease(Ease.InBack).OnComplete(() =>
        {
            lockedSetup.Active = false;
            currencyStorage.Activate();
            onOpeningTweenCompleted.Raise();
        });
    }

    IEnumerator LetCarGo()
    {
        while (!IsInsideEmpty()) yield return Wait.Frames(FramesBetweenLooks);
        InvokeServiceCompletion();
    }

    IEnumerator ChangeAfterWash()
    {
        yield return Wait.Until(() => !CurrentMachine.IsActive);
        SetPremiumMachineActive();
    }

    bool IsInsideEmpty()
    {
        int count = Physics.OverlapBox(Position + Vector3.UnitY * checkSize.Y / 2, checkSize, Rotation, _boxHits);
        for (int i = 0; i < count; i++)
            if (_boxHits[i].Find<IMovingCharacter>().IsAlive()) return false;
        return true;
    }
}
