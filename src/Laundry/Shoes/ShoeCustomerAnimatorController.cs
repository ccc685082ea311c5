namespace _Game.Scripts;

/// <summary>Animates a <see cref="ShoeCustomer"/>, who tells it whenever he stops and goes on.</summary>
public sealed class ShoeCustomerAnimatorController : Component
{
    static readonly NameHash IsCarrying = "IsCarrying", Moving = "Moving";

    MotionClipPlayer _animator = null!;

    public void SetMovement(bool isMoving, bool isCarrying)
    {
        _animator.Set(Moving, isMoving);
        _animator.Set(IsCarrying, isCarrying);
    }

    protected override void OnCreate() => _animator = Find<MotionClipPlayer>()!;
}
