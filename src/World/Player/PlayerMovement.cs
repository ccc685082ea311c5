namespace _Game.Scripts;

/// <summary>
/// Walks the player's body by the stick, as the camera sees directions. Runs every frame between activation and deactivation by the
/// brain in charge. Any deflection walks at full speed.
/// </summary>
public sealed class PlayerMovement : Component, IZoneInteractor, IMovingCharacter, IHasCarWashBrain
{
    /// <summary>Deflection of the stick below which it counts as released.</summary>
    const float MinDeflection = 0.1f;

    public readonly PlayerRotator playerRotator = new();
    public GroundAgent agent = null!;

    InputManager _inputManager = null!;
    PlayerHandler? _playerHandler;
    float _speed;

    /// <summary>The body has moved since the last physics step. Zones look only then: one of these steps must see even the shortest walk.</summary>
    bool _hasMovedUnseen;

    /// <summary>Called every frame with the body's movement, also with zero while it stands.</summary>
    public Action<Vector3>? OnMovementTick { get; set; }

    public Action<float>? OnSpeedChange { get; set; }

    /// <summary>Direction times speed of the player in this frame.</summary>
    public Vector3 AppliedMovementVector { get; private set; }

    public bool IsMoving { get; private set; }

    /// <summary>When the body moved for the last time, in game time; 0 if it hasn't moved yet.</summary>
    public double LastMoveTime { get; private set; }

    public bool IsBusy => QuietMoment.IsPlayerOccupied || (_playerHandler && _playerHandler.ActivePlayer.PlayerBrain.HasBusyHands);

    public SceneObject Transform => Object;
    public PlayerBrain? CarwashBrain => _playerHandler ? _playerHandler.playerBrains.GetValueOrDefault(SceneType.Carwash) : null;

    /// <summary>Whether zones may pull the player's body to their middle.</summary>
    public bool IsSnappable { get; private set; } = true;

    /// <summary>How much faster than usual the player's running looks.</summary>
    public float AnimationSpeed { get; set; } = 1;

    public void ResolveDependencies()
    {
        _inputManager = InputManager.Instance;
        _playerHandler = FindInParents<PlayerHandler>();
        playerRotator.ResolveDependencies(this);
    }

    public void ActivateMovement() => Enabled = agent.Enabled = true;

    public void DeactivateMovement() => Enabled = agent.Enabled = false;

    /// <summary>Sets the player's speed in units a second. What he wears adds its percentage.</summary>
    public void SetSpeed(float speed) => _speed = speed * ((WornBonus.Total.extraMovementSpeed ?? 0) + 100) / 100;

    public void SetAnimationSpeed(float speed)
    {
        AnimationSpeed = speed;
        OnSpeedChange.Raise(speed);
    }

    /// <summary>Puts the body where the player begins, or was when he left the scene.</summary>
    public void Arrive(Vector3 place)
    {
        agent.PlaceAt(place);
        IsMoving = _hasMovedUnseen = false;
    }

    public void SetSnapability(bool isSnappable) => IsSnappable = isSnappable;

    /// <summary>Lets the player walk to a place by himself, unless he is steered again.</summary>
    public void WalkTo(Vector3 place)
    {
        agent.Speed = _speed;
        agent.GoTo(place);
    }

    /// <summary>Pulls the player's body to the middle of a zone. Ignored while he is steered.</summary>
    public void MoveTowardsZone(Vector3 position)
    {
        if (_inputManager.GetJoystickInput().Length() < MinDeflection) agent.PlaceAt(position);
    }

    protected override void OnPhysicsStep() => _hasMovedUnseen = false;

    protected override void OnFrame()
    {
        var direction = ViewPoint.Current.Rotation.Rotate(_inputManager.GetJoystickInput()).Flat().Normalised();
        bool isSteered = direction != Vector3.Zero;
        if (isSteered) agent.DropPath();
        AppliedMovementVector = isSteered ? direction * _speed : agent.Velocity;
        bool isWalking = isSteered || agent.HasPath;
        IsMoving = isWalking || _hasMovedUnseen;
        _hasMovedUnseen |= isWalking;
        if (IsMoving) LastMoveTime = Clock.GameTime;
        if (isSteered) agent.Move(AppliedMovementVector * Clock.Delta);
        OnMovementTick.Raise(AppliedMovementVector);
    }
}
