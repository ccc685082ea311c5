namespace _Game.Scripts;

/// <summary>A place in front of the desk.</summary>
public sealed class CashDeskPoint(SceneObject point)
{
    public readonly SceneObject point = point;
    public LaundryCustomerBrain? customerInside;

    public void AddCustomer(LaundryCustomerBrain customer)
    {
        customerInside = customer;
        customer.MakeMove(point);
    }
}

/// <summary>
/// The row of customers at a cash desk. Those who wait ask for a place, the one in front says when it has everything, and all others move
/// up. Remembers the length of the row while another scene is open.
/// </summary>
public sealed class CustomerManager : Component, ISaver
{
    const float WarningTime = 1.2f;
    const int WarningPriority = 7;
    const string ShownKey = "full_row_shown";

    static readonly Wait DespawnCooldown = Wait.Seconds(10);

    /// <summary>What the one in front faces.</summary>
    public SceneObject? lookAtTarget;

    public CashDesk? cashDesk;

    /// <summary>Its children are the places, front first.</summary>
    public SceneObject cashDeskTransformsParent = null!;

    /// <summary>Customers who are done walk here and are gone.</summary>
    public SceneObject lastPoint = null!;

    /// <summary>Shown while somebody finds no place.</summary>
    public SceneObject? tooManyCustomersText;

    /// <summary>Seconds between two attempts to show the full row.</summary>
    public float tooManyCustomersShowTimer = 60;

    /// <summary>The player sees the first full row; later the signs are enough.</summary>
    public bool showTooManyCustomersWithCamera = true;
    public CameraShot? virtualCamera;

    /// <summary>Hangs over the storage from which the row is served, while that is empty and somebody finds no place.</summary>
    public SceneObject? pointMark;

    /// <summary>From the moment at which the player is shown the full row until it moves on.</summary>
    public bool usePointMark;
    public Storage? pointMarkTriggerStorage;

    /// <summary>Clean pieces are paid for.</summary>
    public bool getPayment;
    public bool playCashierSound;

    public readonly List<CashDeskPoint> cashDeskPoints = [];

    /// <summary>Those who found no place, in the order in which they asked.</summary>
    public readonly List<LaundryCustomerBrain> waitingCustomers = [];

    /// <summary>Those who stood in the row are made from it.</summary>
    public Template<LaundryCustomerRoadController>? customerTemplate;

    /// <summary>What the row waits for.</summary>
    public Currency? cleanItem;

    /// <summary>Gets dirty pieces for those that were lost on their way when the scene was left.</summary>
    public Storage? basket;

    int _customerCount;
    float _tooManyCustomersTimer;

    public bool IsTooManyCustomers { get; set; }

    /// <summary>In saves.</summary>
    string Key => FormattableString.Invariant($"({Position.X:F2}, {Position.Y:F2}, {Position.Z:F2})");

    /// <summary>Sends a customer to the next free place. False while there is none, or while a special customer waits.</summary>
    public bool TryAddCustomer(LaundryCustomerBrain customer)
    {
        if (_customerCount >= cashDeskPoints.Count)
        {
            IsTooManyCustomers = true;
            if (!waitingCustomers.Contains(customer)) waitingCustomers.Add(customer);
            return false;
        }
        if (waitingCustomers.Contains(customer))
        {
            if (IsVipAhead(customer)) return false;
            waitingCustomers.Remove(customer);
        }
        if (IsTooManyCustomers)
        {
            IsTooManyCustomers = false;
            _tooManyCustomersTimer = 0;
            if (tooManyCustomersText) tooManyCustomersText.Active = false;
            if (pointMark) pointMark.Active = usePointMark = false;
        }
        cashDeskPoints[_customerCount].AddCustomer(customer);
        if (_customerCount++ == 0) customer.WaitForPieces();
        return true;
    }

    /// <summary>Makes room for so many customers, unless there is already.</summary>
    public void UpgradeCustomerCount(int count)
    {
        var last = cashDeskTransformsParent.Child(cashDeskTransformsParent.ChildCount - 1);
        while (cashDeskPoints.Count < count) cashDeskPoints.Add(new(last));
    }

    /// <summary>The one in front has everything and leaves.</summary>
    public void MakeCustomerOut()
    {
        if (playCashierSound && cashDesk) cashDesk.PlayCashierSound();
        _customerCount--;
        StartRoutine(Leave(cashDeskPoints[0].customerInside!));
        cashDeskPoints[0].customerInside = null;
        MoveAllCustomers();
    }

    /// <summary>Everybody moves up before anybody is looked at: the one who comes to the front may have all it wants and leave at once.</summary>
    public void MoveAllCustomers()
    {
        int place = 0;
        for (; place + 1 < cashDeskPoints.Count && cashDeskPoints[place + 1].customerInside is var next && next; place++)
            cashDeskPoints[place].AddCustomer(next);
        cashDeskPoints[place].customerInside = null;
        if (cashDeskPoints[0].customerInside is var front && front) front.WaitForPieces();
    }

