namespace _Game.Scripts.CarWashSystems.CarSystem;

/// <summary>Something that cars stop for. Sits beside its collider, or steers the player's body.</summary>
public interface ICarObstacle
{
    bool IsBlocking(Car car);
}
