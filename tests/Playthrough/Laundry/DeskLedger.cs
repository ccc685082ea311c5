namespace Quenvar.Playthrough;

/// <summary>
/// The books of one desk: who came to it, and what went in and out. What comes and goes is noted as it is seen; what is in play is counted
/// piece by piece, so that nothing can be lost or doubled unnoticed.
/// </summary>
/// <param name="wantedPiece">What its customers leave with.</param>
sealed class DeskLedger(Currency wantedPiece)
{
    const int FramesBetweenSearches = 30;

    readonly HashSet<LaundryCustomerBrain> _arriving = [], _inRow = [];
    readonly List<LaundryCustomerBrain> _gone = [];

    CustomerManager? _queue;
    CustomerRoad2? _road;
    VipCustomers? _vips;
    bool _hasVip;

    public int ServedCustomers { get; private set; }
    public int PiecesIn { get; private set; }
    public int PiecesOut { get; private set; }

    public int PiecesInPlay
    {
        get
        {
            if (!_queue) return 0;
            var brought = _queue.basket!.currencies[0];
            var taken = new HashSet<ResourceItem>();
            foreach (var customer in _gone)
                if (customer.Object.IsActiveInScene) taken.UnionWith(customer.CustomerStacker.allResItems);
            return Scenes.FindAll<ResourceItem>().Count(piece =>
                (piece.currency == brought || piece.currency == wantedPiece) && !taken.Contains(piece) && !SelfServiceLedger.IsOfSelfService(piece));
        }
    }

    /// <summary>Called once a frame.</summary>
    public void Update()
    {
        if (!_queue || !_road)
        {
            if (Clock.Frame % FramesBetweenSearches != 0) return;
            ForgetCustomers(); // their laundry is gone
            _queue = Scenes.FindAll<CustomerManager>().Find(queue => queue.cleanItem == wantedPiece);
            _road = _queue ? Scenes.FindAll<CustomerRoad2>().Find(road => road.customerManager == _queue) : null;
            if (!_queue || !_road) return;
            _vips = Scenes.FindAll<VipCustomers>().Find(vips => vips.customerManager == _queue);
        }
        foreach (var walker in _road.customers)
        {
            var customer = walker.Find<LaundryCustomerBrain>()!;
            if (!_arriving.Add(customer)) continue;
            _gone.Remove(customer);
            PiecesIn += customer.CustomerStacker.CollectCapacity;
        }
        CountVip();
        foreach (var point in _queue.cashDeskPoints)
            if (point.customerInside is var waiting && waiting && _inRow.Add(waiting)) _arriving.Remove(waiting);
        foreach (var customer in _inRow)
        {
            if (_queue.cashDeskPoints.Exists(point => point.customerInside == customer)) continue;
            _inRow.Remove(customer);
            _gone.RemoveAll(static other => !other.Object.IsActiveInScene); // they are home
            _gone.Add(customer);
            ServedCustomers++;
            PiecesOut += customer.CustomerStacker.CollectCapacity;
            break;
        }
    }

    void ForgetCustomers()
    {
        _arriving.Clear();
        _inRow.Clear();
        _gone.Clear();
    }

    /// <summary>Counts a VIP who has come, as VIPs don't come over the road.</summary>
    void CountVip()
    {
        bool isHere = _vips && _vips.isSpawned;
        if (isHere && !_hasVip) PiecesIn += _vips!.FindInChildren<LaundryVipCustomerBrain>()!.CustomerStacker.CollectCapacity;
        _hasVip = isHere;
    }
}