    /// <summary>The desk for the one in front, the next ahead for all others; nothing for somebody who isn't in the row.</summary>
    public SceneObject? GetLookAtTarget(LaundryCustomerBrain customer)
    {
        for (int place = 0; place < _customerCount; place++)
            if (cashDeskPoints[place].customerInside == customer) return place == 0 ? lookAtTarget : cashDeskPoints[place - 1].customerInside!.Object;
        return null;
    }

    public void GetPayment()
    {
        if (getPayment && cashDesk) cashDesk.GetMoney();
    }

    public KeyValuePair<string, object?> SaveQuitData() => new(Key, _customerCount);

    /// <summary>Puts as many customers as there were into the row, with empty hands.</summary>
    public void LoadQuitData()
    {
        if (customerTemplate is null || !DataSaveManager.Instance.savingObjects.TryGetValue(Key, out object? saved) || saved is not int count) return;
        for (int i = 0; i < Math.Min(count, cashDeskPoints.Count); i++) Rebuild(cashDeskPoints[i].point);
        if (basket) StartRoutine(ReplaceLostPieces(basket));
    }

    public void Subscribe()
    {
        if (DataSaveManager.Instance) DataSaveManager.Instance.Subscribe(this);
    }

    public void UnSubscribe()
    {
        if (DataSaveManager.Instance) DataSaveManager.Instance.UnSubscribe(this);
    }

    protected override void OnCreate()
    {
        foreach (var place in cashDeskTransformsParent.Children) cashDeskPoints.Add(new(place));
    }

    protected override void OnEnable() => Subscribe();

    protected override void OnDisable() => UnSubscribe();

    protected override void OnStart() => _tooManyCustomersTimer = tooManyCustomersShowTimer;

    protected override void OnFrame()
    {
        if (!IsTooManyCustomers) return;
        if (usePointMark && pointMark) pointMark.Active = IsSomebodyStuck();
        _tooManyCustomersTimer += Clock.Delta;
        if (_tooManyCustomersTimer >= tooManyCustomersShowTimer)
        {
            _tooManyCustomersTimer = 0;
            if (showTooManyCustomersWithCamera && virtualCamera) ShowRowOnce(virtualCamera);
        }
        if (tooManyCustomersText) tooManyCustomersText.Active = true;
    }

    void ShowRowOnce(CameraShot view)
    {
        var saves = ActivityTracker.Current;
        if (!PersistManager.Instance.IsOnboardingDone || !QuietMoment.IsNow || saves.Load(ShownKey, false)) return;
        saves.Save(ShownKey, true);
        usePointMark = true;
        CameraHandler.Current.ShowObject(view, WarningTime, WarningPriority);
    }

    /// <summary>Whoever waits has handed over all he had.</summary>
    bool IsSomebodyStuck() =>
        pointMarkTriggerStorage && pointMarkTriggerStorage.currentState == Storage.State.Empty
        && waitingCustomers.Exists(static customer => !customer.IsVip);

    bool IsVipAhead(LaundryCustomerBrain customer)
    {
        foreach (var other in waitingCustomers)
            if (other.IsVip && other != customer) return true;
        return false;
    }

    IEnumerator Leave(LaundryCustomerBrain customer)
    {
        customer.MakeMove(lastPoint);
        yield return DespawnCooldown;
        customer.OnDespawn();
        Pool.Return(customer);
    }

    void Rebuild(SceneObject place)
    {
        var customer = Pool.Take(customerTemplate!, place.Position, place.Rotation, Object).Brain!;
        customer.SetCustomerManager(this);
        customer.Initialize();
        customer.LeaveRoad();
        if (customer.CharacterAnimatorController is var animator && animator)
            animator.SetAnimFloat(CharacterAnimatorController.Magnitude, 0);
        customer.CustomerStacker.mainItemIcon = cleanItem?.icon;
        TryAddCustomer(customer);
    }

    /// <summary>
    /// Pieces on bands, on rails and in workers' hands don't come back. Without others for them the row would wait for ever. Runs once all
    /// storages have got theirs.
    /// </summary>
    IEnumerator ReplaceLostPieces(Storage basket)
    {
        yield return null;
        var present = new HashSet<ResourceItem>();
        int awaited = 0;
        foreach (var room in LaundryManager.Instance.roomController.rooms)
            foreach (var storage in room.storages) present.UnionWith(storage.items);
        if (SceneController.Instance.PlayerBrain.Stacker is IdleStack hands) present.UnionWith(hands.allResItems);
        foreach (var place in cashDeskPoints)
            if (place.customerInside) awaited += place.customerInside.CustomerStacker.CollectCapacity;
        int kinds = present.Count(piece => basket.HasCurrency(piece.currency) || piece.currency == cleanItem);
        basket.BuildStorage(awaited - kinds);
    }
}
