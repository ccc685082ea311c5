using _Game.Scripts.CarWashSystems.CarSystem;
using Quenvar.Art.CarWash;

namespace Quenvar.Playthrough;

/// <summary>
/// Watches all cars of the car wash: how many are there, how often two touched each other in view,
/// and how long any of them has stood outside its bay.
/// </summary>
sealed class TrafficWatch
{
    /// <summary>Cars may stand inside one another in the tunnels.</summary>
    const float HiddenDepth = 1;

    const float CarHalfWidth = 0.95f, MinMoveDistance = 0.05f;

    readonly Dictionary<Car, (Vector3 Place, double Since)> _stands = [];
    readonly HashSet<(Car, Car)> _touching = [];

    public int TouchCount { get; private set; }

    /// <summary>Seconds that a car has stood on the road, at most. Barriers that wait for the player count, too.</summary>
    public float LongestStandSeconds { get; private set; }

    public int CarCount => _stands.Count;

    /// <summary>Called once a frame.</summary>
    public void Update()
    {
        var cars = CarWashSceneController.Current.CarSpawnManager.CarTracker.cars;
        foreach (var car in cars)
        {
            if (!_stands.TryGetValue(car, out var stand))
            {
                car.onDespawn += Leave;
                stand = (car.Position, Clock.GameTime);
            }
            bool isServed = car.CarService && Vector3.Distance(car.CarService.ServicePoint.Position, car.Position) < 1;
            if (isServed || Vector3.Distance(car.Position, stand.Place) > MinMoveDistance) stand = (car.Position, Clock.GameTime);
            _stands[car] = stand;
            if (Clock.GameTime - stand.Since > LongestStandSeconds) LongestStandSeconds = (float)(Clock.GameTime - stand.Since);
        }
        for (int i = 0; i < cars.Count; i++)
            for (int j = 0; j < i; j++)
            {
                if (!AreTouching(cars[i], cars[j])) _touching.Remove((cars[i], cars[j]));
                else if (_touching.Add((cars[i], cars[j]))) TouchCount++;
            }
    }

    void Leave(Car car)
    {
        car.onDespawn -= Leave;
        _stands.Remove(car);
        _touching.RemoveWhere(pair => pair.Item1 == car || pair.Item2 == car);
    }

    /// <summary>Whether their rectangles on the ground meet: they do unless one of their four axes has a gap.</summary>
    static bool AreTouching(Car a, Car b)
    {
        if (Vector3.DistanceSquared(a.Position, b.Position) > 25) return false;
        if (IsHidden(a) || IsHidden(b)) return false;
        var offset = b.Position - a.Position;
        foreach (var axis in new[] { a.Object.Forward, a.Object.Right, b.Object.Forward, b.Object.Right })
            if (MathF.Abs(Vector3.Dot(offset, axis)) > Reach(a, axis) + Reach(b, axis)) return false;
        return true;
    }

    static bool IsHidden(Car car) =>
        car.Position.X - Businesses.CarWash.Origin.X is < CarWashPlan.LeftHillX - HiddenDepth or > CarWashPlan.RightHillX + HiddenDepth;

    static float Reach(Car car, Vector3 axis) =>
        MathF.Abs(Vector3.Dot(car.Object.Forward, axis)) * car.Find<CarView>()!.Model.Length / 2
        + MathF.Abs(Vector3.Dot(car.Object.Right, axis)) * CarHalfWidth;
}
