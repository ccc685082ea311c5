namespace _Game.Scripts;

/// <summary>
/// The column of items that a character carries. The character's brain sets it up. It trades with the storages that it touches while its
/// carrier stands, as fast as the carrier's hands allow.
/// </summary>
public class IdleStack : TradingStack, IStacker
{
    const float AddPause = 0.15f;

    /// <summary>Degrees that the load leans away from the body for each item, and at most, so that a face shows above it.</summary>
    const float LeanDegreesPerItem = 1.6f, MaxLeanDegrees = 26;

    /// <summary>Height in units that a load never exceeds: it is pressed together as it grows, or it would lie across the faces of others.</summary>
    const float MaxLoadHeight = 1.05f;

    static readonly Wait AddWait = Wait.Seconds(AddPause);

    /// <summary>The kind of the carrier. Taken from the character unless set.</summary>
    public CharacterItem? characterItem;

    /// <summary>The kinds of items that are carried, in order of their first item.</summary>
    public readonly List<Currency> ownedCurrencies = [];

    public int collectCapacity = 4;

    /// <summary>Seconds that an item flies, and that a storage waits for its next turn.</summary>
    public float stackDuration = 1.5f;

    /// <summary>The collider that touches the storages.</summary>
    public Collider col = null!;

    /// <summary>Room that the carried items take.</summary>
    public int currentCapacity;

    /// <summary>Picture of what this character deals in.</summary>
    public Picture? mainItemIcon;

    /// <summary>The stack neither takes nor gives.</summary>
    public bool stackLock;

    /// <summary>Divides the time that an item takes.</summary>
    public float stackSpeedFactor = 1;

    /// <summary>Height of the MAX marker above the top item.</summary>
    public float maxMarkerOffset = 1;

    /// <summary>Contacts are ignored, because somebody else drives the stack.</summary>
    public bool checkLock;

    /// <summary>Id of the kind of item that was added last.</summary>
    public string lastItemId = "";

    protected Character? character;

    StackStates _state = StackStates.Empty;

    /// <summary>All carried items, the bottom one first.</summary>
    public List<ResourceItem> allResItems => column.Items;

    /// <summary>The carried items of each accepted kind; the newest is given first.</summary>
    public Dictionary<Currency, Stack<ResourceItem>> resourceItems => column.Piles;

    public override int CollectCapacity => collectCapacity;

    public override bool IsFull => CurrentStackState == StackStates.Full;

    public virtual Character? Character => character;

    public StackStates CurrentStackState
    {
        get => _state;
        set
        {
            _state = value;
            ShowCarrying();
        }
    }

    public virtual float StackDuration { get => stackDuration; set => stackDuration = value; }

    /// <summary>Whoever has room for nothing can be full with empty hands.</summary>
    public bool IsHolding => allResItems.Count > 0;

    public int CurrentCapacity
    {
        get => currentCapacity;
        set
        {
            currentCapacity = value;
            ownedCurrencies.Clear();
            foreach (var item in allResItems)
                if (!ownedCurrencies.Contains(item.currency)) ownedCurrencies.Add(item.currency);
            RefreshState();
            if (!IsFrontStacker) return;
            rootTransform.LocalEulerAngles = new(MathF.Min(allResItems.Count * LeanDegreesPerItem, MaxLeanDegrees), 0, LoadRollDegrees);
            column.Press(MaxLoadHeight);
        }
    }

    protected override Collider ReachCollider => col;
    protected override float MaxSignHeight => maxMarkerOffset;
    protected override float ItemFlightSeconds => StackDuration;

    /// <summary>Whether the stack wakes as soon as its carrier enters a zone.</summary>
    public virtual bool WakesInZones => true;

    /// <summary>Whether items lie as far before the body as their kind asks for.</summary>
    protected virtual bool LiesForward => IsPlayer;

    /// <summary>Degrees by which the load is turned on its end; lying items stack up.</summary>
    protected virtual float LoadRollDegrees => 0;

    /// <summary>Whether the stack finds what it accepts also below other things.</summary>
    protected virtual bool IsPicky => false;

    protected bool IsPlayer => Character!.characterType == CharacterType.Player;

    protected int BaseCapacity => Character!.PersistData.collectCapacity;

