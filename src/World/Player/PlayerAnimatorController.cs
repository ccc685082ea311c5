namespace _Game.Scripts;

/// <summary>
/// Animates the player: legs follow the movement, arms what the brain in charge carries or works with.
/// The player handler wires it; it works while its model is shown.
/// </summary>
public sealed class PlayerAnimatorController : CharacterAnimatorController
{
    const float DampSeconds = 0.05f, MinWalkingSpeed = 0.01f;

    static readonly int IsUsingCarwash = NameHash.Of("isUsingCarwash");

    PlayerHandler? _playerHandler;
    PlayerBrain? _brain;
    IStacker? _stacker;
    bool _isListening;

    public void Resolve(PlayerHandler playerHandler)
    {
        base.ResolveDependencies();
        _playerHandler = playerHandler;
        if (IsActiveAndEnabled) Listen();
    }

    public override void AnimateCharacterMovement(Vector3 movement) =>
        SetAnimFloat(Magnitude, movement.Length() >= MinWalkingSpeed ? 1 : 0, DampSeconds, Clock.Delta);

    /// <summary>Does nothing: the player handler wires this animator when it is time.</summary>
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
        _playerHandler!.OnPlayerSwitch -= FollowBrain;
        LeaveBrain();
        movingCharacter!.OnSpeedChange -= UpdateSpeed;
    }

    void Listen()
    {
        if (_isListening) return;
        _isListening = true;
        base.OnEnable();
        _playerHandler!.OnPlayerSwitch += FollowBrain;
        FollowBrain();
        UpdateSpeed(movingCharacter!.AnimationSpeed);
        movingCharacter.OnSpeedChange += UpdateSpeed;
    }

    /// <summary>Listens to the brain in charge and to its stack, unless that is carried in another way.</summary>
    void FollowBrain()
    {
        LeaveBrain();
        _brain = _playerHandler!.ActivePlayer.PlayerBrain;
        _brain.onCarWashingState += SetCarWashingState;
        var stacker = _brain.Stacker!;
        if (stacker.IsFrontStacker)
        {
            _stacker = stacker;
            _stacker.OnStacked += SetStackState;
        }
        SetStackState();
    }

    void LeaveBrain()
    {
        if (_brain) _brain.onCarWashingState -= SetCarWashingState;
        if (_stacker.IsAlive()) _stacker.OnStacked -= SetStackState;
        _stacker = null;
    }

    void SetStackState() => SetCarrying(_stacker.IsAlive() && _stacker.IsHolding);

    void UpdateSpeed(float speed) => SetAnimFloat(SpeedMultiplier, speed);

    void SetCarWashingState(bool isWashing) => SetAnimBool(IsUsingCarwash, isWashing);
}
