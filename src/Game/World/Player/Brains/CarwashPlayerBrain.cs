using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Steers the player in the car wash.</summary>
public sealed class CarwashPlayerBrain : PlayerBrain
{
    public float mapSpeed = 7.5f;

    /// <summary>Washing a car begins or ends.</summary>
    public Action<bool>? onCarWashingState;

    public override float ForwardSpeed => mapSpeed;

    public override void ChangeSpeed()
    {
        playerMovement.SetSpeed(ForwardSpeed);
        playerMovement.SetAnimationSpeed(ForwardSpeed / 12 + 1.2f);
    }

    protected override void OnFrame() => InvokeTick();
}
