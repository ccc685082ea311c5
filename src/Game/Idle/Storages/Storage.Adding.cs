using System.Collections;
using System.Numerics;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Utils;
using PlovikStudio.Managers;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Storages;

// How items get in. The place of an item is fixed when it starts, the item is recorded when it lands.
public abstract partial class Storage
{
    /// <summary>From this many items on, the fine mesh of new ones is hidden: nobody sees it in such a heap.</summary>
    const int CrowdedFrom = 160;

    const float SquashSeconds = 0.2f;

    /// <summary>Landing presses an item flat for a moment.</summary>
    static readonly Vector3 Squash = new(0.12f, -0.35f, 0.12f);

    readonly List<Arrival> _arrivals = [];
    int _lastSlotIndex;

    /// <summary>Items that are still in the air.</summary>
    public int ArrivingCount => _arrivals.Count;

    /// <summary>Whether an add of this item would work now.</summary>
    /// <param name="item">Still belongs to whoever asks.</param>
    /// <param name="beyondCapacity">For those who may overfill a storage.</param>
    public virtual bool CanAccept(ResourceItem item, bool beyondCapacity = false) => item && (beyondCapacity || !IsFull);

    /// <summary>Lets the item jump in and records it when it lands. Run it as a routine of the storage: the carrier may go meanwhile.</summary>
    public virtual IEnumerator AddItem(ResourceItem item, float duration) => AddAndWait(item, duration, ProduceMethod.JumpOut);

    /// <summary>The same with a way of its own to get into place.</summary>
    public virtual IEnumerator AddItem(ResourceItem item, float duration, ProduceMethod produceMethod) => AddAndWait(item, duration, produceMethod);

    /// <summary>For helpers who may overfill it, as long as the configuration lets them. False if the item was refused.</summary>
    public bool AddItemWithoutWaiting(ResourceItem item, float duration) =>
        TryAdd(item, duration, ProduceMethod.JumpOut, GameManager.configs.superworkerBypassStorages);

    /// <summary>What <see cref="AddItem(ResourceItem, float)"/> does, without a routine to wait with. False if the item was refused.</summary>
    public bool TryAdd(ResourceItem item, float duration, ProduceMethod produceMethod = ProduceMethod.JumpOut, bool beyondCapacity = false)
    {
        if (!CanAccept(item, beyondCapacity) || StandsHere(item)) return false;
        var goal = Place(item);
        _arrivals.Add(Arrival.Start(this, item, goal, duration, produceMethod));
        OnPlaced(item, duration);
        return true;
    }

    public void AddItemInstantly(ResourceItem item)
    {
        var goal = Place(item);
        Tweens.Kill(item.Object);
        item.Object.LocalPosition = goal;
        item.Object.LocalRotation = Quaternion.Identity;
        Record(item);
    }

    /// <summary>Only notes the item, which stands elsewhere.</summary>
    public void AddItemManually(ResourceItem item)
    {
        CountPlacement();
        items.Add(item);
        RefreshState();
        UpdateMaxText();
    }

    /// <summary>Makes pieces one after another, a frame apart, and lets each get into place. Waits while the storage is full.</summary>
    public IEnumerator GenerateItems(
        Template<ResourceItem> item, SceneObject from, int itemCount, ProduceMethod produceMethod, float duration, int? itemValue = null)
    {
        int left = itemCount;
        try
        {
            while (left > 0)
            {
                while (IsFull) yield return null;
                var piece = Pool.Take(item, from);
                if (itemValue is { } value) piece.value = value;
                left--;
                StartRoutine(AddItem(piece, duration, produceMethod));
                yield return null;
            }
        }
        finally
        {
            if (left > 0) OnNotGenerated(left, itemValue);
        }
    }

    /// <summary>Whoever made items was switched off before the last ones.</summary>
    protected virtual void OnNotGenerated(int itemCount, int? itemValue) { }

    /// <summary>An item has begun its way in.</summary>
    protected virtual void OnPlaced(ResourceItem item, float duration) { }

