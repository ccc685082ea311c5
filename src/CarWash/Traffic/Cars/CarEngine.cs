using _Game.Scripts.CarWashSystems.RoadSystem;

namespace _Game.Scripts.CarWashSystems.CarSystem.CarEngines;

/// <summary>How fast cars of a kind drive where, and how soon they get up speed and lose it.</summary>
public sealed class EngineData
{
    /// <summary>Speed on the way to the service and on the way out, in units a second.</summary>
    public float onServicePathSpeed = 12, onExitSpeed = 12;

    /// <summary>How fast the speed nears its goal, as a share a second: while the car drives freely, and while something stops it.</summary>
    public float acceleration = 6, stopDamp = 16;
}

/// <summary>
/// Drives a car: the car's states say where to and how fast, the engine gets up speed, stops for whatever is in the way and turns the car. Ticks
/// with the car from the start of a drive to its end.
/// </summary>
public class CarEngine
{
    const int KeptTurnCount = 10;
    const float SharpTurnDegrees = 5, TurnEasing = 10, WheelDegreesPerUnit = 100;

    /// <summary>Speed for each unit that is left before a stop, and speed of the last bit.</summary>
    const float BrakingSpeedPerUnit = 3, CrawlingSpeed = 1.2f;

    /// <summary>Speed of a car that pushes the player aside.</summary>
    const float PushingSpeed = 2.5f;

    public EngineData engineData = new();

    /// <summary>The wheels, which turn as the car drives.</summary>
    public SceneObject[] tires = [];

    readonly float[] _lastTurnDegrees = new float[KeptTurnCount];
    int _turnCount;
    float _currentSpeed, _priorSpeed;
    bool _isActive, _stopsAtTarget;
    Car _car = null!;
    Pathwalker _pathwalker = null!;

    /// <summary>Raised at every tick, with the speed asked of the car and its change since the last tick.</summary>
    public event Action<float, float>? onEngineTicked;

    /// <summary>Raised at every tick, with <see cref="RotationalChange"/>.</summary>
    public event Action<float>? OnRotationChange;

    public virtual float TargetSpeed { get; set; }

    /// <summary>By how many degrees the car's nose is behind its way, as a mean of the last ticks.</summary>
    public float RotationalChange { get; private set; }

    public void ResolveDependencies(Car car)
    {
        _car = car;
        _pathwalker = car.Pathwalker;
    }

    /// <summary>Starts a drive, or changes its goal.</summary>
    /// <param name="target">The end of the drive.</param>
    /// <param name="queuesAnew">Whether the car queues up anew behind all others, or keeps its right of way.</param>
    /// <param name="stopsAtTarget">Whether the car stops at the target, or only vanishes from sight.</param>
    public void ActivateEngine(Point target, bool queuesAnew, bool stopsAtTarget = true)
    {
        _stopsAtTarget = stopsAtTarget;
        _pathwalker.SetPath(target, queuesAnew);
        if (_isActive) return;
        _isActive = true;
        _car.OnTick += Tick;
    }

    public void DeactivateEngine()
    {
        if (!_isActive) return;
        _isActive = false;
        _car.OnTick -= Tick;
        _car.ClearPriorSpeeds();
        _currentSpeed = _priorSpeed = 0;
    }

    /// <summary>Turns the car at once to where it drives.</summary>
    public void CorrectRotation() => _car.Rotation = Rotations.LookRotation(_pathwalker.MovementDirection, _car.Rotation);

    void Tick()
    {
        var direction = _pathwalker.MovementDirection;
        bool isReversing = Vector3.Dot(_car.Object.Forward, direction) < 0;
        float drivenSpeed = _currentSpeed;
        ChangeSpeed(FindGoalSpeed(!isReversing));
        if (isReversing) drivenSpeed /= 2;
        if (RotationalChange > SharpTurnDegrees) drivenSpeed /= 2;
        _pathwalker.speed = drivenSpeed;
        TurnTowards(isReversing ? -direction : direction);
        _pathwalker.Tick();
        if (_isActive) _car.NavMeshObstacle.Enabled = _pathwalker.AppliedSpeed == 0;
        RotateWheels(_pathwalker.AppliedSpeed);
        onEngineTicked.Raise(drivenSpeed, drivenSpeed - _priorSpeed);
        _priorSpeed = drivenSpeed;
    }

    /// <summary>How fast the car is to drive. Asks for both reasons to stop each time, as each check keeps its answer for later frames.</summary>
    float FindGoalSpeed(bool isForward)
    {
        bool isOtherFirst = _car.ForwardChecker.CheckSpherical();
        bool isWayBlocked = _car.ForwardChecker.CheckEnvironment(isForward);
        if (isOtherFirst) return 0;
        if (!isWayBlocked) return TargetSpeed;
        return _car.ForwardChecker.IsPushingPlayer ? PushingSpeed : 0;
    }

    /// <summary>Brings the speed of the next tick nearer to what is wanted.</summary>
    void ChangeSpeed(float goalSpeed)
    {
        if (_stopsAtTarget) goalSpeed = MathF.Min(goalSpeed, CrawlingSpeed + _pathwalker.DistanceLeft * BrakingSpeedPerUnit);
        float easing = goalSpeed < _currentSpeed ? engineData.stopDamp : engineData.acceleration;
        _currentSpeed += (goalSpeed - _currentSpeed) * Math.Clamp(easing * Pathwalker.DeltaTime, 0, 1);
    }

    void TurnTowards(Vector3 direction)
    {
        var goal = Rotations.LookRotation(direction, _car.Rotation);
        _lastTurnDegrees[_turnCount % KeptTurnCount] = Rotations.DegreesBetween(_car.Rotation, goal);
        _turnCount++;
        RotationalChange = 0;
        foreach (float degrees in _lastTurnDegrees) RotationalChange += degrees / Math.Min(_turnCount, KeptTurnCount);
        OnRotationChange.Raise(RotationalChange);
        _car.Rotation = Quaternion.Lerp(_car.Rotation, goal, Math.Clamp(TurnEasing * Pathwalker.DeltaTime, 0, 1));
    }

    /// <summary>Turns the wheels about the car's own axle, however each of them is put on.</summary>
    void RotateWheels(float speed)
    {
        if (speed == 0) return;
        float degrees = speed * WheelDegreesPerUnit * Pathwalker.DeltaTime;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitX, degrees * Angles.RadiansPerDegree);
        foreach (var tire in tires) tire.LocalRotation = Quaternion.Normalize(turn * tire.LocalRotation);
    }
}
