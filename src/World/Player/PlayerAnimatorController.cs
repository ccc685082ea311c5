namespace _Game.Scripts;

/// <summary>
/// Animates the player: legs follow the movement, arms what the brain in charge carries, and the pose the scene. The player handler wires
/// it; it works while its model is shown.
/// </summary>
public sealed class PlayerAnimatorController : CharacterAnimatorController
{
    const float DampTime = 0.05f, Standing = 0.01f;

    static readonly int
        InCarpetScene = NameHash.Of("InCarpetScene"), UsingFoamer = NameHash.Of("UsingFoamer"),
        UsingWaterCleaner = NameHash.Of("UsingWaterCleaner"), UsingBugMachine = NameHash.Of("UsingBugMachine"),
        IsUsingCarwash = NameHash.Of("isUsingCarwash");

    IStacker? _stacker;
    PlayerHandler? _playerHandler;
    PlayerBrain? _washingBrain;
    bool _isListening;

    public void Resolve(PlayerHandler playerHandler)
    {
        base.ResolveDependencies();
        _playerHandler = playerHandler;
        _washingBrain = playerHandler.playerBrains.GetValueOrDefault(SceneType.Carwash);
        if (IsOn) Listen();
    }

    public override void AnimateCharacterMovement(Vector3 movement) =>
        SetAnimFloat(Magnitude, movement.Length() >= Standing ? 1 : 0, DampTime, Clock.Delta);

    /// <summary>Waits for the handler.</summary>
    protected override void OnCreate() { }

    protected override void OnEnable()
    {
        if (_playerHandler) Listen();
    }

    protected override void OnDisable()
    {
        if (!_isListening) return;
        _isListening = false;
        base.OnDisable();
        _playerHandler!.OnPlayerSwitch -= OnStackerChange;
        if (_stacker.IsAlive()) _stacker.OnStacked -= SetStackState;
        _stacker = null;
        movingCharacter!.OnSpeedChange -= UpdateSpeed;
        if (_washingBrain) _washingBrain.onCarWashingState -= SetCarWashingState;
    }

    void Listen()
    {
        if (_isListening) return;
        _isListening = true;
        base.OnEnable();
        _playerHandler!.OnPlayerSwitch += OnStackerChange;
        OnStackerChange();
        UpdateSpeed(movingCharacter!.AnimationSpeed);
        movingCharacter.OnSpeedChange += UpdateSpeed;
        if (_washingBrain) _washingBrain.onCarWashingState += SetCarWashingState;
    }

    /// <summary>Follows the stack of the brain in charge, unless that is carried in another way.</summary>
    void OnStackerChange()
    {
        if (_stacker.IsAlive()) _stacker.OnStacked -= SetStackState;
        var stacker = _playerHandler!.ActivePlayer.PlayerBrain.Stacker!;
        _stacker = stacker.IsFrontStacker ? stacker : null;
        if (_stacker.IsAlive()) _stacker.OnStacked += SetStackState;
        SetStackState();
        SetScenePoses();
    }

    void SetStackState() => SetCarrying(_stacker.IsAlive() && _stacker.IsHolding);

    void UpdateSpeed(float speed) => SetAnimFloat(SpeedMultiplier, speed);

    void SetCarWashingState(bool isWashing) => SetAnimBool(IsUsingCarwash, isWashing);

    void SetScenePoses()
    {
        var machine = PersistManager.Instance.LastSelectedFoamerMachine;
        SetAnimBool(InCarpetScene, _playerHandler!.SceneType == SceneType.Carpet);
        SetAnimBool(UsingFoamer, machine is CarpetCleaningMachineType.FoamerMachine or CarpetCleaningMachineType.RepairMachine);
        SetAnimBool(UsingWaterCleaner, machine is CarpetCleaningMachineType.WaterCleanerMachine or CarpetCleaningMachineType.PaintMachine);
        SetAnimBool(UsingBugMachine, machine is CarpetCleaningMachineType.BugVacuum or CarpetCleaningMachineType.BugSprayer);
    }
}
