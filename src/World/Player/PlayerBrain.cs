namespace _Game.Scripts;

/// <summary>
/// How the player's body behaves in one kind of scene. Created with the managers; the scene's controller spawns it, the player handler
/// despawns it when the scene is left.
/// </summary>
public abstract class PlayerBrain : CharacterBrain, ICanTick, IHasTransform
{
    public enum Action { Jump, LocalMoveY, Move, Lock }

    const float JumpHeight = 2.8f, JumpPower = 1, LiftSeconds = 0.45f, StepSeconds = 0.2f, UsualSpeed = 6;

    /// <summary>Factors on the player's speed: of a carpet under the feet, of a boost, and of a machine that is pushed.</summary>
    public float speedMultiplier = 1, speedMultiplier2 = 1, speedMultiplier3 = 1;

    /// <summary>The player's speed in units a second, before the factors.</summary>
    public float forwardSpeed = UsualSpeed;

    /// <summary>Factor on the player's speed that the configuration sets.</summary>
    public float movementSpeedFactor = 1;

    /// <summary>The kind of character that the player is here.</summary>
    public CharacterItem characterItem = null!;

    /// <summary>Trail behind the player's feet, shown if the configuration wants it and nothing is ridden.</summary>
    public SceneObject? trails;

    /// <summary>Trail that is shown during a boost of the player's speed.</summary>
    public SceneObject? speedTrail;

    /// <summary>Shows what the player rides.</summary>
    public CharacterRideableSystem? characterRideableSystem;

    public Rideable? currentRideable;

    /// <summary>Factor on the player's speed by what he rides, 1 on foot.</summary>
    public float rideableSpeedBoost = 1;

    /// <summary>Called when any ride has ended.</summary>
    public static event System.Action? onRideableBroke;

    /// <summary>Called when a ride of the given kind has ended.</summary>
    public static event Action<RewardOfferType>? onRideableFinished;

    /// <summary>Called when the player begins to work with both hands, and when that is over: the body takes the pose for it.</summary>
    public Action<bool>? onCarWashingState;

    protected PlayerMovement playerMovement = null!;
    protected CharacterSwitcher characterSwitcher = null!;
    PlayerCharacter? _playerCharacter;
    IPlayerStacker _playerStacker = null!;

    static PlayerBrain() => Statics.OnReset(() =>
    {
        onRideableBroke = null;
        onRideableFinished = null;
    });

    /// <summary>Raised every frame by the kinds of brains that lend theirs.</summary>
    public event System.Action? OnTick;

    public SceneObject Transform => Object;
    public bool IsMoving => playerMovement.IsMoving;

    /// <summary>The player's body, on which this brain hangs.</summary>
    public override PlayerCharacter Character
    {
        get
        {
            if (_playerCharacter == null) _playerCharacter = FindInParents<PlayerCharacter>();
            return _playerCharacter!;
        }
    }

    /// <summary>Moves the player's body.</summary>
    public PlayerMovement Movement => playerMovement;

    public override Action<Vector3>? OnMovementTick
    {
        get => playerMovement.OnMovementTick;
        set => playerMovement.OnMovementTick = value;
    }

    /// <summary>The player's speed in units a second, with the factors that count here.</summary>
    public virtual float ForwardSpeed => UsualSpeed;

    public override void ResolveDependencies()
    {
        _playerStacker = (IPlayerStacker)Stacker!;
        playerMovement = FindInParents<PlayerMovement>()!;
        characterSwitcher = Character.CharacterSwitcher;
        movementSpeedFactor = LaundryRemoteConfig.Current.playerMoveSpeedFactor;
        ShowTrails(true);
    }

    public virtual void OnSpawn()
    {
        IdleInventory.onCharacterLevelUpgrade += OnCharacterLevelUpgrade;
        CharacterSwitcher.OnCharacterSwitched += UpdateAnimator;
        _playerStacker.OnSpawn();
        ChangeSpeed();
        InputManager.Instance.SetJoystickActive(isActive: true, InstanceId);
        playerMovement.ActivateMovement();
        playerMovement.SetSpeed(ForwardSpeed);
    }

