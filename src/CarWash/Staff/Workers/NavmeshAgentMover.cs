namespace _Game.Scripts;

/// <summary>
/// Walks an agent to a place and tells when it is near. The agent is switched on only on the way. Owned by the character, whose frames it uses.
/// </summary>
public sealed class NavmeshAgentMover
{
    const float GroundReach = 1, DefaultArrivalDistance = 1.2f, RetrySeconds = 0.5f;

    GroundAgent _navMeshAgent = null!;
    ITicking _ticker = null!;
    IMovingCharacter _movingCharacter = null!;
    Vector3 _place, _targetPosition;
    double _nextTryTime;
    float _arrivalDistance = 1;
    bool _isActive;

    /// <summary>Raised when the agent is nearer to its target than the distance asked for.</summary>
    public event Action? OnReachedTarget;

    public void ResolveDependencies(GroundAgent agent, ITicking ticker, IMovingCharacter movingCharacter)
    {
        _navMeshAgent = agent;
        _ticker = ticker;
        _movingCharacter = movingCharacter;
    }

    /// <summary>Walks the agent to the ground at a place.</summary>
    public void MoveTo(SceneObject target, float arrivalDistance)
    {
        _arrivalDistance = arrivalDistance;
        _place = target.Position;
        Activate();
        Go();
    }

    public void SetSpeed(float speed) => _navMeshAgent.Speed = speed;

    public void Activate()
    {
        if (_isActive) return;
        _isActive = true;
        _navMeshAgent.Enabled = true;
        _ticker.OnTick += Tick;
    }

    public void Deactivate()
    {
        if (!_isActive) return;
        _isActive = false;
        _navMeshAgent.Enabled = false;
        _ticker.OnTick -= Tick;
    }

    public void OnDespawn()
    {
        _arrivalDistance = DefaultArrivalDistance;
        Deactivate();
        OnReachedTarget = null;
    }

    void Tick()
    {
        _movingCharacter.OnMovementTick.Raise(_navMeshAgent.Velocity);
        if (Vector3.Distance(_targetPosition, _navMeshAgent.Position) < _arrivalDistance)
        {
            Deactivate();
            OnReachedTarget.Raise();
            _movingCharacter.OnMovementTick.Raise(Vector3.Zero);
        }
        else if (!_navMeshAgent.HasPath && Clock.GameTime >= _nextTryTime) Go();
    }

    /// <summary>
    /// Sends the agent off. Tried again while it finds no path: a car may stand in the way, and drive on, or the scene only begins and has no ground
    /// yet.
    /// </summary>
    void Go()
    {
        _nextTryTime = Clock.GameTime + RetrySeconds;
        _targetPosition = Navigation.FindGround(_place, GroundReach) ?? _place;
        _navMeshAgent.GoTo(_targetPosition);
    }
}
