namespace _Game.Scripts;

/// <summary>
/// One way that customers walk in a row. Sits on its curve; its manager wires it. A road where customers come from makes them by itself as
/// long as it has room.
/// </summary>
public abstract class FootRoad : Component
{
    public enum RoadState { Full, Idle, Empty }

    /// <summary>Customers come from here.</summary>
    public bool isSpawner;

    /// <summary>Draws every interval between the bounds.</summary>
    public bool spawnRandomly;
    public float min = 1, max = 3;

    /// <summary>Seconds between two customers.</summary>
    public float spawnTime = 1.5f;

    /// <summary>Seconds until the first one.</summary>
    public float delayTime = 1.5f;

    /// <summary>Where on the curve the very first one begins.</summary>
    public float firstSpawnPos;

    /// <summary>Others are on their way behind the very first one, as if customers had always come.</summary>
    public bool startsBusy;

    /// <summary>As many as the curve has room for.</summary>
    public bool autoConfigMaxCustomerCount = true;
    public int maxCustomerCount;

    /// <summary>Where customers may go on to, the first of equals first.</summary>
    public List<FootRoad> connectedRoads = [];

    /// <summary>A short link that is only worth taking if there is room behind it.</summary>
    public bool isBridge;

    /// <summary>Customers leave at its end.</summary>
    public bool isLastRoad;

    /// <summary>Front first; kept by the road manager.</summary>
    public readonly List<RoadWalker> customers = [];

    bool _hasSpawned;

    public Spline Spline { get; private set; } = null!;

    public int currentCustomerCount => customers.Count;

    public RoadState CurrentRoadState =>
        IsGrowing || customers.Count >= maxCustomerCount ? RoadState.Full : customers.Count == 0 ? RoadState.Empty : RoadState.Idle;

    protected abstract FootRoadManager Manager { get; }

    /// <summary>What it belongs to is just opening. Whoever went on it now would be at its end at once.</summary>
    protected bool IsGrowing => Object.Scale.X < 0.99f;

    /// <summary>Nobody comes for now.</summary>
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

    /// <summary>Only the very first one begins somewhere else than at the start.</summary>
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

    /// <summary>Brings another one, if there is room.</summary>
    protected abstract void CreateCustomer(float position);
}
