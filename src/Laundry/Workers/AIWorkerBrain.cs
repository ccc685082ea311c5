using _Game.Scripts.WorkerSpeedBoostSystem;

namespace _Game.Scripts;

/// <summary>
/// A hired worker, who carries pieces within one room: fetches from where most wait and brings them where fewest are. Decides every frame;
/// the stack trades when it gets there. Workers share a list of storages that somebody heads for, so that they spread.
/// </summary>
public abstract class AIWorkerBrain : WalkingBrain, IHasWorkerBoost
{
    const int AvoidancePriority = 51;
    const float ShiftSpeed = 2;

    /// <summary>The first one is worked in.</summary>
    public List<RoomType> workableRooms = [];

    /// <summary>Shown while there is nothing to do.</summary>
    public SceneObject? sleepingParticle;

    /// <summary>The storages are set by the scene instead of found in the room.</summary>
    public bool useCustomStorageList;

    /// <summary>All that it cares about.</summary>
    public List<Storage> storages = [];

    /// <summary>Never fetches anything.</summary>
    public bool collectLock;

    protected IWorkerStack workerStack = null!;
    protected readonly List<InputStorage> inputStorages = [], availableInputStorages = [];

    readonly List<OutputStorage> _outputStorages = [], _availableOutputStorages = [];
    readonly List<InputStorage> _emptiest = [];

    SceneObject? _currentTarget;
    (SceneObject Place, List<SceneObject> Free)? _rest;
    Vector3 _goal;
    AIStates _currentState = (AIStates)(-1);
    Storage? _currentStorage;
    bool _hasTask;

    public IdleStack IdleStack { get; private set; } = null!;

    public float Boost { get; private set; }
    public bool IsSpeedBoostApplied { get; private set; }

    public AIStates CurrentState
    {
        get => _currentState;
        protected set
        {
            if (_currentState != value) ShowMood(value == AIStates.Sleeping ? AIState.Lazy : AIState.Idle);
            _currentState = value;
            SetSleepingParticle(value == AIStates.Sleeping);
        }
    }

    /// <summary>Where it heads for. Others then look for something else.</summary>
    public virtual Storage? CurrentStorage
    {
        get => _currentStorage;
        protected set
        {
            if (_currentStorage != value)
            {
                if (_currentStorage) Release(_currentStorage);
                if (value && !IsReserved(value)) Rooms.roomsPerRoomType[workableRooms[0]].filledStorages.Add(value);
                _currentStorage = value;
            }
            workerStack.WorkerTargetStorage = value;
        }
    }

    /// <summary>It is on its way or at work.</summary>
    public bool HasTask
    {
        get => _hasTask;
        protected set
        {
            _hasTask = value;
            if (value) return;
            CurrentStorage = null;
            _currentTarget = null;
        }
    }

    protected static RoomController Rooms => LaundryManager.Instance.roomController;

    public override void ResolveDependencies()
    {
        IdleStack = (IdleStack)Stacker!;
        workerStack = (IWorkerStack)IdleStack;
        Agent = Find<NavAgent>()!;
        Agent.Priority = AvoidancePriority;
        ResolveAnimatorDependencies();
        Character.LoadData();
        IdleStack.ResolveDependencies();
        if (Character.characterItem is WorkerItem walker) TakeGait(walker);
        SetSpeed();
    }

    public void StartWorking() => FindStorageLists(workableRooms[0], clear: false);

    /// <summary>There may be new storages.</summary>
    public virtual void OnBuildingUnlock(object? building) => FindStorageLists(workableRooms[0], clear: false);

    public void OnCharacterLevelUpgrade(object? item)
    {
        if (item is CharacterItem kind && kind.id == Character.characterItem.id) SetSpeed();
    }

    public void SetSpeed()
    {
        float speed = Boost + Character.PersistData.movementSpeed;
        Agent.Speed = speed;
        if (CharacterAnimatorController is var animator && animator)
            animator.SetAnimFloat(CharacterAnimatorController.SpeedMultiplier, MathF.Max(1, 0.5f * speed / Character.characterItem.movementSpeed));
    }

    public virtual void SubscribeBoostActivation() => WorkerBoostHandler.AddBoostUser(this);

