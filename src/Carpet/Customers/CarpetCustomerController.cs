using static _Game.Scripts.Carpet.CarpetLineDotType;

namespace _Game.Scripts.Carpet;

/// <summary>
/// Sends customers into the carpet shop and from place to place: waiting line, counter, chair, pick-up, exit. Lives in the scene.
/// Counters tell it when somebody is done.
/// </summary>
public sealed class CarpetCustomerController : Singleton<CarpetCustomerController>
{
    const float StartDelay = 1.1f, NormalCustomerDelay = 0.1f;

    /// <summary>The order in which lines are looked at when the counter is free.</summary>
    static readonly CarpetLineDotType[] Roads = [FirstVipRoad, FirstRoad, FirstBugRoad, FirstRepairRoad];

    public readonly Dictionary<CarpetLineDotType, List<CarpetCustomerBrain>> _waitingCustomers = [];

    public readonly Dictionary<CarpetCustomerType, CarpetCustomerData> carpetCustomerDatas =
        Enum.GetValues<CarpetCustomerType>().ToDictionary(static kind => kind, static _ => new CarpetCustomerData());

    public CarpetLine carpetCustomerRoad = null!;

    /// <summary>How customers of each kind are made.</summary>
    public Dictionary<CarpetCustomerType, Template<Character>> customerTemplates = [];

    /// <summary>Seconds between two customers of a kind.</summary>
    public float spawnCoolDown = 2;

    /// <summary>The first station of each kind. Customers of the kind come once it is bought.</summary>
    public Building carpetToSpawn = null!, vipCarpetToSpawn = null!;
    public Building? bugCarpetToSpawn, repairCarpetToSpawn;

    readonly List<CarpetLineDotType> _candidates = [];
    Wait _pause = null!;

    public CarpetCustomerController() => dontDestroy = false;

    /// <summary>The next customer of the kind brings nothing, because his carpet lies on its station already.</summary>
    public bool clearNextBugCustomer { get => BugCustomers.IsNextEmptyHanded; set => BugCustomers.IsNextEmptyHanded = value; }

    /// <inheritdoc cref="clearNextBugCustomer"/>
    public bool clearNextRepairCustomer { get => RepairCustomers.IsNextEmptyHanded; set => RepairCustomers.IsNextEmptyHanded = value; }

    /// <inheritdoc cref="clearNextBugCustomer"/>
    public bool clearNextVipCustomer { get => VipCustomers.IsNextEmptyHanded; set => VipCustomers.IsNextEmptyHanded = value; }

    CarpetCustomerData BugCustomers => carpetCustomerDatas[CarpetCustomerType.Bug];
    CarpetCustomerData RepairCustomers => carpetCustomerDatas[CarpetCustomerType.Repair];
    CarpetCustomerData VipCustomers => carpetCustomerDatas[CarpetCustomerType.Vip];

    public void StartSpawning() => StartSpawning(CarpetCustomerType.Normal);

    public void StartSpawningVip() => StartSpawning(CarpetCustomerType.Vip);

    public void StartSpawningBug() => StartSpawning(CarpetCustomerType.Bug);

    public void StartSpawningRepair() => StartSpawning(CarpetCustomerType.Repair);

    /// <summary>Sends a customer from one kind of place to the next, and lets others move up.</summary>
    public void MoveLine(CarpetLineDotType from, CarpetCustomerBrain customer)
    {
        _waitingCustomers[from].Remove(customer);
        var next = GetNextDotType(from);
        MakeCustomerMove(customer, next);
        if (next == PickUpDot)
        {
            carpetCustomerDatas[customer.carpetCustomerType].currentCusomerCount--;
            StartSpawning(customer.carpetCustomerType);
        }
        if (from == CheckoutDot) CallNext();
        if (next == ChairDot) CallSeated(customer.carpetCustomerType);
        if (from != PickUpDot) return;
        foreach (var type in carpetCustomerDatas.Keys) CallSeated(type);
    }

    /// <summary>Notes that there is another clean carpet of the kind, and calls the first seated customer who waits for one.</summary>
    public void MoveCustomerFromWaitingLine(CarpetCustomerType type)
    {
        carpetCustomerDatas[type].unclaimedCarpets++;
        CallSeated(type);
    }

