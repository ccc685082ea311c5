using _Game.Scripts.WorkerSpeedBoostSystem;

namespace _Game.Scripts;

/// <summary>
/// A hired worker, who carries pieces within one room: fetches from where most wait and brings them where fewest are. Decides every frame;
/// the stack trades when it gets there.
/// </summary>
public abstract class AIWorkerBrain : WalkingBrain, IHasWorkerBoost
{
    const int AvoidancePriority = 51;

    /// <summary>How much faster a worker moves his feet for each time that he is as fast as an untrained one.</summary>
    const float StepScalePerSpeed = 0.5f;

    /// <summary>Knows the rooms and what there is to do in them. Whoever makes the worker hands it over.</summary>
    public RoomController roomController = null!;

    /// <summary>Rooms that the worker could work in. He works in the first one.</summary>
    public List<RoomType> workableRooms = [];

    /// <summary>Shown while the worker has nothing to do and sleeps.</summary>
    public SceneObject? sleepingParticle;

    /// <summary>Whether the scene sets the worker's storages; otherwise they are found in the room.</summary>
    public bool useCustomStorageList;

    /// <summary>All storages that the worker cares about.</summary>
    public List<Storage> storages = [];

    /// <summary>Whether the worker fetches nothing, and only brings away what he carries.</summary>
    public bool collectLock;

    protected IWorkerStack workerStack = null!;

    readonly StorageClaims _claims;
    readonly WorkerBoost _boost = new();

    StorageChoice _choice = null!;
    SceneObject? _currentTarget;
    Vector3 _goal;

    /// <summary>None of the states at first, so that the first one is shown, too.</summary>
    AIStates _currentState = (AIStates)(-1);

    Storage? _currentStorage;
    bool _hasTask;

    protected AIWorkerBrain()
    {
        _claims = new(this);
        Storages = new(this);
        Sleep = new(this);
    }

    public IdleStack IdleStack { get; private set; } = null!;
    public float Boost => _boost.Speed;
    public bool IsSpeedBoostApplied => _boost.IsApplied;

    protected WorkerStorages Storages { get; }
    protected WorkerSleep Sleep { get; }

    public AIStates CurrentState
    {
        get => _currentState;
        protected set
        {
            if (_currentState != value) ShowMood(value == AIStates.Sleeping ? AIState.Lazy : AIState.Idle);
            _currentState = value;
            Sleep.SetSleeping(value == AIStates.Sleeping);
        }
    }

    /// <summary>The storage that the worker heads for. Others then look for something else.</summary>
    public virtual Storage? CurrentStorage
    {
        get => _currentStorage;
        protected set
        {
            if (_currentStorage != value)
            {
                if (_currentStorage) _claims.Release(_currentStorage);
                if (value) _claims.Reserve(value);
                _currentStorage = value;
            }
            workerStack.WorkerTargetStorage = value;
        }
    }

    /// <summary>Whether the worker is on his way or at work.</summary>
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

    public override void ResolveDependencies()
    {
        IdleStack = (IdleStack)Stacker!;
        workerStack = (IWorkerStack)IdleStack;
        _choice = new(IdleStack, _claims);
        Agent = Find<GroundAgent>()!;
        Agent.Priority = AvoidancePriority;
        ResolveAnimatorDependencies();
        Character.LoadData();
        IdleStack.ResolveDependencies();
        if (Character.characterItem is WorkerItem walker) TakeGait(walker);
        SetSpeed();
    }

    public void StartWorking() => Storages.UpdateStorageLists(workableRooms[0], startsAnew: false);

    /// <summary>Looks for the room's storages again, as a new building may have some.</summary>
    public virtual void OnBuildingUnlock(object? building) => Storages.UpdateStorageLists(workableRooms[0], startsAnew: false);

    public void OnCharacterLevelUpgrade(object? item)
    {
        if (item is CharacterItem kind && kind.id == Character.characterItem.id) SetSpeed();
    }

    public void SetSpeed()
    {
        float speed = Boost + Character.PersistData.movementSpeed;
        Agent.Speed = speed;
        var animator = CharacterAnimatorController;
        if (!animator) return;
        float stepScale = speed / Character.characterItem.movementSpeed * StepScalePerSpeed;
        animator.SetAnimFloat(CharacterAnimatorController.SpeedMultiplier, MathF.Max(1, stepScale));
    }

    public virtual void SubscribeBoostActivation() => WorkerBoostHandler.AddBoostUser(this);

    public virtual void UnsubscribeBoostActivation() => WorkerBoostHandler.RemoveBoostUser(this);

    public void ApplyBoost()
    {
        if (_boost.TryApply(Object, workerStack)) SetSpeed();
    }

    protected virtual List<InputStorage> GetAvailableInputStorages() => Storages.GetAvailableInputStorages(evenFull: false);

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
        if (HasTask) EndTaskIfOver();
        else ChooseTask();
        if (_currentState == AIStates.Sleeping) Sleep.MakeRoom();
        magnitude = Agent.Velocity.Length();
        OnMovementTick.Raise(Agent.Velocity);
    }

    /// <summary>Ends a task that is done or makes no sense any more; the next frame finds another one.</summary>
    void EndTaskIfOver()
    {
        var (stackState, storage) = (IdleStack.CurrentStackState, _currentStorage!);
        bool goesOn = _currentState switch
        {
            AIStates.GoingToCollect => storage.currentState != Storage.State.Empty && stackState != StackStates.Full,
            AIStates.GoingToDrop => !storage.IsFull && stackState != StackStates.Empty && storage.HasCurrency(IdleStack.ownedCurrencies),
            _ => false,
        };
        if (!goesOn) HasTask = false;
        else if (_currentTarget && _currentTarget.Position != _goal) Move(); // a building that opens grows from its middle
    }

    void Move()
    {
        if (!Agent.IsOnGround || !_currentTarget) return;
        _goal = _currentTarget.Position;
        HasTask = Agent.GoTo(_goal);
    }

    void ShowMood(AIState state)
    {
        aiState = state;
        if (CharacterAnimatorController is WorkerAnimationController animator) animator.SetAIStateTrigger();
    }

    void ChooseTask()
    {
        var role = Character.aiBrainType;
        var stackState = IdleStack.CurrentStackState;
        bool fetches = stackState != StackStates.Full && !collectLock
            && (stackState == StackStates.Empty || role is not (AIBrainType.ShoeWorker or AIBrainType.SuperWorker));
        if (fetches && Storages.GetAvailableOutputStorages() is { Count: > 0 } outputs)
            HeadFor(_choice.SelectOutputStorage(outputs, prefersSameKind: role != AIBrainType.Worker), AIStates.GoingToCollect);
        else if (stackState != StackStates.Empty && GetAvailableInputStorages() is { Count: > 0 } inputs)
            HeadFor(_choice.SelectInputStorage(inputs), AIStates.GoingToDrop);
        else if (CurrentState != AIStates.Sleeping) CurrentState = AIStates.Sleeping;
    }

    void HeadFor(Storage storage, AIStates state)
    {
        CurrentStorage = storage;
        _currentTarget = storage.trigger!.Object;
        Move();
        CurrentState = state;
    }
}
