namespace _Game.Scripts.CarWashSystems.RoadSystem;

/// <summary>
/// All roads of the car wash, with the routes of all kinds of cars. Resolved once by the scene's controller,
/// so that nothing is searched while cars drive.
/// </summary>
public sealed class RoadMap : Component
{
    public CarRoute basicCar = null!, autoWashCar = null!, repairCar = null!, toiletCar = null!;

    public readonly List<Point> points = [];
    public readonly List<Road> roads = [];

    public void ResolveDependencies()
    {
        foreach (var road in roads) road.ResolveDependencies();
        foreach (var point in points) point.ResolveDependencies(this);
    }
}
