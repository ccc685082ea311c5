namespace _Game.Scripts;

/// <summary>
/// The queue of customers at a cash desk. Those who wait ask for a place, the one in front says when it has everything, and all others move up.
/// Remembers how many they are while another scene is open.
/// </summary>
public sealed class CustomerManager : Component, ISaver
{
    static readonly Wait DespawnWait = Wait.Seconds(10);

    /// <summary>What the customer at the front of the queue looks at.</summary>
    public SceneObject? lookAtTarget;

    public CashDesk? cashDesk;

    /// <summary>Where customers turn on their way from the road to the queue, if it has a bend.</summary>
    public SceneObject? bendBeforeQueue;

    /// <summary>Parent of the places in the queue, front first.</summary>
    public SceneObject cashDeskTransformsParent = null!;

    /// <summary>Place where customers who are done walk to and are gone.</summary>
    public SceneObject lastPoint = null!;

    /// <summary>Sign that is shown while a customer finds no place in the queue.</summary>
    public SceneObject? tooManyCustomersText;

    /// <summary>Seconds between two attempts to show the full queue.</summary>
    public float tooManyCustomersShowTimer = 60;

    /// <summary>Whether the camera shows the player the first full queue; later the signs are enough.</summary>
    public bool showTooManyCustomersWithCamera = true;
    public CameraHandler cameras = null!;
    public CameraShot? virtualCamera;

    /// <summary>
    /// Mark over the place that keeps the queue waiting. Shown while customers find no place and the storage from which they are served is empty.
    /// </summary>
    public SceneObject? pointMark;
    public bool usePointMark = true;
    public Storage? pointMarkTriggerStorage;

    /// <summary>Pictures on the mark and on the sign, which show who or what would help.</summary>
    public List<UiImage> helpPictures = [];

    /// <summary>Whether the desk takes money for each clean piece that a customer gets.</summary>
    public bool getPayment;
    public bool playCashierSound;

    public readonly List<CashDeskPoint> cashDeskPoints = [];

    /// <summary>Customers who found no place in the queue, in the order in which they asked.</summary>
    public readonly List<LaundryCustomerBrain> waitingCustomers = [];

    /// <summary>Makes the customers who stood in the queue when the player left.</summary>
    public Template<LaundryCustomerRoadController>? customerTemplate;

    /// <summary>The kind of clean piece that customers in the queue wait for.</summary>
    public Currency? cleanItem;

    /// <summary>Gets new dirty pieces for those that were lost on their way when the player left the scene.</summary>
    public Storage? basket;

    /// <summary>Knows the storages where pieces for the queue may still lie.</summary>
    public RoomController? roomController;

    readonly FullQueueNotice _notice;
    readonly CustomerQueueRestorer _queueRestorer;
    int _customerCount;

    public CustomerManager()
    {
        _notice = new(this);
        _queueRestorer = new(this);
    }

    public bool IsTooManyCustomers { get; set; }

    string Key => DataSaveManager.KeyAt(Position);

    /// <summary>Sends a customer to the next free place. False while there is none, or while a VIP waits.</summary>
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
            _notice.Hide();
        }
        cashDeskPoints[_customerCount].AddCustomer(customer);
        _customerCount++;
        if (_customerCount == 1) customer.WaitForPieces();
        return true;
    }

    /// <summary>Makes room in the queue for so many customers, unless there is already.</summary>
    public void UpgradeCustomerCount(int count)
    {
        var last = cashDeskTransformsParent.Child(cashDeskTransformsParent.ChildCount - 1);
        while (cashDeskPoints.Count < count) cashDeskPoints.Add(new(last));
    }

    /// <summary>Lets the customer at the front leave, who has everything.</summary>
    public void MakeCustomerOut()
    {
        if (playCashierSound && cashDesk) cashDesk.PlayCashierSound();
        _customerCount--;
        StartRoutine(Leave(cashDeskPoints[0].customerInside!));
        cashDeskPoints[0].customerInside = null;
        MoveAllCustomers();
    }

    /// <summary>
    /// Lets all customers move up before any of them is looked at: the one who comes to the front may have all it wants and leave at once.
    /// </summary>
    public void MoveAllCustomers()
    {
        int free = 0;
        while (free + 1 < cashDeskPoints.Count)
        {
            var next = cashDeskPoints[free + 1].customerInside;
            if (next == null) break;
            cashDeskPoints[free].AddCustomer(next);
            free++;
        }
        cashDeskPoints[free].customerInside = null;
        var front = cashDeskPoints[0].customerInside;
        if (front) front.WaitForPieces();
    }

    /// <summary>
    /// What a customer in the queue looks at: the desk for the one in front, the next ahead for
    /// all others. Null for a customer who isn't in the queue.
    /// </summary>
    public SceneObject? GetLookAtTarget(LaundryCustomerBrain customer)
    {
        for (int index = 0; index < _customerCount; index++)
        {
            if (cashDeskPoints[index].customerInside != customer) continue;
            return index == 0 ? lookAtTarget : cashDeskPoints[index - 1].customerInside!.Object;
        }
        return null;
    }

    public void GetPayment()
    {
        if (getPayment && cashDesk) cashDesk.GetMoney();
    }

    public KeyValuePair<string, object?> SaveQuitData() => new(Key, _customerCount);

    /// <summary>Puts as many customers into the queue as stood there when the player left, with empty hands.</summary>
    public void LoadQuitData()
    {
        if (customerTemplate is { } template && DataSaveManager.Instance.savingObjects.TryGetValue(Key, out object? saved) && saved is int count)
            _queueRestorer.Rebuild(template, count);
    }

    protected override void OnCreate()
    {
        foreach (var point in cashDeskTransformsParent.Children) cashDeskPoints.Add(new(point));
    }

    protected override void OnEnable() => DataSaveManager.Instance.Subscribe(this);

    protected override void OnDisable() => DataSaveManager.Instance.UnSubscribe(this);

    protected override void OnStart() => _notice.Prepare();

    protected override void OnFrame() => _notice.Update();

    bool IsVipAhead(LaundryCustomerBrain customer)
    {
        foreach (var other in waitingCustomers)
            if (other.IsVip && other != customer) return true;
        return false;
    }

    IEnumerator Leave(LaundryCustomerBrain customer)
    {
        customer.MakeMove(lastPoint);
        yield return DespawnWait;
        customer.OnDespawn();
        Pool.Return(customer);
    }
}
