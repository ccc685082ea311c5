using _Game.Scripts.CarWashSystems.CarSystem.CarEngines;
using _Game.Scripts.CarWashSystems.RoadSystem;

namespace _Game.Scripts.CarWashSystems.CarSystem;

/// <summary>
/// A car that comes to be served. Its spawner takes it from the pool, wires it once and spawns it; at its exit it gives itself back.
/// While it is there it ticks every frame.
/// </summary>
public abstract class Car : Component, ICanBeDetectedByCarBarrier
{
    const int KeptSpeedChangeCount = 20;
    const float TrembleRadiansPerSecond = 14, TrembleHeight = 0.02f, PitchEasing = 7.2f, PitchDegreesPerSpeedChange = 7,
        SignDistance = 0.5f, PersonWidth = 0.7f;

    /// <summary>How far a bay reaches from its middle, with the way in and the way out.</summary>
    const float BayRadius = 6.5f;

    /// <summary>The car's body, which bobs and dips as the car drives, while its wheels stay on the road.</summary>
    public SceneObject carBody = null!;

    /// <summary>Height of the car's roof, over which the sign stands.</summary>
    public float roofHeight;

    /// <summary>Smoke at the tires.</summary>
    public ParticleEmitter[] tireTrails = [];

    /// <summary>Effect that rises from a car that was served while it drives out.</summary>
    public ParticleEmitter thanks = null!;

    /// <summary>Sign above a car that finds no free service.</summary>
    public Template<CarCanvas> carCanvasPrefab = null!;

    /// <summary>Where the car vanishes.</summary>
    public Point despawnPoint = null!;

    readonly float[] _lastDeltaSpeeds = new float[KeptSpeedChangeCount];
    int _speedIndex;
    float _appliedDeltaSpeed;
    bool _isSpawned, _isShown = true;

    public event Action? OnTick;
    public event Action<Car>? onDespawn;

    public abstract CarService.ServiceType RequiredServiceType { get; }
    public abstract CarEngine CarEngine { get; }

    /// <summary>Whether the car is on the way to its queue, or waiting there.</summary>
    public abstract bool IsOnQueue { get; }

    /// <summary>Whether later cars have to give way to this one.</summary>
    public bool IsBlockingCars => IsOnQueue || Pathwalker.HasDestination;

    /// <summary>Whether the car is seen. A film may want the street for itself; the car drives on unseen.</summary>
    public bool IsShown
    {
        get => _isShown;
        set
        {
            if (_isShown == value) return;
            _isShown = value;
            thanks.Object.Active = value;
            foreach (var view in Object.FindAllInChildren<MeshView>(includesInactive: true)) view.Enabled = value;
        }
    }

    /// <summary>Whether the car is on the way from its service to the exit.</summary>
    public bool IsLeaving { get; set; }

    /// <summary>The service that the car is bound to.</summary>
    public CarService? CarService { get; private set; }

    /// <summary>All cars that drive about with this one. The spawner sets it each time.</summary>
    public CarTracker CarTracker { get; set; } = null!;

    public Pathwalker Pathwalker { get; private set; } = null!;
    public ForwardChecker ForwardChecker { get; private set; } = null!;
    public CarFXHandler CarFXHandler { get; private set; } = null!;

    /// <summary>Lets people walk around the car while it stands.</summary>
    public GroundBlocker NavMeshObstacle { get; private set; } = null!;

    /// <summary>The sign above the car, while there is one.</summary>
    public CarCanvas? CarCanvas { get; private set; }

    public abstract void SetQueuePoint(Point point);

    /// <summary>Called when the car has got its service and may drive there.</summary>
    public abstract void OnCarServiceSet();

    /// <summary>Called when the car has arrived at its service.</summary>
    public abstract void OnServiceEntrance();

    public abstract void ServiceCompleted();

    public void OnSpawn()
    {
        if (_isSpawned) return;
        _isSpawned = true;
        CarTracker.AddCar(this);
        Object.Active = IsShown = true;
        CarFXHandler.Initialize();
        OnCarSpawned();
    }