    protected float BaseItemSeconds => Character!.PersistData.stackDuration / stackSpeedFactor;

    public void ResolveDependencies()
    {
        FindMover();
        InitFields();
    }

    /// <summary>Makes the stack ready to carry what its character can by now. Only some kinds have bounds.</summary>
    public virtual void InitFields(int? initialMinCapacity = null, int? initialMaxCapacity = null)
    {
        if (!character) character = FindInParents<Character>();
        stackSpeedFactor = LaundryRemoteConfig.Current.playerStackSpeedFactor;
        if (Find<PhysicsBody>() == null) Object.Add<PhysicsBody>();
        SetCharacterItems();
        column.Root = rootTransform;
        column.Accept(collectibleCurrencies);
    }

    /// <summary>Takes capacity and speed over from the character's record.</summary>
    public virtual void SetCharacterItems()
    {
        if (characterItem == null && character) characterItem = character.characterItem;
        if (characterItem == null || !character) return;
        character.LoadData();
        collectCapacity = BaseCapacity;
        StackDuration = BaseItemSeconds;
    }

    /// <summary>Follows an upgrade of the character.</summary>
    public virtual void ChangeStack()
    {
        collectCapacity = BaseCapacity;
        ChangeCollectSpeed();
        RefreshState();
    }

    public virtual void ChangeCollectSpeed() => StackDuration = BaseItemSeconds;

    public void OnCharacterLevelUpgrade(object? upgraded)
    {
        if (upgraded is CharacterItem kind && kind.id == characterItem?.id && Character) ChangeStack();
    }

    /// <summary>Puts an item on top of the stack. One that the stack can't accept stays where it is.</summary>
    public virtual void AddOneItem(ResourceItem item, bool isAnimated, bool beyondCapacity)
    {
        if (!CanAccept(item, beyondCapacity)) return;
        column.Add(item, isAnimated ? StackDuration : null, isForward: LiesForward);
        lastItemId = item.currency.id;
        CurrentCapacity += SizeOf(item);
        CreditMoney(item);
        onItemAdded.Raise();
        OnStacked.Raise();
    }

    /// <summary>Adds items one after the other.</summary>
    public void AddItems(List<ResourceItem> items, Action? completion) => StartRoutine(AddOneByOne(items, completion));

    /// <summary>Hands over everything at once, bottom first. The items stay where they are.</summary>
    public List<ResourceItem> TakeAllItems()
    {
        List<ResourceItem> taken = [.. allResItems];
        column.Forget();
        CurrentCapacity = 0;
        OnStacked.Raise();
        return taken;
    }

    /// <summary>Gives all carried items back to the pool. The stack takes nothing more until it is made ready again.</summary>
    public virtual void Clear()
    {
        column.ReturnAll();
        column.Piles.Clear();
        pacing.ClearWaits();
        CurrentCapacity = 0;
        CurrentStackState = StackStates.Empty;
        OnStacked.Raise();
    }

    /// <summary>Called at every item, for what is to be heard and felt then.</summary>
    public virtual void PlayFeedbacks() { }

    public override void HandleStorages(Collider other)
    {
        if (checkLock) return;
        if (IsCharacterMoving)
        {
            HideMaxSign();
            return;
        }
        var storage = other.FindInParents<Storage>();
        if (storage && Character && DealsWith(storage)) Trade(storage);
    }

    /// <summary>Takes at most one item from a storage, which is asked first what would come.</summary>
    public virtual void CollectResourceItem(Storage storage)
    {
        if (IsPlayer && (storage.isCashDesk || storage.isSelfMachine)) return;
        if (IsPlayer && IsTooMuch(storage)) Refuse(storage.LastItem!.currency);
        else TakeFrom(storage);
    }

    /// <summary>Gives a storage at most one item of each kind that it accepts.</summary>
    public virtual void DropResourceItem(Storage storage)
    {
        if (storage.isSelfMachine && IsPlayer) return;
        GiveTo(storage, beyondCapacity: false);
    }

    /// <summary>Tells that the hands have no room for the next piece of a storage.</summary>
    protected virtual void Refuse(Currency next) => ShowMaxSign();

