namespace _Game.Scripts;

/// <summary>What the bought worker boost adds.</summary>
public class ExtraWorkerConfigs
{
    public bool isActive = true;
    public int extraStackCapacity = 1;
    public float extraSpeed = 2;
}
