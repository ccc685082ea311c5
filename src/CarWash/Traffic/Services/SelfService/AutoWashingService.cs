using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace _Game.Scripts;

/// <summary>
/// A bay that washes cars without anybody's help, behind a door that lets them out. It sends for the next car as long as it works and there is room
/// for money; when it has broken down somebody must fix it.
/// </summary>
public sealed class AutoWashingService : CarService
{
    const float DoorSeconds = 0.6f, OpenSeconds = 0.4f, FocusSeconds = 2;

    static readonly Vector3 OpenDoorScale = new(1, 1, 0);

    public readonly AutoServiceFixer autoServiceFixer = new();
    public readonly AutoWashingMachine autoWashMachine = new();
    public ProgressUI progressUI = null!;

    /// <summary>The bay's door, which opens as it loses its depth.</summary>
    public SceneObject garageDoor = null!;

    /// <summary>Model of the broken machine, which smokes in place of the gantry.</summary>
    public SceneObject brokenMachine = null!;

    public ParticleEmitter onBrokenBurstParticle = null!;
    public AutoCarwashCurrencyStorage currencyStorage = null!;
    public SceneObject ground = null!, machineRoot = null!;
    public SoundSource onMachineBroken = null!;
    public SoundClip? onMachineBrokenClip, onMachineRepairedClip;
    public CameraHandler cameras = null!;

    AutoWashMaintenanceHandler _maintenanceHandler = null!;
    AutoWashCar? _autoWashCar;
    bool _isRepaired = true, _isCurrencyStorageAvailable = true;

    public event Action? onNeedMaintenance;

    public override ServiceType CarServiceType => ServiceType.AutoCarWash;
    public override bool IsAvailable => _isRepaired && _isCurrencyStorageAvailable;

    protected override CurrencyStorage? MoneySpot => currencyStorage;
    protected override int OwedMoney => autoWashMachine.IsActive ? (int)(ServiceFee * autoWashMachine.Progress) : 0;

    public void SetMaintenanceHandler(AutoWashMaintenanceHandler handler) => _maintenanceHandler = handler;

    public override void SetCar(Car car)
    {
        if (car is AutoWashCar own) _autoWashCar = own;
    }

    public override void OnCarReachedService() => StartRoutine(Wash());

    public override void CompleteCarService()
    {
        progressUI.HideUI();
        currencyStorage.AddMoney(Object, ServiceFee);
        InvokeServiceCompletion();
        SetDoor(OpenDoorScale);
    }

    public override void SetServiceUnoccupied()
    {
        _autoWashCar = null;
        SetDoor(Vector3.One);
        _maintenanceHandler.UsedByCar();
        RequestCarOrBreakDown();
    }

    public void OnCurrencyStorageFull() => _isCurrencyStorageAvailable = false;

    /// <summary>Called when there is room for money again. A car that is here, or a repair, asks for the next one when it is over.</summary>
    public void OnCurrencyCollected()
    {
        _isCurrencyStorageAvailable = true;
        if (!_autoWashCar && _isRepaired) RequestCarOrBreakDown();
    }

    public void OnMachineRepaired()
    {
        onMachineBroken.PlayOneShot(onMachineRepairedClip);
        ShowBroken(false);
        _isRepaired = true;
        _maintenanceHandler.Fixed();
        RequestCarOrBreakDown();
    }

    protected override void ResolveDependencies()
    {
        currencyStorage.ResolveDependencies(this);
        autoServiceFixer.ResolveDependencies(this);
    }

    protected override void SetServiceInactive() => ground.Active = machineRoot.Active = false;

    protected override void ActivateService()
    {
        ground.Active = machineRoot.Active = true;
        currencyStorage.Activate();
    }

    protected override void TweenActivation()
    {
        ground.PopIn(OpenSeconds);
        machineRoot.PopIn(OpenSeconds);
        currencyStorage.Activate();
    }

    protected override void OnFrame() => autoServiceFixer.Tick();

    IEnumerator Wash()
    {
        progressUI.ShowUI();
        yield return autoWashMachine.Wash(_autoWashCar!.CarTextureHandler, progressUI);
        CompleteCarService();
    }

    /// <summary>Asks for the next car, unless the machine breaks down. A bay that is full or broken stays occupied, so that no car comes.</summary>
    void RequestCarOrBreakDown()
    {
        if (_maintenanceHandler.IsBroken()) BreakDown();
        else if (_isCurrencyStorageAvailable) MakeAvailable();
    }

    void BreakDown()
    {
        _isRepaired = false;
        if (_maintenanceHandler.IsShowingWithCamera)
            cameras.ShowObject(Object, FocusSeconds, onCameraBlendComplete: CallForRepair);
        else CallForRepair();
    }

    void CallForRepair()
    {
        onMachineBroken.PlayOneShot(onMachineBrokenClip);
        onBrokenBurstParticle.Play();
        ShowBroken(true);
        autoServiceFixer.Activate();
        onNeedMaintenance.Raise();
    }

    void ShowBroken(bool isBroken)
    {
        brokenMachine.Active = isBroken;
        autoWashMachine.autoCleanerRoot.Active = !isBroken;
    }

    void SetDoor(Vector3 scale)
    {
        Tweens.Kill(garageDoor);
        garageDoor.ScaleTo(scale, DoorSeconds);
    }
}
