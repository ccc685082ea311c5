using System.Numerics;
using _Game.Scripts.WorkerSpeedBoostSystem;
using PlovikStudio.ArcadeIdleSystem.Characters;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;
using PlovikStudio.Managers;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>
/// A hired worker, who carries pieces within one room: fetches from where most wait and brings them where fewest are. Decides every frame;
/// the stack trades when it gets there. Workers share a list of storages that somebody heads for, so that they spread.
/// </summary>
public abstract partial class AIWorkerBrain : CharacterBrain, IMovingCharacter, INavmeshUser, IHasWorkerBoost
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

    SceneObject? _currentTarget;
    AIStates _currentState = (AIStates)(-1);
    Storage? _currentStorage;
    bool _hasTask;

    public bool IsMoving => false;
    public SceneObject Transform => Object;
    public Vector3 AppliedMovementVector => Vector3.Zero;
    public override Action<Vector3>? OnMovementTick { get; set; }
    public Action<float>? OnSpeedChange { get; set; }
    public float AnimationSpeed { get; set; } = 1;
    public NavAgent Agent { get; private set; } = null!;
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
        if (Character.characterItem is WorkerItem walker)
            (Agent.StopDistance, Agent.Acceleration, Agent.TurnSpeed) = (walker.stoppingDistance, walker.acceleration, walker.angularSpeed);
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
        (Boost, IsSpeedBoostApplied) = (boost.extraSpeed, true);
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
    }

    void Move()
    {
        if (Agent.OnGrid && _currentTarget) HasTask = Agent.GoTo(_currentTarget.Position);
    }

    /// <summary>Asleep it stays where it is.</summary>
    protected void SetSleepingParticle(bool isShown)
    {
        if (sleepingParticle) sleepingParticle.Active = isShown;
        Agent.Room = isShown ? NavAgent.MostRoom : NavAgent.UsualRoom;
        if (isShown) Agent.DropPath();
    }

    /// <summary>Nobody sleeps in somebody else or in the player's way: it shifts to where its figure is drawn aside.</summary>
    void MakeRoom()
    {
        if (Agent.DrawnOffset != Vector3.Zero) Agent.Move(Agent.DrawnOffset * MathF.Min(1, Clock.Delta * ShiftSpeed));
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
}

/// <summary>Works in the laundry.</summary>
public sealed class LaundryWorkerBrain : AIWorkerBrain;
