namespace _Game.Scripts;

/// <summary>Steers the player in the carpet shop.</summary>
public sealed class CarpetPlayerBrain : PlayerBrain
{
    public float carpetForwardSpeed = 5;

    public override float ForwardSpeed => carpetForwardSpeed;
}
