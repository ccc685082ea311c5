namespace _Game.Scripts.CarWashSystems.CarSystem;

/// <summary>The live cars of the car wash, in the order in which they came. Owned by the spawn manager.</summary>
public sealed class CarTracker
{
    public readonly List<Car> cars = [];

    public void AddCar(Car car) => cars.Add(car);

    public void ReleaseCarIndex(Car car) => cars.Remove(car);

    /// <summary>Pushes a person aside who gets into a car, so that none parks with somebody inside.</summary>
    /// <param name="person">The person, for whom this is called every frame while he is about.</param>
    /// <param name="stopsCars">Whether cars wait when the person walks close before their nose. For the player they look out by themselves.</param>
    public void KeepOut(GroundAgent person, bool stopsCars = false)
    {
        foreach (var car in cars)
        {
            if (stopsCars) car.ForwardChecker.LookOutFor(person);
            var direction = car.GetWayOut(person.Position);
            if (direction != default) person.Move(direction);
        }
    }
}
