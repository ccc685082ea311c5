using System.Collections;
using PlovikStudio.ArcadeIdleSystem.Items;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>
/// One way that customers walk in a row. Sits on its curve; the road manager wires it. A road where customers come from makes them by itself
/// as long as it has room.
/// </summary>
public sealed class CustomerRoad2 : Component
{
    public enum RoadState { Full, Idle, Empty }

    /// <summary>The queue that customers who begin here join in the end.</summary>
    public CustomerManager? customerManager;

    /// <summary>Customers come from here.</summary>
    public bool isSpawner;

    public Template<LaundryCustomerRoadController>? customerTemplate;

    /// <summary>Draws every interval between the bounds.</summary>
    public bool spawnRandomly;
    public float min = 1, max = 3;

    /// <summary>Seconds between two customers.</summary>
    public float spawnTime = 1.5f;

    /// <summary>Seconds until the first one.</summary>
    public float delayTime = 1.5f;

    /// <summary>Nobody comes for now.</summary>
    public bool pauseSpawning;

    /// <summary>Where on the curve the very first one begins.</summary>
    public float firstSpawnPos;

    /// <summary>As many as the curve has room for.</summary>
    public bool autoConfigMaxCustomerCount = true;
    public int maxCustomerCount;

    /// <summary>Where customers may go on to, the first of equals first.</summary>
    public List<CustomerRoad2> connectedRoads = [];

    /// <summary>A short link that is only worth taking if there is room behind it.</summary>
    public bool isBridge;

    /// <summary>Customers leave at its end.</summary>
    public bool isLastRoad;

    /// <summary>What customers with shoes bring.</summary>
    public Currency? startingItem;

    /// <summary>Front first; kept by the road manager.</summary>
    public readonly List<LaundryCustomerRoadController> customers = [];

    public RoadManager2 roadManager2 = null!;

    public Spline Spline { get; private set; } = null!;

    public int currentCustomerCount => customers.Count;

    public RoadState CurrentRoadState =>
        customers.Count >= maxCustomerCount ? RoadState.Full : customers.Count == 0 ? RoadState.Empty : RoadState.Idle;

    protected override void OnCreate() => Spline = Find<Spline>()!;

    protected override void OnStart()
    {
        if (autoConfigMaxCustomerCount) maxCustomerCount = (int)(Spline.Length / roadManager2.maxFollowDistance) + 1;
        if (isSpawner) StartRoutine(StartSpawning());
    }

    IEnumerator StartSpawning()
    {
        yield return Wait.Seconds(delayTime);
        yield return null;
        while (pauseSpawning) yield return null;
        for (bool isFirst = true; ; isFirst = false)
        {
            if (!pauseSpawning) roadManager2.CreateCustomer(this, customerTemplate!, !isFirst, firstSpawnPos);
            if (spawnRandomly) spawnTime = Rng.Float(min, max);
            yield return Wait.Seconds(spawnTime);
        }
    }
}
