using PlovikStudio.ArcadeIdleSystem.Utils;

namespace Quenvar.Idle;

/// <summary>The items on their way into a storage, which owns them and is told how each of them ended.</summary>
sealed class IncomingItems(Storage storage)
{
    const float SquashSeconds = 0.2f;

    /// <summary>Landing presses an item flat for a moment.</summary>
    static readonly Vector3 SquashScale = new(0.12f, -0.35f, 0.12f);

    readonly List<Arrival> _all = [];

    public int Count => _all.Count;

    /// <param name="item">The item, which hangs in its column already.</param>
    /// <param name="goal">Where it belongs in the column.</param>
    /// <param name="seconds">Seconds that the way takes.</param>
    /// <param name="method">How it gets there.</param>
    public void Start(ResourceItem item, Vector3 goal, float seconds, ProduceMethod method)
    {
        var arrival = Arrival.Take(this, item, goal);
        _all.Add(arrival);
        ItemAnimation.ApplyProduceMethod(item, goal, seconds, method, autoRotate: true, storage.jumpPower).OnKill(arrival.End);
    }

    public bool Has(SceneObject item)
    {
        foreach (var arrival in _all)
            if (ReferenceEquals(arrival.Item.Object, item)) return true;
        return false;
    }

    /// <summary>Forgets all items on their way and returns them to somebody who takes care of them.</summary>
    public List<ResourceItem> TakeAll()
    {
        var items = _all.ConvertAll(static arrival => arrival.Item);
        _all.Clear();
        return items;
    }

    /// <summary>Lands the items whose way ended while the storage was hidden.</summary>
    public void LandEnded()
    {
        for (int i = _all.Count - 1; i >= 0; i--)
        {
            var arrival = _all[i];
            if (!arrival.HasEnded) continue;
            _all.RemoveAt(i);
            Land(arrival);
        }
    }

    void OnEnded(Arrival arrival)
    {
        if (!_all.Contains(arrival)) return;
        // Hidden together with the storage: it lands when that is shown again.
        if (!storage.Object.IsActiveInScene && storage.StandsHere(arrival.Item)) return;
        _all.Remove(arrival);
        Land(arrival);
    }

    /// <summary>Ends an item's way. Somebody may have taken it out of the air, or the pool may have got it back: such a one never arrives.</summary>
    void Land(Arrival arrival)
    {
        var item = arrival.Item;
        bool hasArrived = storage.StandsHere(item);
        if (hasArrived)
        {
            item.Object.LocalPosition = arrival.Goal;
            item.Object.LocalRotation = Quaternion.Identity;
            item.ResetScale();
            item.PunchScale(SquashScale, SquashSeconds, swings: 2, elasticity: 0.5f);
        }
        arrival.Release();
        storage.OnArrivalEnded(hasArrived ? item : null);
    }

    /// <summary>One item's way. Used again and again, so that steady play allocates nothing.</summary>
    sealed class Arrival
    {
        static readonly Stack<Arrival> Unused = new();

        IncomingItems _owner = null!;

        static Arrival() => Statics.OnReset(Unused.Clear);

        Arrival() => End = OnEnd;

        public Action End { get; }
        public ResourceItem Item { get; private set; } = null!;
        public Vector3 Goal { get; private set; }
        public bool HasEnded { get; private set; }

        public static Arrival Take(IncomingItems owner, ResourceItem item, Vector3 goal)
        {
            var arrival = Unused.Count > 0 ? Unused.Pop() : new();
            arrival._owner = owner;
            arrival.Item = item;
            arrival.Goal = goal;
            arrival.HasEnded = false;
            return arrival;
        }

        public void Release()
        {
            _owner = null!;
            Item = null!;
            Unused.Push(this);
        }

        void OnEnd()
        {
            HasEnded = true;
            _owner.OnEnded(this);
        }
    }
}
