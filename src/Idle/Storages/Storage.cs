using PlovikStudio.ArcadeIdleSystem.Utils;

namespace PlovikStudio.ArcadeIdleSystem.Storages;

/// <summary>
/// A place where items wait in columns. Carriers, machines and desks add and take; ask <see cref="CanAccept"/> before letting go of an item
/// and <see cref="LastItem"/> before taking one. Works only when called: it has no hook that runs every frame.
/// </summary>
public abstract class Storage : Component, ISaver
{
    public enum State { Idle, Empty, Full }

    /// <summary>From this many items on, the fine mesh of new ones is hidden: nobody sees it in such a heap.</summary>
    const int MaxFineItems = 160;

    public State currentState = State.Empty;

    /// <summary>Full from this number of items on.</summary>
    public int capacity;

    /// <summary>Kinds of characters whose stacks ignore this storage.</summary>
    public List<CharacterType> unAcceptableCharacterTypes = [];

    /// <inheritdoc cref="unAcceptableCharacterTypes"/>
    public List<AIBrainType> unAcceptableAIBrainTypesTypes = [];

    /// <summary>Accepted kinds of items. The first that isn't of VIPs is rebuilt after a scene change.</summary>
    public List<Currency> currencies = [];

    /// <summary>The trigger through which characters reach the storage.</summary>
    public Collider? trigger;

    public float reArrangeDuration = 0.1f;

    /// <summary>The columns; without any there is one at the storage itself.</summary>
    public List<SceneObject> slots = [];

    /// <summary>The player never takes from it.</summary>
    public bool isCashDesk;

    /// <summary>Sign above a full storage.</summary>
    public SceneObject? maxText;

    /// <summary>Step from one item of a column to the next.</summary>
    public float offset = 0.1f;

    /// <summary>The storage forgets its contents when the scene is left.</summary>
    public bool overrideQuitSave;

    /// <summary>Items that the storage holds, oldest first.</summary>
    public List<ResourceItem> items = [];

    public readonly WiredEvent<ResourceItem> onAddItem = new();

    /// <summary>Raised with the item that is taken; with no item when a money pile is collected.</summary>
    public readonly WiredEvent<ResourceItem?> onTakeItem = new();

    public ProduceMethod produceMethod;
    public float jumpPower = 1;

    /// <summary>The player neither takes from it nor drops into it.</summary>
    public bool isSelfMachine;

    /// <summary>Hands out the items of VIPs first.</summary>
    public bool vipItemsPriority;

    /// <summary>The storage is full once all that is on its way has landed.</summary>
    public bool isFullPotentially;

    /// <summary>The player may take from it beyond what he can carry.</summary>
    public bool bypassUserCapacity;

    /// <summary>Stacks ignore the storage while this is off.</summary>
    public bool isAvailable1 = true;

    readonly StorageColumns _columns;
    readonly IncomingItems _arrivals;
    StorageMaxSign? _maxSign;

    protected Storage()
    {
        _columns = new(this);
        _arrivals = new(this);
    }

    public bool IsFull => currentState == State.Full;

    /// <summary>Items that are still in the air.</summary>
    public int ArrivingCount => _arrivals.Count;

    /// <summary>What <see cref="TakeLastItem"/> would hand over.</summary>
    public ResourceItem? LastItem => FindNext(newestFirst: true);

    /// <summary>Keeps what the storage holds while another scene is open.</summary>
    protected StorageMemory Memory { get; private set; } = null!;

    public bool HasCurrency(Currency currency) => currencies.Contains(currency);

    public bool HasCurrency(List<Currency> anyOf)
    {
        foreach (var currency in anyOf)
            if (currencies.Contains(currency)) return true;
        return false;
    }

    public bool HasCurrency<T>(Dictionary<Currency, T>.KeyCollection anyOf)
    {
        foreach (var currency in anyOf)
            if (currencies.Contains(currency)) return true;
        return false;
    }

    public bool HasCurrencyInStorage<T>(Dictionary<Currency, T>.KeyCollection anyOf)
    {
        foreach (var item in items)
            if (anyOf.Contains(item.currency)) return true;
        return false;
    }

