using _Game.Scripts.WorkerSpeedBoostSystem;

namespace _Game.Scripts.Carpet.CarpetWorker;

public enum CarpetWorkerStates { LookingForOutputStorage, GoingToTakeItem, LookingForInputStorage, GoingToDropItem }

/// <summary>
/// A hired carrier, who takes carpets from wherever some lie to wherever they are wanted, and sleeps at its own place when there is nothing to
/// do. Its manager starts it; it looks around twice a second.
/// </summary>
public sealed class CarpetWorkerBrain : WalkingBrain, IHasWorkerBoost
{
    const float TurnSeconds = 1;

    static readonly Wait CheckWait = Wait.Seconds(0.5f);

    /// <summary>The manager who has brought the carrier, and who knows all storages and where others are heading.</summary>
    public CarpetWorkerManager manager = null!;

    /// <summary>Where the carrier rests.</summary>
    public SceneObject waitingPoint = null!;

    public CarpetWorkerStates carpetWorkerStates;

    /// <summary>Shown while the carrier rests.</summary>
    public SceneObject sleepingFx = null!;

    readonly List<Storage> _candidates = [];
    readonly Predicate<Storage> _isFree, _isTaken;
    readonly WorkerBoost _boost = new();
    Storage? _currentTargetStorage;
    int _capacity = 1;
    float _speed;
    bool _isGoingToWaitingPoint;

    public CarpetWorkerBrain()
    {
        _isFree = IsFree;
        _isTaken = storage => !IsFree(storage);
    }

    public CarpetWorkerStacker IdleStack { get; private set; } = null!;
    public float Boost => _boost.Speed;
    public bool IsSpeedBoostApplied => _boost.IsApplied;

    public bool IsDestinationReach => Agent.HasArrived;

    /// <summary>
    /// Whether the carrier may take no more. A carpet whose station the player has served first doesn't count: it would keep the carrier from taking
    /// away the clean one that blocks the station.
    /// </summary>
    bool IsFull
    {
        get
        {
            int wanted = 0;
            foreach (var carpet in IdleStack.allResItems)
                if (manager.IsWanted(carpet.currency)) wanted++;
            return wanted >= _capacity + IdleStack.enhancedCapacity;
        }
    }

    public override void ResolveDependencies()
    {
        IdleStack = (CarpetWorkerStacker)Stacker!;
        Agent = Find<GroundAgent>()!;
        ResolveAnimatorDependencies();
        Character.LoadData();
        IdleStack.ResolveDependencies();
    }

    /// <summary>Sets the carrier to work. From now on it alone decides when its stack takes and gives.</summary>
    public void StartWorking()
    {
        IdleStack.checkLock = true;
        carpetWorkerStates = CarpetWorkerStates.LookingForOutputStorage;
        foreach (var type in new[] { CarpetUpgradeType.WorkerCapacity, CarpetUpgradeType.WorkerSpeed })
            OnCarpetPlayerUpgraded((type, CarpetUpgradeController.Instance.GetCurrentValueOfUpgrade(type)));
        StartRoutine(Work());
    }

    public bool IsFetching(Currency carpet) =>
        carpetWorkerStates == CarpetWorkerStates.GoingToTakeItem && _currentTargetStorage!.HasCurrency(carpet);

    public void SetSpeed(float speed)
    {
        _speed = speed;
        Agent.Speed = Boost + speed;
    }

    public void SubscribeBoostActivation() => WorkerBoostHandler.AddBoostUser(this);

    public void UnsubscribeBoostActivation() => WorkerBoostHandler.RemoveBoostUser(this);

    public void ApplyBoost()
    {
        if (_boost.TryApply(Object, IdleStack)) SetSpeed(_speed);
    }

    protected override void OnCreate() => ResolveDependencies();

    protected override void OnEnable()
    {
        CarpetUpgradeController.OnCarpetPlayerUpgraded += OnCarpetPlayerUpgraded;
        SubscribeBoostActivation();
    }

    protected override void OnDisable()
    {
        CarpetUpgradeController.OnCarpetPlayerUpgraded -= OnCarpetPlayerUpgraded;
        UnsubscribeBoostActivation();
    }

    protected override void OnPhysicsStep()
    {
        OnMovementTick.Raise(Agent.Velocity);
        if (!_isGoingToWaitingPoint || sleepingFx.Active || !IsDestinationReach) return;
        Object.RotateTo(waitingPoint.Rotation, TurnSeconds);
        sleepingFx.Active = true;
    }

