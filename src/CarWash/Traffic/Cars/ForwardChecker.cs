namespace _Game.Scripts.CarWashSystems.CarSystem;

/// <summary>
/// Tells a car's engine whether something is in the way. Cars of a kind give way to those nearby that started before them, which makes them queue
/// without any list. Every fifth frame repeats the last answer.
/// </summary>
public sealed class ForwardChecker(Car car)
{
    const float CarDistance = 10, LookAheadDistance = 6.5f;
    const int FramesPerRest = 5;

    /// <summary>Units of the way out on which a car is still in its bay and leaves the street free.</summary>
    const float BayDistance = 2.5f;

    /// <summary>
    /// Distance between a lane's middle and people at which cars wait, and the stretch of the lane where they do, from the car's middle.
    /// </summary>
    const float PersonGap = 1.4f, NoseDistance = 1.8f, PersonDistance = 4.5f;

    /// <summary>Size of the box with which the car looks ahead. It lies along the world's axes, whatever the car's way.</summary>
    static readonly Vector3 BoxSize = new(3.5f, 1, 1);

    readonly CastHit[] _hits = new CastHit[30];
    bool _lastSphericalCheckResult, _lastEnvironmentCheckResult, _isPlayerInBay;
    int _personSeenFrame = -FramesPerRest;

    /// <summary>
    /// Whether the car slowly pushes the player aside. It does in its own bay, where he may rest after a repair: if it waited there, so would all
    /// others behind it.
    /// </summary>
    public bool IsPushingPlayer => _isPlayerInBay && !IsPersonAhead;

    bool IsPersonAhead => Clock.Frame - _personSeenFrame <= 1;

    bool IsResting => (Clock.Frame + car.Pathwalker.PathStart) % FramesPerRest == 0;

    /// <summary>Whether a car nearby goes first.</summary>
    public bool CheckSpherical()
    {
        if (!IsResting) _lastSphericalCheckResult = HasToGiveWay();
        return _lastSphericalCheckResult;
    }

    /// <summary>
    /// Lets the car wait for a worker or a driver in its way. Called every frame while he walks about, before or after the car's own.
    /// </summary>
    public void LookOutFor(GroundAgent person)
    {
        var pathwalker = car.Pathwalker;
        if (!person.HasPath || !pathwalker.HasDestination) return;
        if (Vector3.DistanceSquared(person.Position, car.Position) > PersonDistance * PersonDistance) return;
        if (pathwalker.LeadsPast(person.Position, PersonGap, NoseDistance, PersonDistance)) _personSeenFrame = Clock.Frame;
    }

    /// <summary>Whether a closed barrier or a person is in the way, ahead or behind.</summary>
    public bool CheckEnvironment(bool isForward)
    {
        if (IsPersonAhead) return true;
        if (!IsResting) _lastEnvironmentCheckResult = HasObstacle(isForward ? car.Object.Forward : -car.Object.Forward);
        return _lastEnvironmentCheckResult;
    }

    bool HasToGiveWay()
    {
        foreach (var other in car.CarTracker.cars)
            if (GoesFirst(other)) return true;
        return false;
    }

    bool GoesFirst(Car other)
    {
        if (other.RequiredServiceType != car.RequiredServiceType || other.Pathwalker.PathStart >= car.Pathwalker.PathStart) return false;
        bool isNear = Vector3.DistanceSquared(other.Position, car.Position) <= CarDistance * CarDistance;
        return (isNear || WillPass(other)) && other.IsBlockingCars;
    }

    /// <summary>Whether a car from a bay further away is about to pass this one's, which had better not be in its way by then.</summary>
    bool WillPass(Car other)
    {
        if (!car.IsLeaving || !other.IsLeaving) return false;
        bool isInBay = car.Pathwalker.progress < BayDistance;
        return isInBay && other.Pathwalker.DistanceLeft > car.Pathwalker.DistanceLeft;
    }

    bool HasObstacle(Vector3 direction)
    {
        _isPlayerInBay = false;
        int count = Physics.BoxCast(car.Position, BoxSize, Quaternion.Identity, direction, LookAheadDistance, _hits);
        for (int i = 0; i < count; i++)
        {
            var obstacle = FindObstacle(_hits[i].Collider);
            if (!obstacle.IsAlive() || !obstacle.IsBlocking(car)) continue;
            if (obstacle is CarwashPlayerBrain player && car.Pathwalker.HasDestination)
            {
                player.OnCarPath(car);
                _isPlayerInBay = car.IsInOwnBay(player.Position);
            }
            return true;
        }
        return false;
    }

    /// <summary>The obstacle that a collider belongs to. The player's body carries the collider; what steers him hangs below it.</summary>
    static ICarObstacle? FindObstacle(Collider collider)
    {
        var player = collider.Find<PlayerCharacter>();
        return player ? player.CharacterBrain as ICarObstacle : collider.Find<ICarObstacle>();
    }
}