    public void SetFields(Currency currency, int capacity, ProduceMethod produceMethod)
    {
        if (!currencies.Contains(currency)) currencies.Add(currency);
        SetCapacity(capacity);
        this.produceMethod = produceMethod;
    }

    public void SetCapacity(int capacity)
    {
        this.capacity = capacity;
        RefreshState();
        _columns.CheckRoom();
    }

    public void SetColliderActive(bool isActive)
    {
        if (trigger) trigger.Object.Active = isActive;
    }

    /// <summary>Whether an add of this item would work now.</summary>
    /// <param name="item">Still belongs to whoever asks.</param>
    /// <param name="beyondCapacity">For those who may overfill a storage.</param>
    public virtual bool CanAccept(ResourceItem item, bool beyondCapacity = false) => item && (beyondCapacity || !IsFull);

    /// <summary>Lets the item jump in and records it when it lands. Run it as a routine of the storage: the carrier may go meanwhile.</summary>
    public virtual IEnumerator AddItem(ResourceItem item, float seconds) => AddAndWait(item, seconds, ProduceMethod.JumpOut);

    /// <summary>
    /// Lets the item get into place by a method of its own and records it when it lands.
    /// Run it as a routine of the storage: the carrier may go meanwhile.
    /// </summary>
    public virtual IEnumerator AddItem(ResourceItem item, float seconds, ProduceMethod produceMethod) => AddAndWait(item, seconds, produceMethod);

    /// <summary>What <see cref="AddItem(ResourceItem, float)"/> does, without a routine to wait with. False if the item was refused.</summary>
    public bool TryAdd(ResourceItem item, float seconds, ProduceMethod produceMethod = ProduceMethod.JumpOut, bool beyondCapacity = false)
    {
        if (!CanAccept(item, beyondCapacity) || StandsHere(item)) return false;
        _arrivals.Start(item, _columns.Place(item), seconds, produceMethod);
        OnArrivalStarted(item, seconds);
        return true;
    }

    public void AddItemInstantly(ResourceItem item)
    {
        var goal = _columns.Place(item);
        Tweens.Kill(item.Object);
        item.Object.LocalPosition = goal;
        item.Object.LocalRotation = Quaternion.Identity;
        Record(item);
    }

    /// <summary>Only notes the item as held, as it stands elsewhere.</summary>
    public void AddItemManually(ResourceItem item)
    {
        _columns.RecordPlacement();
        items.Add(item);
        RefreshState();
    }

