namespace _Game.Scripts.CarWashSystems.CarSystem;

/// <summary>What cars stop for. Sits beside its collider, or steers the player's body.</summary>
public interface ICarObstacle
{
    bool IsBlocking(Car car);
}

/// <summary>Marks what a barrier must not close upon.</summary>
public interface ICanBeDetectedByCarBarrier;