    /// <summary>Calls seated customers for whom clean carpets wait, as long as there is room at the counter.</summary>
    public void CallSeated(CarpetCustomerType type)
    {
        var data = carpetCustomerDatas[type];
        while (data.unclaimedCarpets > 0 && !carpetCustomerRoad.IsFull(PickUpDot))
        {
            var called = _waitingCustomers[ChairDot].Find(each => each.carpetCustomerType == type && each.CarpetCount <= data.unclaimedCarpets);
            if (called == null) return;
            data.unclaimedCarpets -= called.CarpetCount;
            called.GetOutOfCurrentLine();
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _pause = Wait.Seconds(spawnCoolDown);
        foreach (var type in Enum.GetValues<CarpetLineDotType>()) _waitingCustomers[type] = [];
    }

    protected override void OnStart() => CoroutineExecuter.InvokeDelayed(this, StartDelay, () =>
    {
        SpawnOnceBought(carpetToSpawn, StartSpawning);
        SpawnOnceBought(vipCarpetToSpawn, StartSpawningVip);
        vipCarpetToSpawn.onUnlocked.Add(StartSpawning);
        SpawnOnceBought(bugCarpetToSpawn, StartSpawningBug);
        SpawnOnceBought(repairCarpetToSpawn, StartSpawningRepair);
    });

    static void SpawnOnceBought(Building? station, Action start)
    {
        if (station == null) return;
        if (station.IsUnlocked) start();
        else station.onUnlocked.Add(start);
    }

    void StartSpawning(CarpetCustomerType type)
    {
        if (carpetCustomerDatas[type].isSpawning) return;
        carpetCustomerDatas[type].isSpawning = true;
        StartRoutine(SpawnCustomers(type));
    }

    /// <summary>Sends customers of a kind in until their line is full or there are as many of them as chairs for them.</summary>
    IEnumerator SpawnCustomers(CarpetCustomerType type)
    {
        var data = carpetCustomerDatas[type];
        if (type == CarpetCustomerType.Normal) yield return Wait.Seconds(NormalCustomerDelay);
        int chairs = 0;
        foreach (var chair in carpetCustomerRoad.chairDots)
            if (chair.Object.IsActiveInScene && chair.IsChairFor(type)) chairs++;
        while (!carpetCustomerRoad.IsFull(RoadOf(type)) && data.currentCusomerCount < chairs)
        {
            Spawn(type);
            yield return _pause;
        }
        data.isSpawning = false;
    }

    void Spawn(CarpetCustomerType type)
    {
        var character = Pool.Take(customerTemplates[type], carpetCustomerRoad.Object);
        var customer = (CarpetCustomerBrain)character.CharacterBrain!;
        var data = carpetCustomerDatas[type];
        bool comesEmptyHanded = data.IsNextEmptyHanded;
        if (comesEmptyHanded) data.returningOwners--;
        customer.CustomerStacker.collectOnSpawn = !comesEmptyHanded;
        customer.OnSpawn();
        var start = carpetCustomerRoad.spawnPoint.Object;
        character.Object.Rotation = start.Rotation;
        customer.Agent.PlaceAt(start.Position);
        MakeCustomerMove(customer, GetNextDotType(RoadOf(type)));
        data.currentCusomerCount++;
        if (comesEmptyHanded) SendToChair(customer);
    }

    /// <summary>Sends a customer who brings nothing straight to a chair: he doesn't wait at the counter.</summary>
    void SendToChair(CarpetCustomerBrain customer)
    {
        if (customer.Dot!.carpetLineDotType == CheckoutDot)
        {
            customer.GetOutOfCurrentLine();
            return;
        }
        _waitingCustomers[customer.Dot.carpetLineDotType].Remove(customer);
        MakeCustomerMove(customer, ChairDot);
        CallSeated(customer.carpetCustomerType);
    }

    CarpetLineDotType GetNextDotType(CarpetLineDotType type) => type switch
    {
        FirstRoad or FirstVipRoad or FirstBugRoad or FirstRepairRoad => _waitingCustomers[CheckoutDot].Count == 0 ? CheckoutDot : type,
        CheckoutDot => ChairDot,
        ChairDot => PickUpDot,
        PickUpDot => EndDot,
        _ => SpawnDot,
    };

    /// <summary>Sends a customer to a free place, which is looked up before he leaves the old one. Whoever leaves the shop joins no list.</summary>
    void MakeCustomerMove(CarpetCustomerBrain customer, CarpetLineDotType type)
    {
        var dot = carpetCustomerRoad.GetAvailableDot(type);
        if (dot == null)
        {
            Log.Error($"There is no free {type} for {customer}.");
            return;
        }
        customer.SetDot(dot);
        if (type != EndDot) _waitingCustomers[type].Add(customer);
        customer.Movement();
    }

    /// <summary>Calls the first customer of one of the lines, chosen by chance, to the counter. Those behind him move up, and others come.</summary>
    void CallNext()
    {
        _candidates.Clear();
        foreach (var road in Roads)
            if (_waitingCustomers[road].Count > 0) _candidates.Add(road);
        if (_candidates.Count == 0) return;
        var type = _candidates[GameRandom.Int(0, _candidates.Count)];
        var line = _waitingCustomers[type];
        var next = line[0];
        line.RemoveAt(0);
        MakeCustomerMove(next, CheckoutDot);
        foreach (var other in line)
        {
            other.SetDot(carpetCustomerRoad.GetAvailableDot(type)!);
            other.Movement();
        }
        StartSpawning();
        StartSpawning(next.carpetCustomerType);
    }

    static CarpetLineDotType RoadOf(CarpetCustomerType type) => type switch
    {
        CarpetCustomerType.Vip => FirstVipRoad,
        CarpetCustomerType.Bug => FirstBugRoad,
        CarpetCustomerType.Repair => FirstRepairRoad,
        _ => FirstRoad,
    };
}