    public virtual void UnsubscribeBoostActivation() => WorkerBoostHandler.RemoveBoostUser(this);

    public void ApplyBoost()
    {
        if (IsSpeedBoostApplied) return;
        var boost = GameManager.configs.extraWorkerConfigs;
        Boost = boost.extraSpeed;
        IsSpeedBoostApplied = true;
        WorkerBoostHandler.PlayBoostParticle(Object);
        SetSpeed();
        workerStack.EnhanceCapacity(boost.extraStackCapacity);
    }

    protected override void OnCreate() => ResolveDependencies();

    protected override void OnEnable()
    {
        SubscribeBoostActivation();
        IdleInventory.onBuildingUnlock += OnBuildingUnlock;
        IdleInventory.onCharacterLevelUpgrade += OnCharacterLevelUpgrade;
    }

    protected override void OnDisable()
    {
        UnsubscribeBoostActivation();
        IdleInventory.onBuildingUnlock -= OnBuildingUnlock;
        IdleInventory.onCharacterLevelUpgrade -= OnCharacterLevelUpgrade;
    }

    protected override void OnFrame()
    {
        if (HasTask) ControlStorage();
        else SelectTarget();
        if (_currentState == AIStates.Sleeping) MakeRoom();
        magnitude = Agent.Velocity.Length();
        OnMovementTick.Raise(Agent.Velocity);
    }

    /// <summary>Ends a task that has come to its end or makes no sense any more; the next frame finds another one.</summary>
    void ControlStorage()
    {
        var (stack, storage) = (IdleStack.CurrentStackState, _currentStorage!);
        bool goesOn = _currentState switch
        {
            AIStates.GoingToCollect => storage.currentState != Storage.State.Empty && stack != StackStates.Full,
            AIStates.GoingToDrop => !storage.IsFull && stack != StackStates.Empty && storage.HasCurrency(IdleStack.ownedCurrencies),
            _ => false,
        };
        if (!goesOn) HasTask = false;
        else if (_currentTarget && _currentTarget.Position != _goal) Move(); // a building that opens grows from its middle
    }

    void Move()
    {
        if (!Agent.OnGrid || !_currentTarget) return;
        _goal = _currentTarget.Position;
        HasTask = Agent.GoTo(_goal);
    }

    /// <summary>Asleep it stays where it is, or a few steps aside.</summary>
    protected void SetSleepingParticle(bool isShown)
    {
        if (sleepingParticle) sleepingParticle.Active = isShown;
        Agent.Room = isShown ? NavAgent.MostRoom : NavAgent.UsualRoom;
        LeaveRestingPlace();
        if (!isShown) return;
        Agent.DropPath();
        StepAside();
    }

    /// <summary>Nobody sleeps in somebody else or in the player's way: it shifts to where its figure is drawn aside.</summary>
    void MakeRoom()
    {
        if (!Agent.HasPath && Agent.DrawnOffset != Vector3.Zero) Agent.Move(Agent.DrawnOffset * MathF.Min(1, Clock.Delta * ShiftSpeed));
    }

    /// <summary>It walks on in its sleep to the nearest free resting place, if its room has one.</summary>
    void StepAside()
    {
        var free = Rooms.roomsPerRoomType[workableRooms[0]].restingPlaces;
        if (free.Count == 0) return;
        var place = free.MinBy(each => Vector3.DistanceSquared(each.Position, Position))!;
        free.Remove(place);
        _rest = (place, free);
        Agent.GoTo(place.Position);
    }

    void LeaveRestingPlace()
    {
        if (_rest is { } rest) rest.Free.Add(rest.Place);
        _rest = null;
    }

    void ShowMood(AIState state)
    {
        aiState = state;
        if (CharacterAnimatorController is WorkerAnimationController animator) animator.SetAIStateTrigger();
    }

    bool IsReserved(Storage storage)
    {
        foreach (var room in workableRooms)
            if (Rooms.roomsPerRoomType.TryGetValue(room, out var where) && where.filledStorages.Contains(storage)) return true;
        return false;
    }

    void Release(Storage storage)
    {
        foreach (var room in workableRooms)
            if (Rooms.roomsPerRoomType.TryGetValue(room, out var where)) where.filledStorages.Remove(storage);
    }

