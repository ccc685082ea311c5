namespace _Game.Scripts;

/// <summary>Steers the player in the laundry.</summary>
public sealed class LaundryPlayerBrain : PlayerBrain
{
    public float forwardSpeed = 6;

    public override float ForwardSpeed => forwardSpeed;
}
