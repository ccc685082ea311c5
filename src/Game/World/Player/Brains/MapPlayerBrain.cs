namespace _Game.Scripts;

/// <summary>Steers the player on the map.</summary>
public sealed class MapPlayerBrain : PlayerBrain
{
    public float mapSpeed = 11.5f;

    public override float ForwardSpeed => mapSpeed;
}
