using _Game.Scripts.CarWashSystems.CarSystem;

namespace _Game.Scripts;

/// <summary>
/// Steers the player in the car wash. He washes cars on their machine, which he pushes for as long as he holds the button; cars stop for him.
/// What he can do grows with upgrades.
/// </summary>
public sealed class CarwashPlayerBrain : PlayerBrain, ICarObstacle, ICarWashingMachineUser, ICarRepairman, IEngineer, ICanCollectNitroKeys
{
    const float HornPause = 2, HornVolume = 0.35f, StandHeight = 0.3f;

    /// <summary>Whoever repairs goes from one side of the car to the next, and is still at work meanwhile.</summary>
    const float RepairBreakSeconds = 4;

    /// <summary>How close to the middle of its lane a person stops a car, and from how far: whoever is at its side is pushed away instead.</summary>
    const float PassingGap = 1.5f, NoseDistance = 2, StoppingDistance = 6.5f;

    /// <summary>Speed at which the player's steps are shown when he stands, and how much faster he has to walk for one more.</summary>
    const float StandingAnimationSpeed = 1.2f, SpeedPerAnimationSpeed = 12;

    const int NearCameraPriority = 6, NoCameraPriority = 0;

    /// <summary>How strongly devices shake when something begins or ends, and while a machine is pushed.</summary>
    const float HapticAmplitude = 0.3f, HapticFrequency = 0.5f, PushHapticAmplitude = 0.22f, PushHapticFrequency = 0.07f;

    /// <summary>What he and his yard have got better in. It stays with him when the yard's scene goes.</summary>
    public CarWashUpgrades upgrades = null!;

    public UpgradeValues movementSpeeds = null!, washPowers = null!, repairPowers = null!, fixPowers = null!;

    public readonly MoneyCollector moneyCollector = new();
    public readonly NitroClubKeyCollector nitroClubKeyCollector = new();

    CarWashingService? _carWashingService;

    /// <summary>Parent of the player's body, except while he stands on a machine.</summary>
    PlayerHandler _playerHandler = null!;

    float _walkSpeed = 7.5f, _washPower, _repairPower, _fixPower;
    PotionScales _potion = PotionScales.None;
    double _nextHornTime, _lastRepairTime = double.NegativeInfinity;

    /// <summary>Whether the player stands on a machine: from the start of the foam until the car shines.</summary>
    public bool IsWashing { get; private set; }

    public bool IsPotionActive { get; private set; }

    /// <summary>The cars that drive about, which push the player aside. Lent by the scene for as long as he is in it.</summary>
    public CarTracker? Cars { get; set; }

    public override bool HasHandsFull => base.HasHandsFull || IsWashing || Clock.GameTime < _lastRepairTime + RepairBreakSeconds;
    public override float ForwardSpeed => _walkSpeed * _potion.Speed;
    public float MaxCleaningSpeed => _washPower * _potion.Washing;
    public float RepairPower => _repairPower * _potion.Repair;
    public float FixPower => _fixPower * _potion.Repair;

    public override void ResolveDependencies()
    {
        base.ResolveDependencies();
        _playerHandler = FindInParents<PlayerHandler>()!;
        moneyCollector.Initialize(this);
        nitroClubKeyCollector.Resolve(this);
    }

    public override void OnSpawn()
    {
        base.OnSpawn();
        foreach (var table in GetUpgradeValues()) table.OnUpgrade += OnUpgrade;
        moneyCollector.activityHandler.Clear();
        OnUpgrade();
    }

    public override void OnDespawn()
    {
        base.OnDespawn();
        if (IsWashing) OnFinishedWateringCar();
        foreach (var table in GetUpgradeValues()) table.OnUpgrade -= OnUpgrade;
        DeactivatePotion();
        Cars = null;
    }

    public void ActivatePotion() => SetPotion(isActive: true, PotionScales.Configured);

    public void DeactivatePotion() => SetPotion(isActive: false, PotionScales.None);

    /// <summary>Takes over what the player's upgrades are worth by now.</summary>
    public void OnUpgrade()
    {
        _walkSpeed = movementSpeeds.GetCurrentValue();
        _washPower = washPowers.GetCurrentValue();
        _repairPower = repairPowers.GetCurrentValue();
        _fixPower = fixPowers.GetCurrentValue();
        ChangeSpeed();
    }

