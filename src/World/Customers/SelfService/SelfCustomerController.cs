namespace _Game.Scripts;

/// <summary>
/// Brings customers who use a machine alone as long as there is room, and lets their queue move up. Each tells it when he leaves his place. Begins on
/// its first frame if their room is open, and otherwise when it has opened and the first one was shown.
/// </summary>
public sealed class SelfCustomerController : Singleton<SelfCustomerController>
{
    const float StartDelay = 1.1f, HurrySpeedScale = 1.76f;

    public SelfCustomerRoad selfCustomerRoad = null!;

    public Template<ShoeSelfCustomerBrain> customerTemplate = null!;

    /// <summary>Seconds between two customers.</summary>
    public float spawnCoolDown = 2;

    /// <summary>Shows the first customer who uses a machine alone.</summary>
    public SelfCustomerTutorial? selfCustomerTutorial;

    /// <summary>Customers in the queue, in the order of their arrival.</summary>
    public readonly Queue<ShoeSelfCustomerBrain> WaitingCustomers = new();

    bool _isSpawning;

    public SelfCustomerController() => dontDestroy = false;

    public void StartSpawning()
    {
        if (!_isSpawning) StartRoutine(SpawnUntilFull());
    }

    /// <summary>Lets everybody in the queue go one place further when one has become free.</summary>
    public void MoveLine()
    {
        for (int left = WaitingCustomers.Count; left > 0; left--) MakeCustomerMove(WaitingCustomers.Dequeue());
        StartSpawning();
    }

    public void MakeCustomerMove(ShoeSelfCustomerBrain customer)
    {
        var next = selfCustomerRoad.GetAvailableDotTrans(customer.Dot);
        if (next) customer.SetDot(next);
        if (!customer.Dot!.isMachineDot) WaitingCustomers.Enqueue(customer);
        customer.Movement();
    }

    /// <summary>Sends the first customer in. He hurries, as the camera waits for him.</summary>
    public ShoeSelfCustomerBrain SpawnTutorialCustomer() => Spawn(selfCustomerTutorial!.tutorialSpawnPoint, HurrySpeedScale);

    protected override void OnDisable() => _isSpawning = false;

    protected override void OnStart()
    {
        foreach (var dot in selfCustomerRoad.roadDots)
            if (dot.machine) dot.machine.onUnlocked.Add(CallToNewMachine);
        bool isFirstOneShown = selfCustomerTutorial is not null && selfCustomerTutorial.ResolveDependencies(this);
        if (!isFirstOneShown) CoroutineExecuter.InvokeDelayed(this, StartDelay, StartSpawning);
    }

    /// <summary>Lets those who wait go on to a machine that was just bought. Nobody waits for the one that comes with the room.</summary>
    void CallToNewMachine()
    {
        if (WaitingCustomers.Count > 0) MoveLine();
    }

    IEnumerator SpawnUntilFull()
    {
        _isSpawning = true;
        var pause = Wait.Seconds(spawnCoolDown);
        while (!selfCustomerRoad.IsFull)
        {
            Spawn(selfCustomerRoad.spawnPoint.Object);
            yield return pause;
        }
        _isSpawning = false;
    }

    ShoeSelfCustomerBrain Spawn(SceneObject start, float speedScale = 1)
    {
        var customer = Pool.Take(customerTemplate, start.Position, start.Rotation, selfCustomerRoad.Object);
        customer.OnSpawn();
        customer.Agent.Speed = customer.Character.PersistData.movementSpeed * speedScale;
        MakeCustomerMove(customer);
        return customer;
    }
}