    /// <summary>The item stands in its place and counts from now on.</summary>
    protected virtual void Record(ResourceItem item)
    {
        items.Add(item);
        RefreshState();
        ReArrangeSlots();
        UpdateMaxText();
        onAddItem.Raise(item);
        if (items.Count > CrowdedFrom) HideFineMesh(item);
    }

    /// <summary>Called by an item's way in when it ends, however it ends.</summary>
    internal void OnArrivalEnded(Arrival arrival)
    {
        if (!_arrivals.Contains(arrival)) return;
        // Hidden together with the storage: it lands when that is shown again.
        if (!Object.ActiveInScene && StandsHere(arrival.Item)) return;
        _arrivals.Remove(arrival);
        Land(arrival);
    }

    IEnumerator AddAndWait(ResourceItem item, float duration, ProduceMethod produceMethod)
    {
        if (!TryAdd(item, duration, produceMethod)) yield break;
        while (IsArriving(item.Object)) yield return null;
        yield return null;
    }

    /// <summary>Forgets all that is in the air, for somebody who takes care of it.</summary>
    protected List<ResourceItem> TakeArriving()
    {
        var items = _arrivals.ConvertAll(static arrival => arrival.Item);
        _arrivals.Clear();
        return items;
    }

    protected void Empty()
    {
        items.Clear();
        _lastSlotIndex = _arrivals.Count;
        isFullPotentially = false;
        RefreshState();
        UpdateMaxText();
    }

    protected void SettleArrivals()
    {
        for (int i = _arrivals.Count - 1; i >= 0; i--)
        {
            var arrival = _arrivals[i];
            if (!arrival.HasEnded) continue;
            _arrivals.RemoveAt(i);
            Land(arrival);
        }
    }

    /// <summary>Somebody may have taken the item out of the air, or the pool may have got it back: such a one never arrives.</summary>
    void Land(Arrival arrival)
    {
        var (item, goal) = (arrival.Item, arrival.Goal);
        arrival.Release();
        if (StandsHere(item))
        {
            item.Object.LocalPosition = goal;
            item.Object.LocalRotation = Quaternion.Identity;
            item.ResetScale();
            item.PunchScale(Squash, SquashSeconds, vibrato: 2, elasticity: 0.5f);
            Record(item);
        }
        else CountRemoval();
    }

    bool StandsHere(ResourceItem item) => item && item.Object.Active && item.Object.Parent is var slot && slot && slots.Contains(slot);

    bool IsArriving(SceneObject item)
    {
        foreach (var arrival in _arrivals)
            if (ReferenceEquals(arrival.Item.Object, item)) return true;
        return false;
    }

    /// <summary>Hangs the item into its column, where it is, and says where in the column it belongs.</summary>
    Vector3 Place(ResourceItem item)
    {
        var slot = NextSlot();
        var goal = new Vector3(0, offset * slot.ChildCount, 0);
        item.Object.SetParent(slot);
        CountPlacement();
        return goal;
    }

    /// <summary>The columns take turns; one that takes have left lower than the others goes first, so that none grows into the sky.</summary>
    SceneObject NextSlot()
    {
        int first = Math.Max(0, _lastSlotIndex) % slots.Count;
        var lowest = slots[first];
        for (int i = 1; i < slots.Count; i++)
        {
            var slot = slots[(first + i) % slots.Count];
            if (slot.ChildCount < lowest.ChildCount) lowest = slot;
        }
        return lowest;
    }

    void CountPlacement()
    {
        _lastSlotIndex++;
        isFullPotentially = _lastSlotIndex >= capacity;
    }

    protected void CountRemoval()
    {
        _lastSlotIndex--;
        isFullPotentially = false;
    }

    static void HideFineMesh(ResourceItem item)
    {
        var look = FirstActiveChild(item.Object);
        var fine = look ? FirstActiveChild(look) : null;
        if (!fine || !fine.Name.Contains("Ironed")) return;
        item.meshRenderer = fine.Find<MeshView>();
        if (item.meshRenderer) item.meshRenderer.Enabled = false;
    }

    static SceneObject? FirstActiveChild(SceneObject place)
    {
        for (int i = 0; i < place.ChildCount; i++)
            if (place.Child(i).Active) return place.Child(i);
        return null;
    }
}
