using System.Numerics;

namespace _Game.Scripts.CarWashSystems.CarSystem;

/// <summary>
/// Tells a car's engine whether something is in the way. Cars of a kind give way to those nearby that started before them, which makes them queue
/// without any list. Every fifth frame repeats the last answer.
/// </summary>
public sealed class ForwardChecker(Car car)
{
    const float GapSquared = 100, MaxDistance = 6.5f;
    const int Rest = 5;

    /// <summary>Between a lane's middle and staff, and the stretch of it on which cars wait for them, from the car's middle.</summary>
    const float StaffGap = 1.4f, Nose = 1.8f, StaffDistance = 4.5f;

    /// <summary>Along the world's axes, whatever the car's way.</summary>
    static readonly Vector3 BoxSize = new(3.5f, 1, 1);

    readonly Hit[] _hits = new Hit[30];
    bool _lastSphericalCheckResult, _lastEnvironmentCheckResult;
    int _staffSeen = -Rest;

    bool IsResting => (Clock.Frame + car.Pathwalker.PathStart) % Rest == 0;

    /// <summary>Looks around for cars that go first.</summary>
    public bool CheckSpherical()
    {
        if (IsResting) return _lastSphericalCheckResult;
        var (place, kind, walker) = (car.Position, car.RequiredServiceType, car.Pathwalker);
        foreach (var other in car.CarTracker.cars)
        {
            if (other.RequiredServiceType != kind || other.Pathwalker.PathStart >= walker.PathStart
                || Vector3.DistanceSquared(other.Position, place) > GapSquared || !other.IsBlockingCars) continue;
            return _lastSphericalCheckResult = true;
        }
        return _lastSphericalCheckResult = false;
    }

    /// <summary>Somebody of the staff walks about. Called every frame, before or after the car's own.</summary>
    public void LookOutFor(NavAgent person)
    {
        var walker = car.Pathwalker;
        if (!person.HasPath || !walker.HasDestination || Vector3.DistanceSquared(person.Position, car.Position) > StaffDistance * StaffDistance) return;
        if (walker.LeadsPast(person.Position, StaffGap, Nose, StaffDistance)) _staffSeen = Clock.Frame;
    }

    /// <summary>Looks ahead, or behind, for closed barriers and people.</summary>
    public bool CheckEnvironment(bool isForward)
    {
        if (Clock.Frame - _staffSeen <= 1) return true;
        if (IsResting) return _lastEnvironmentCheckResult;
        var ahead = isForward ? car.Object.Forward : -car.Object.Forward;
        int count = Physics.BoxCast(car.Position, BoxSize, Quaternion.Identity, ahead, MaxDistance, _hits);
        for (int i = 0; i < count; i++)
        {
            var obstacle = FindObstacle(_hits[i].Collider);
            if (!obstacle.IsAlive() || !obstacle.IsBlocking(car)) continue;
            if (obstacle is CarwashPlayerBrain player && car.Pathwalker.HasDestination) player.OnCarPath(car);
            return _lastEnvironmentCheckResult = true;
        }
        return _lastEnvironmentCheckResult = false;
    }

    /// <summary>The player's body carries the collider; what steers him hangs below it.</summary>
    static ICarObstacle? FindObstacle(Collider collider) =>
        collider.Find<PlayerCharacter>() is var player && player ? player.CharacterBrain as ICarObstacle : collider.Find<ICarObstacle>();
}