    /// <summary>Makes pieces one after another, a frame or a pause apart, and lets each get into place. Waits while the storage is full.</summary>
    public IEnumerator GenerateItems(Template<ResourceItem> item, SceneObject from, int itemCount,
        ProduceMethod produceMethod, float seconds, int? itemValue = null, Wait? pause = null)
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
                TryAdd(piece, seconds, produceMethod);
                yield return pause;
            }
        }
        finally
        {
            if (left > 0) OnGenerationCutShort(left, itemValue);
        }
    }

    /// <summary>Fills the storage at once with the first accepted kind that isn't of VIPs.</summary>
    public void BuildStorage(int buildCount)
    {
        if (buildCount <= 0 || Memory.FindRebuiltTemplate(out _) is not { } template) return;
        for (int i = 0; i < buildCount; i++) AddItemInstantly(Pool.Take(template, Object));
    }

    /// <summary>What <see cref="GetLastCollectible"/> would hand over.</summary>
    public ResourceItem? FindLastCollectible(List<Currency> currencies)
    {
        for (int i = items.Count - 1; i >= 0; i--)
            if (currencies.Contains(items[i].currency)) return items[i];
        return null;
    }

    /// <summary>Hands over the next item, or null. Whoever takes an item owns it from then on.</summary>
    public virtual ResourceItem? TakeLastItem() => Take(LastItem);

    public virtual ResourceItem? TakeFirstItem() => Take(FindNext(newestFirst: false));

    /// <summary>Takes out the newest item of these kinds and hands it over, whoever it comes from.</summary>
    public virtual ResourceItem? GetLastCollectible(List<Currency> currencies) => Take(FindLastCollectible(currencies));

    /// <summary>Hands over this item; null if it isn't here.</summary>
    public virtual ResourceItem? TakeItem(ResourceItem item) => items.Contains(item) ? Take(item) : null;

    /// <summary>Only forgets the item: it stays where it is.</summary>
    public void RemoveItemManually(ResourceItem item)
    {
        if (items.Remove(item)) AfterRemoval();
    }

    /// <summary>What the storage wants back after a scene change. Items in the air count as landed.</summary>
    public virtual KeyValuePair<string, object?> SaveQuitData() => new(Memory.Key, items.Count + ArrivingCount);

    public virtual void LoadQuitData()
    {
        if (Memory.TryGetAmount(out int count)) BuildStorage(count);
    }

    public virtual void Subscribe()
    {
        DataSaveManager.Instance.Subscribe(this);
    }

    public virtual void UnSubscribe()
    {
        DataSaveManager.Instance.UnSubscribe(this);
    }

    internal bool StandsHere(ResourceItem item) => _columns.Holds(item);

    /// <summary>Called when an item has landed, or was lost on the way.</summary>
    internal void OnArrivalEnded(ResourceItem? item)
    {
        if (item) Record(item);
        else RecordRemoval();
    }

    protected override void OnCreate()
    {
        Memory = new(this);
        if (slots.Count == 0) slots.Add(Scenes.Create("DefaultSlot", Object));
        if (maxText) _maxSign = new(maxText);
    }

    protected override void OnEnable()
    {
        if (!overrideQuitSave) Subscribe();
        SettleArrivals();
    }

    protected override void OnDisable() => UnSubscribe();

    protected override void OnStart()
    {
        if (items.Count == 0) currentState = State.Empty;
    }

    /// <summary>Called when whoever made items was switched off before the last ones.</summary>
    protected virtual void OnGenerationCutShort(int itemCount, int? itemValue) { }

    /// <summary>Called when an item has begun its way in.</summary>
    protected virtual void OnArrivalStarted(ResourceItem item, float seconds) { }

    /// <summary>Called when an item has left, whichever way it was taken.</summary>
    protected virtual void OnTaken(ResourceItem item) { }

    /// <summary>Notes that an item stands in its place and counts from now on.</summary>
    protected virtual void Record(ResourceItem item)
    {
        items.Add(item);
        RefreshState();
        ReArrangeSlots();
        onAddItem.Raise(item);
        if (items.Count > MaxFineItems) item.HideFineMesh();
    }

    /// <summary>Forgets all items in the air and returns them to somebody who takes care of them.</summary>
    protected List<ResourceItem> TakeArriving() => _arrivals.TakeAll();

    protected void SettleArrivals() => _arrivals.LandEnded();

    protected void RecordRemoval() => _columns.RecordRemoval();

    protected void ReArrangeSlots() => _columns.CloseGaps(_arrivals);

    protected void Empty()
    {
        items.Clear();
        _columns.RestartCount(ArrivingCount);
        RefreshState();
    }

    IEnumerator AddAndWait(ResourceItem item, float seconds, ProduceMethod produceMethod)
    {
        if (!TryAdd(item, seconds, produceMethod)) yield break;
        while (_arrivals.Has(item.Object)) yield return null;
        yield return null;
    }

    ResourceItem? Take(ResourceItem? item)
    {
        if (item == null) return null;
        items.Remove(item);
        item.Object.Parent = null;
        // It may still be settling in; whoever takes it moves it from now on.
        Tweens.Kill(item.Object);
        item.ResetScale();
        item.ShowFineMesh();
        AfterRemoval();
        OnTaken(item);
        onTakeItem.Raise(item);
        return item;
    }

    void AfterRemoval()
    {
        RecordRemoval();
        RefreshState();
        ReArrangeSlots();
    }

    /// <summary>The item that is handed over next. Items of VIPs come first where they have priority, the newest of them at the front.</summary>
    ResourceItem? FindNext(bool newestFirst)
    {
        if (items.Count == 0) return null;
        if (vipItemsPriority)
            for (int i = items.Count - 1; i >= 0; i--)
                if (items[i].isVip) return items[i];
        return newestFirst ? items[^1] : items[0];
    }

    void RefreshState()
    {
        if (items.Count >= capacity) currentState = State.Full;
        else currentState = items.Count == 0 ? State.Empty : State.Idle;
        _maxSign?.Refresh(this);
    }
}
