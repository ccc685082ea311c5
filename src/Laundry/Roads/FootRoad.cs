namespace Quenvar.Laundry;

/// <summary>
/// One way that customers walk, one behind the other. Sits on its curve; its manager wires it. A road where
/// customers come from makes them by itself as long as it has room.
/// </summary>
public abstract class FootRoad : Component
{
    public enum RoadState { Full, Idle, Empty }

    /// <summary>Whether customers come from here.</summary>
    public bool isSpawner;

    /// <summary>Whether each interval between customers is drawn at random.</summary>
    public bool spawnRandomly;
    public float min = 1, max = 3;

    /// <summary>Seconds between two customers.</summary>
    public float spawnTime = 1.5f;

    /// <summary>Seconds until the first customer.</summary>
    public float delayTime = 1.5f;

    /// <summary>Distance along the curve at which the very first customer begins.</summary>
    public float firstSpawnPos;

    /// <summary>Whether others are on their way behind the very first customer, as if they had always come.</summary>
    public bool startsBusy;

    /// <summary>Whether the road takes as many customers as its curve has room for.</summary>
    public bool autoConfigMaxCustomerCount = true;
    public int maxCustomerCount;

    /// <summary>Roads that customers may go on to from here. Of equals they take the first.</summary>
    public List<FootRoad> connectedRoads = [];

    /// <summary>Whether this is a short link, which is only worth taking if there is room behind it.</summary>
    public bool isBridge;

    /// <summary>Whether customers leave at the end of this road.</summary>
    public bool isLastRoad;

    /// <summary>The customers on this road, front first; kept by the road manager.</summary>
    public readonly List<RoadWalker> customers = [];

    bool _hasSpawned;

    public Spline Spline { get; private set; } = null!;

    public int currentCustomerCount => customers.Count;

    public RoadState CurrentRoadState
    {
        get
        {
            if (IsGrowing || customers.Count >= maxCustomerCount) return RoadState.Full;
            return customers.Count == 0 ? RoadState.Empty : RoadState.Idle;
        }
    }

    protected abstract FootRoadManager Manager { get; }

    /// <summary>Whether the building of the road is just opening. Whoever went on the road now would be at its end at once.</summary>
    protected bool IsGrowing => Object.Scale.X < 0.99f;

    /// <summary>Whether no customers come for now.</summary>
    protected virtual bool IsSpawningPaused => false;

    protected override void OnCreate() => Spline = Find<Spline>()!;

    protected override void OnStart()
    {
        if (autoConfigMaxCustomerCount) maxCustomerCount = (int)(Spline.Length / Manager.maxFollowDistance) + 1;
        if (isSpawner) StartRoutine(StartSpawning());
    }

    /// <summary>Brings one customer after the other.</summary>
    protected virtual IEnumerator StartSpawning()
    {
        yield return Wait.Seconds(delayTime);
        while (true)
        {
            if (spawnRandomly) spawnTime = GameRandom.Float(min, max);
            yield return _hasSpawned ? Wait.Seconds(spawnTime) : null;
            while (IsSpawningPaused) yield return null;
            Spawn();
        }
    }

    /// <summary>Brings a customer. Only the very first one begins somewhere else than at the start.</summary>
    protected void Spawn()
    {
        CreateCustomer(_hasSpawned ? 0 : firstSpawnPos);
        if (!_hasSpawned && startsBusy && customers is [var first, ..])
        {
            float gap = first.speed * spawnTime;
            for (float position = firstSpawnPos - gap; position > 0 && !IsSpawningPaused; position -= gap) CreateCustomer(position);
        }
        _hasSpawned = true;
    }

    /// <summary>Brings another customer, if there is room.</summary>
    protected abstract void CreateCustomer(float position);
}
