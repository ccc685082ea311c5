namespace _Game.Scripts;

/// <summary>
/// Turns the body to where it walks, but not faster than a limit. Owned by the movement; whoever wants the body to face elsewhere switches it off.
/// </summary>
public sealed class PlayerRotator
{
    /// <summary>Most degrees that the body turns in a second.</summary>
    public float maxDegreeDelta = 720;

    PlayerMovement _movement = null!;
    bool _isListening;

    public void ResolveDependencies(PlayerMovement movement)
    {
        _movement = movement;
        Activate();
    }

    public void Activate()
    {
        if (!_isListening) _movement.OnMovementTick += RotateWith;
        _isListening = true;
        _movement.Rotation = Rotations.LookRotation(_movement.AppliedMovementVector, _movement.Rotation);
    }

    public void Deactivate()
    {
        _movement.OnMovementTick -= RotateWith;
        _isListening = false;
    }

    void RotateWith(Vector3 movement) =>
        _movement.Rotation = Rotations.RotateTowards(
            _movement.Rotation, Rotations.LookRotation(movement, _movement.Rotation), maxDegreeDelta * Clock.Delta);
}
