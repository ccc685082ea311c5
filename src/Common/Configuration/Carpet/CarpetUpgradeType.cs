namespace _Game.Scripts;

/// <summary>What can be improved in the carpet shop. Saves hold the names.</summary>
public enum CarpetUpgradeType
{
    MovementSpeed,
    FoamSize,
    WaterSize,
    WorkerCount,
    WorkerSpeed,
    WorkerCapacity,
}