    /// <summary>Sorts the room's storages into those to fetch from and those to bring to.</summary>
    protected void FindStorageLists(RoomType room, bool clear)
    {
        if (clear)
        {
            inputStorages.Clear();
            _outputStorages.Clear();
            storages.Clear();
        }
        if (!useCustomStorageList)
            foreach (var storage in Rooms.roomsPerRoomType[room].storages)
                if (!storage.isCashDesk && !storage.isSelfMachine && !storages.Contains(storage)) storages.Add(storage);
        foreach (var storage in storages)
        {
            if (!storage.HasCurrency(IdleStack.collectibleCurrencies)) continue;
            if (storage is OutputStorage output and not CurrencyStorage && !_outputStorages.Contains(output)) _outputStorages.Add(output);
            if (storage is InputStorage input and not TrashStorage && !inputStorages.Contains(input)) inputStorages.Add(input);
        }
    }

    protected virtual List<InputStorage> GetAvailableInputStorages()
    {
        availableInputStorages.Clear();
        foreach (var storage in inputStorages)
            if (!storage.IsFull && storage.Object.ActiveInScene && storage.HasCurrency(IdleStack.ownedCurrencies))
                availableInputStorages.Add(storage);
        return availableInputStorages;
    }

    List<OutputStorage> GetAvailableOutputStorages()
    {
        _availableOutputStorages.Clear();
        foreach (var storage in _outputStorages)
            if (storage.currentState != Storage.State.Empty && storage.Object.ActiveInScene) _availableOutputStorages.Add(storage);
        return _availableOutputStorages;
    }

    void SelectTarget()
    {
        var role = Character.aiBrainType;
        var stack = IdleStack.CurrentStackState;
        bool fetches = stack != StackStates.Full && !collectLock
            && (stack == StackStates.Empty || role is not (AIBrainType.ShoeWorker or AIBrainType.SuperWorker));
        if (fetches && GetAvailableOutputStorages() is { Count: > 0 } outputs)
            Head(SelectOutputStorage(outputs, prefersSameKind: role != AIBrainType.Worker), AIStates.GoingToCollect);
        else if (stack != StackStates.Empty && GetAvailableInputStorages() is { Count: > 0 } inputs)
            Head(SelectInputStorage(inputs), AIStates.GoingToDrop);
        else if (CurrentState != AIStates.Sleeping) CurrentState = AIStates.Sleeping;
    }

    void Head(Storage storage, AIStates state)
    {
        CurrentStorage = storage;
        _currentTarget = storage.trigger!.Object;
        Move();
        CurrentState = state;
    }

    /// <summary>The one that holds most, unless somebody else heads for it and there is another.</summary>
    OutputStorage SelectOutputStorage(List<OutputStorage> candidates, bool prefersSameKind)
    {
        while (true)
        {
            OutputStorage fullest = candidates[0];
            OutputStorage? fullestOfKind = null;
            foreach (var storage in candidates)
            {
                if (storage.items.Count > fullest.items.Count) fullest = storage;
                if (prefersSameKind && storage.HasCurrency(IdleStack.ownedCurrencies)
                    && (fullestOfKind == null || storage.items.Count > fullestOfKind.items.Count)) fullestOfKind = storage;
            }
            var choice = fullestOfKind ? fullestOfKind : fullest;
            if (candidates.Count < 2 || !IsReserved(choice)) return choice;
            candidates.Remove(choice);
        }
    }

    /// <summary>One of those that hold least, unless somebody else heads for it and there is another.</summary>
    InputStorage SelectInputStorage(List<InputStorage> candidates)
    {
        while (true)
        {
            int least = int.MaxValue;
            foreach (var storage in candidates) least = Math.Min(least, storage.items.Count);
            _emptiest.Clear();
            foreach (var storage in candidates)
                if (storage.items.Count == least) _emptiest.Add(storage);
            var choice = _emptiest[Rng.Int(0, _emptiest.Count)];
            if (candidates.Count < 2 || !IsReserved(choice)) return choice;
            candidates.Remove(choice);
        }
    }
}

/// <summary>Works in the laundry.</summary>
public sealed class LaundryWorkerBrain : AIWorkerBrain;