    public void OnDespawn()
    {
        if (!_isSpawned) return;
        _isSpawned = false;
        CarTracker.ReleaseCarIndex(this);
        CarFXHandler.OnDespawn();
        CarEngine.DeactivateEngine();
        onDespawn.Raise(this);
        OnCarDespawned();
        Pathwalker.OnDespawn();
        OnTick = null;
        CarService = null;
        IsLeaving = false;
        Pool.Return(CarCanvas);
        CarCanvas = null;
        Pool.Return(this);
    }

    /// <summary>Binds the car to a service, which nobody else can take from now on.</summary>
    public void SetCarService(CarService service)
    {
        CarService = service;
        service.SetOccupied();
    }

    public void SpawnCarCanvas()
    {
        if (!CarCanvas) CarCanvas = Pool.Take(carCanvasPrefab, Object);
        CarCanvas.Object.LocalPosition = new(0, roofHeight + SignDistance, 0);
    }

    /// <summary>Moves the body with the engine. Called with every tick of it.</summary>
    public void BodyAnimationTick(float enginePower, float deltaSpeed)
    {
        _lastDeltaSpeeds[_speedIndex] = deltaSpeed;
        _speedIndex = (_speedIndex + 1) % KeptSpeedChangeCount;
        Tremble(Math.Clamp(enginePower, 0, 1));
        Pitch();
    }

    /// <summary>Whether a place is in the bay that the car is bound to.</summary>
    public bool IsInOwnBay(Vector3 place) => CarService && Vector3.Distance(CarService.ServicePoint.Position, place) < BayRadius;

    /// <summary>
    /// The shortest way out for a person who has walked into the car, or into whom it drives. It leads off its nose to a side, where he isn't in the
    /// way any more. Cars that stand are walked around anyhow.
    /// </summary>
    public Vector3 GetWayOut(Vector3 person)
    {
        if (NavMeshObstacle.Enabled) return default;
        var place = Object.ToLocal(person);
        var (width, length) = (NavMeshObstacle.Size.X + PersonWidth, NavMeshObstacle.Size.Y + PersonWidth);
        float wayToSide = width / 2 - MathF.Abs(place.X), wayToEnd = length / 2 - MathF.Abs(place.Z);
        if (wayToSide <= 0 || wayToEnd <= 0) return default;
        var way = wayToSide < wayToEnd
            ? new Vector3(MathF.CopySign(wayToSide, place.X), 0, 0)
            : new Vector3(MathF.CopySign(wayToEnd, place.X), 0, MathF.CopySign(wayToEnd, place.Z));
        return Vector3.Transform(way, Rotation);
    }

    public void ClearPriorSpeeds() => Array.Clear(_lastDeltaSpeeds);

    /// <summary>Prepares the car's looks and lets it drive off.</summary>
    protected abstract void OnCarSpawned();

    protected abstract void OnCarDespawned();

    /// <summary>Finds the parts that every car has.</summary>
    protected void ResolveParts()
    {
        SceneManager.WhenLeft(OnSceneLeft);
        Pathwalker = Find<Pathwalker>()!;
        ForwardChecker = new(this);
        CarFXHandler = new(this, tireTrails);
        NavMeshObstacle = FindInChildren<GroundBlocker>(includesInactive: true)!;
        NavMeshObstacle.Enabled = false;
    }

    protected override void OnFrame() => OnTick.Raise();

    void Tremble(float strength)
    {
        float rise = strength * (float)(Math.Sin(TrembleRadiansPerSecond * Clock.GameTime) + 1) * TrembleHeight;
        carBody.LocalScale = new(1, 1 + rise, 1);
        carBody.LocalPosition = new(0, -rise, 0);
    }

    /// <summary>Lets the nose rise as the car gets faster, and dip when it brakes.</summary>
    void Pitch()
    {
        float average = 0;
        foreach (float change in _lastDeltaSpeeds) average += change / KeptSpeedChangeCount;
        _appliedDeltaSpeed += (average - _appliedDeltaSpeed) * Math.Clamp(PitchEasing * Pathwalker.DeltaTime, 0, 1);
        float degrees = -_appliedDeltaSpeed * PitchDegreesPerSpeedChange;
        carBody.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, degrees * Angles.RadiansPerDegree);
    }

    void OnSceneLeft(SceneType left)
    {
        if (CarService && !IsLeaving) CarService.PayWorkDone();
        OnDespawn();
    }
}