    /// <summary>Counts an item in the wallet while it is carried, if it is money.</summary>
    protected virtual void CreditMoney(ResourceItem item)
    {
        if (item.currency == SceneController.MapCurrency) IdleInventory.EarnMoney(item.value);
    }

    /// <summary>Lets the character hold its arms as if it carried something, or not.</summary>
    protected virtual void ShowCarrying()
    {
        var brain = Character ? Character.CharacterBrain : null;
        var animator = brain ? brain.CharacterAnimatorController : null;
        if (animator) animator.SetCarrying(currentCapacity > 0);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        IdleInventory.onCharacterLevelUpgrade += OnCharacterLevelUpgrade;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        pacing.ClearWaits();
    }

    protected void RefreshState()
    {
        if (currentCapacity >= CollectCapacity) CurrentStackState = StackStates.Full;
        else CurrentStackState = allResItems.Count == 0 ? StackStates.Empty : StackStates.Idle;
    }

    /// <summary>Whether this stack deals with the storage at all.</summary>
    public virtual bool DealsWith(Storage storage) =>
        storage.isAvailable1
        && !storage.unAcceptableCharacterTypes.Contains(Character!.characterType)
        && !storage.unAcceptableAIBrainTypesTypes.Contains(Character.aiBrainType);

    protected virtual void Trade(Storage storage)
    {
        if (storage is OutputStorage && pacing.CanTake(storage)) CollectResourceItem(storage);
        else if (storage is InputStorage { isFullPotentially: false } && pacing.CanGive(storage)) DropResourceItem(storage);
    }

    /// <summary>Whether the next item of a storage wouldn't fit any more. One that is larger than all the room there is goes alone.</summary>
    protected bool IsTooMuch(Storage storage)
    {
        var next = storage.LastItem;
        if (storage.bypassUserCapacity || !next) return false;
        int room = CollectCapacity - currentCapacity;
        return room < next.currency.capacity && (IsHolding || room <= 0);
    }

    protected void TakeFrom(Storage storage)
    {
        if (stackLock || (IsFull && !storage.bypassUserCapacity)) return;
        var next = IsPicky ? null : storage.LastItem;
        // Others may have put something on top that only they deal in.
        bool isOnTop = next && column.Piles.ContainsKey(next.currency);
        if (!isOnTop) next = storage.FindLastCollectible(collectibleCurrencies);
        if (next == null || !CanAccept(next, storage.bypassUserCapacity)) return;
        var item = isOnTop ? storage.TakeLastItem() : storage.GetLastCollectible(collectibleCurrencies);
        if (item == null) return;
        pacing.RecordTake(storage, StackDuration);
        ReportTrade(QuestType.CollectItem, item.currency);
        AddOneItem(item, isAnimated: true, storage.bypassUserCapacity);
    }

    protected void GiveTo(Storage storage, bool beyondCapacity)
    {
        if (stackLock) return;
        foreach (var kind in storage.currencies)
        {
            if (!beyondCapacity && (storage.IsFull || storage.isFullPotentially)) return;
            var item = column.FindTop(kind);
            if (item == null || !storage.TryAdd(item, StackDuration, beyondCapacity: beyondCapacity)) continue;
            pacing.RecordGive(storage, StackDuration);
            ReportTrade(QuestType.DropItem, kind);
            column.Remove(item);
            CurrentCapacity -= SizeOf(item);
            OnStacked.Raise();
            if (kind == SceneController.MapCurrency) IdleInventory.SpendMoney(item.value);
            HideMaxSign();
        }
    }

    protected override bool IsPartner(Collider other) => other.FindInParents<Storage>();

    protected override void OnDestroy() => IdleInventory.onCharacterLevelUpgrade -= OnCharacterLevelUpgrade;

    IEnumerator AddOneByOne(List<ResourceItem> items, Action? completion)
    {
        foreach (var item in items)
        {
            AddOneItem(item, isAnimated: true, beyondCapacity: false);
            yield return AddWait;
        }
        completion.Raise();
    }

    void ReportTrade(QuestType type, Currency kind)
    {
        if (!IsPlayer) return;
        PlayerDeeds.Tell(type, kind.id);
        PlayFeedbacks();
    }
}