    public override void ChangeSpeed()
    {
        playerMovement.SetSpeed(ForwardSpeed);
        playerMovement.SetAnimationSpeed(ForwardSpeed / SpeedPerAnimationSpeed + StandingAnimationSpeed);
    }

    /// <summary>Whether the player is in a car's way. It passes him where he stands beside the lane, at his money or his work.</summary>
    public bool IsBlocking(Car car) => car.Pathwalker.LeadsPast(playerMovement.Position, PassingGap, NoseDistance, StoppingDistance);

    /// <summary>Sounds the horn of a car that has the player in its way.</summary>
    public void OnCarPath(Car car)
    {
        if (Clock.GameTime < _nextHornTime) return;
        _nextHornTime = Clock.GameTime + HornPause;
        SoundManager.Instance.PlaySound(SoundType.CarHorn1, HornVolume);
    }

    public bool RequestUsageTick()
    {
        bool isHeld = Input.IsUsingTool;
        FeedbackManager.Instance.SetContinuousHaptic(isHeld, PushHapticAmplitude, PushHapticFrequency);
        return isHeld;
    }

    public void SetWashingMachineService(CarWashingService service)
    {
        _carWashingService = service;
        service.SetCamera(NearCameraPriority);
    }

    /// <summary>Puts the player on the machine, with empty hands.</summary>
    public void OnStartedFoamingCar()
    {
        IsWashing = true;
        moneyCollector.activityHandler.SetDisabled(InstanceId);
        playerMovement.DeactivateMovement();
        playerMovement.SetSnapability(false);
        var body = playerMovement.Object;
        body.SetParent(_carWashingService!.CurrentMachine.MachineTransform, keepWorldPose: false);
        body.LocalPosition = new(0, StandHeight, 0);
        InputManager.Instance.SetJoystickActive(isActive: false, InstanceId);
        if (Stacker.IsAlive()) Stacker.Clear();
        TellWashing(true);
        SoundManager.Instance.PlaySound(SoundType.Click);
    }

    public void OnFinishedFoamingCar() => TellWashing(false);

    public void OnStartedWateringCar()
    {
        TellWashing(true);
        SoundManager.Instance.PlaySound(SoundType.Click);
    }

    public void OnFinishedWateringCar()
    {
        IsWashing = false;
        FeedbackManager.Instance.SetContinuousHaptic(isOn: false, PushHapticAmplitude, PushHapticFrequency);
        moneyCollector.activityHandler.SetEnabled(InstanceId);
        _carWashingService!.SetCamera(NoCameraPriority);
        var body = playerMovement.Object;
        body.SetParent(_playerHandler.Object);
        playerMovement.SetSnapability(true);
        playerMovement.ActivateMovement();
        playerMovement.agent.PlaceAt(body.Position with { Y = 0 });
        InputManager.Instance.SetJoystickActive(isActive: true, InstanceId);
        TellWashing(false);
        SoundManager.Instance.PlaySound(SoundType.CleaningComplete);
    }

    public void FixFeedback()
    {
        _lastRepairTime = Clock.GameTime;
        FeedbackManager.Instance.PlayRepairHaptic();
    }

    /// <summary>Does nothing, as the player isn't sent to jobs.</summary>
    public void OnSomeoneStartedTask(ICarMapWorkerTask task) { }

    public void OnTaskComplete(ICarMapWorkerTask task) { }

    protected override void OnFrame()
    {
        InvokeTick();
        if (!IsWashing) Cars?.KeepOut(playerMovement.agent);
    }

    IEnumerable<UpgradeValues> GetUpgradeValues() => [movementSpeeds, washPowers, repairPowers, fixPowers];

    void SetPotion(bool isActive, PotionScales scales)
    {
        if (IsPotionActive == isActive) return;
        IsPotionActive = isActive;
        _potion = scales;
        ChangeSpeed();
    }

    void TellWashing(bool isWashing)
    {
        onCarWashingState.Raise(isWashing);
        FeedbackManager.Instance.GenerateHaptic(HapticAmplitude, HapticFrequency);
    }
}
