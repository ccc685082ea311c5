namespace _Game.Scripts;

/// <summary>What the bought worker boost adds.</summary>
public class ExtraWorkerConfigs
{
    public bool isActive = true;
    [Limits(0, 100)] public int extraStackCapacity = 1;
    [Limits(0, 20)] public float extraSpeed = 2;
}
