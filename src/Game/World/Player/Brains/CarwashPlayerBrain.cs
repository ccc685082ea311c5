namespace _Game.Scripts;

/// <summary>Steers the player in the car wash.</summary>
public sealed class CarwashPlayerBrain : PlayerBrain
{
    public float mapSpeed = 7.5f;

    public override float ForwardSpeed => mapSpeed;
}
