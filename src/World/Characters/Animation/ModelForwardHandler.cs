namespace PlovikStudio.ArcadeIdleSystem.Characters;

/// <summary>
/// Keeps a model facing a point while the character walks any way it likes, and tells the animator the way as the model sees it. Owned by
/// the model's animator controller; works only between <see cref="Activate"/> and <see cref="Deactivate"/>.
/// </summary>
public sealed class ModelForwardHandler
{
    const float TurnEasing = 10;

    static readonly int Vertical = NameHash.Of("Vertical"), Horizontal = NameHash.Of("Horizontal");

    CharacterAnimatorController _controller = null!;
    IMovingCharacter? _movingCharacter;
    bool _isActive;

    /// <summary>The point that the model faces; its height doesn't matter.</summary>
    public Vector3 TargetPoint { get; set; }

    public void ResolveDependencies(CharacterAnimatorController controller)
    {
        _controller = controller;
        _movingCharacter = controller.FindInParents<IMovingCharacter>();
    }

    public void SetTargetPoint(Vector3 point) => TargetPoint = point;

    public void Activate()
    {
        if (_isActive || !_movingCharacter.IsAlive()) return;
        _isActive = true;
        _movingCharacter.OnMovementTick += UpdateDirection;
    }

    public void Deactivate()
    {
        if (_isActive && _movingCharacter.IsAlive()) _movingCharacter.OnMovementTick -= UpdateDirection;
        _isActive = false;
        OnDisabled();
    }

    /// <summary>Lets the model look ahead again.</summary>
    public void OnDisabled()
    {
        if (_controller) _controller.Object.LocalRotation = Quaternion.Identity;
    }

    void UpdateDirection(Vector3 movement)
    {
        var model = _controller.Object;
        var direction = (TargetPoint - model.Position).Flat().Normalised();
        var goal = Rotations.LookRotation(direction, model.Rotation);
        model.Rotation = Quaternion.Slerp(model.Rotation, goal, MathF.Min(1, Clock.Delta * TurnEasing));
        _controller.SetAnimFloat(Vertical, Vector3.Dot(movement, model.Forward));
        _controller.SetAnimFloat(Horizontal, Vector3.Dot(movement, model.Right));
    }
}