    public virtual void OnDespawn()
    {
        _playerStacker.OnDespawn();
        playerMovement.DeactivateMovement();
        magnitude = 0;
        IdleInventory.onCharacterLevelUpgrade -= OnCharacterLevelUpgrade;
        CharacterSwitcher.OnCharacterSwitched -= UpdateAnimator;
    }

    /// <summary>Lets the player ride something for so many seconds, where there are rides.</summary>
    public virtual void Ride(RewardOfferType type, float seconds) { }

    public virtual bool IsOnRideable => false;

    /// <summary>Whether the player carries something or works, so that nothing should come between.</summary>
    public virtual bool HasHandsFull => _playerStacker.IsHolding;

    /// <summary>Whether the player fetches or lays down something. Whoever does that pays for nothing and wants no window.</summary>
    public virtual bool HasBusyHands => Stacker is TradingStack { IsTrading: true };

    /// <summary>Works the player's speed out anew and hands it to the movement.</summary>
    public abstract void ChangeSpeed();

    /// <summary>Takes over the animator of another skin that the player has put on.</summary>
    public virtual void UpdateAnimator(SkinTypes skin)
    {
        TakeAnimator();
        ChangeSpeed();
    }

    /// <summary>Chooses whether the player's body lets others through or pushes them.</summary>
    public void SetCollider(bool isTrigger) => Character.collider.IsTrigger = isTrigger;

    /// <summary>Starts a move of the body. Without the value or target that it needs, nothing happens.</summary>
    public void DoAction(Action action, float? value = null, SceneObject? target = null)
    {
        var model = Character.characterModel;
        if (model == null) return;
        Tweens.Complete(model);
        if (action == Action.Jump) Jump(model);
        else if (action == Action.LocalMoveY && value is { } height) model.LocalMoveYTo(height, LiftSeconds);
        else if (action is Action.Move or Action.Lock && target) StepTo(target, turns: action == Action.Lock);
    }

    protected static void InvokeOnRideableBroke() => onRideableBroke.Raise();

    protected static void InvokeOnRideableFinished(RewardOfferType ride) => onRideableFinished.Raise(ride);

    /// <summary>Does nothing: the player handler wires all brains, in its own order.</summary>
    protected override void OnCreate() { }

    protected void TakeAnimator()
    {
        CharacterAnimatorController = characterSwitcher.CharacterAnimatorController;
        onCharacterAnimatorChanged.Raise();
    }

    protected void InvokeTick() => OnTick.Raise();

    protected void ShowTrails(bool isShown)
    {
        if (trails) trails.Active = isShown && LaundryRemoteConfig.Current.hasPlayerTrails;
    }

    void OnCharacterLevelUpgrade(CharacterItem item)
    {
        if (item.id == characterItem.id) ChangeSpeed();
    }

    static void Jump(SceneObject model)
    {
        float height = model.LocalPosition.Y;
        model.LocalJumpTo(model.LocalPosition with { Y = height + JumpHeight }, JumpPower, LiftSeconds)
            .OnComplete(() => model.LocalMoveYTo(height, StepSeconds));
    }

    /// <summary>Moves the body to a target by its agent, which keeps it on the ground.</summary>
    void StepTo(SceneObject target, bool turns)
    {
        var goal = target.Position with { Y = playerMovement.Position.Y };
        var step = Tween.To(playerMovement, static body => body.Position, static (body, point) => body.agent.PlaceAt(point), goal, StepSeconds);
        if (!turns) return;
        step.Ease(Ease.InOutQuad);
        playerMovement.Object.RotateTo(target.Rotation, StepSeconds).Ease(Ease.InOutQuad);
    }
}