    void OnCarpetPlayerUpgraded((CarpetUpgradeType Type, float Value) upgrade)
    {
        if (upgrade.Type == CarpetUpgradeType.WorkerSpeed) SetSpeed(upgrade.Value);
        else if (upgrade.Type == CarpetUpgradeType.WorkerCapacity) _capacity = (int)upgrade.Value;
    }

    IEnumerator Work()
    {
        while (true)
        {
            bool isTaking = carpetWorkerStates == CarpetWorkerStates.LookingForOutputStorage;
            if (TryFindCandidates(isTaking))
            {
                Claim(_candidates[GameRandom.Int(0, _candidates.Count)], isTaking);
                yield return isTaking ? Take() : Drop();
                continue;
            }
            GoToSleep();
            yield return CheckWait;
            bool canTurnRound = isTaking ? IdleStack.IsHolding : !IsFull;
            if (canTurnRound && TryFindCandidates(!isTaking)) SetNextSearch(forOutput: !isTaking);
        }
    }

    IEnumerator Take()
    {
        var target = _currentTargetStorage!;
        while (!IsFull && HasWantedCarpet(target))
        {
            if (IsDestinationReach) IdleStack.CollectResourceItem(target);
            yield return CheckWait;
        }
        SetNextSearch(forOutput: !IdleStack.IsHolding);
    }

    /// <summary>Puts down what belongs here. The rest stays in hand, and is brought elsewhere afterwards.</summary>
    IEnumerator Drop()
    {
        var target = _currentTargetStorage!;
        while (target.HasCurrency(IdleStack.ownedCurrencies) && !target.IsFull && target.Object.IsActiveInScene)
        {
            if (IsDestinationReach) IdleStack.DropResourceItem(target);
            yield return CheckWait;
        }
        SetNextSearch(forOutput: !IdleStack.IsHolding);
    }

    void SetNextSearch(bool forOutput) =>
        carpetWorkerStates = forOutput ? CarpetWorkerStates.LookingForOutputStorage : CarpetWorkerStates.LookingForInputStorage;

    bool TryFindCandidates(bool isTaking)
    {
        _candidates.Clear();
        if (isTaking) FindPlacesToTakeFrom();
        else FindPlacesToDropAt();
        return _candidates.Count > 0;
    }

    /// <summary>Finds storages with carpets to fetch. Those to which others are heading only count if there is no other.</summary>
    void FindPlacesToTakeFrom()
    {
        foreach (var storage in manager.outputStorages)
            if (HasWantedCarpet(storage)) _candidates.Add(storage);
        if (_candidates.Exists(_isFree)) _candidates.RemoveAll(_isTaken);
    }

    bool HasWantedCarpet(Storage storage) =>
        storage.Object.IsActiveInScene && storage.items.Count > 0 && manager.HasPlaceFor(storage.LastItem!.currency, this);

    /// <summary>Finds storages that want what the carrier holds, and to which nobody else is heading.</summary>
    void FindPlacesToDropAt()
    {
        foreach (var storage in manager.inputStorages)
            if (storage.Object.IsActiveInScene && !storage.IsFull && IsFree(storage) && storage.HasCurrency(IdleStack.ownedCurrencies))
                _candidates.Add(storage);
    }

    /// <summary>
    /// Whether no other carrier is heading for a storage. The carrier's own last target stays open to it, or it would sleep beside the only station
    /// with the carpet in its arms.
    /// </summary>
    bool IsFree(Storage storage) => storage == _currentTargetStorage || !manager.selectedStorages.Contains(storage);

    void Claim(Storage storage, bool isTaking)
    {
        ReleaseStorage();
        _currentTargetStorage = storage;
        manager.selectedStorages.Add(storage);
        carpetWorkerStates = isTaking ? CarpetWorkerStates.GoingToTakeItem : CarpetWorkerStates.GoingToDropItem;
        Move(storage.trigger!.Object);
    }

    void Move(SceneObject target)
    {
        _isGoingToWaitingPoint = target == waitingPoint;
        sleepingFx.Active = false;
        Agent.GoTo(target.Position);
    }

    void ReleaseStorage()
    {
        if (_currentTargetStorage) manager.selectedStorages.Remove(_currentTargetStorage);
        _currentTargetStorage = null;
    }

    /// <summary>Lets the carrier rest and frees the storage to which it was heading.</summary>
    void GoToSleep()
    {
        ReleaseStorage();
        if (!_isGoingToWaitingPoint) Move(waitingPoint);
    }
}
