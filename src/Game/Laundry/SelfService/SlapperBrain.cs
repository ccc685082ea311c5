using System.Collections;
using System.Numerics;
using PlovikStudio.ArcadeIdleSystem.Characters;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.EventBroadcastSystem;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>
/// Somebody who walks to each sleepy customer, wakes him by being there and goes home again. Waves from his place until his offer is taken;
/// hears of sleepers at once and looks for forgotten ones now and then.
/// </summary>
public sealed class SlapperBrain : CharacterBrain, IMovingCharacter, INavmeshUser, IGameEventListener<object?>
{
    const int AvoidancePriority = 51;

    static readonly Wait WavePause = Wait.Seconds(4);

    /// <summary>Where he stops, seen from the customer.</summary>
    static readonly Vector3 InFront = -Vector3.UnitZ;

    /// <summary>Hires him.</summary>
    public NonConsumableRewardOffer rewardOffer = null!;

    /// <summary>Knows all customers who wash for themselves.</summary>
    public LaundrySelfServiceRoadManager selfServiceRoadManager = null!;

    /// <summary>Seconds between two looks for sleepers.</summary>
    public float timer = 8;

    /// <summary>Whom he walks to.</summary>
    public LaundrySelfCustomerBrain? target;

    Vector3 _spawnPoint;
    float _sinceLook;
    bool _isGoingHome;

    public bool IsMoving => false;
    public SceneObject Transform => Object;
    public Vector3 AppliedMovementVector => Vector3.Zero;
    public override Action<Vector3>? OnMovementTick { get; set; }
    public Action<float>? OnSpeedChange { get; set; }
    public float AnimationSpeed { get; set; } = 1;
    public NavAgent Agent { get; private set; } = null!;

    bool IsDestinationReach => Agent.Enabled && Agent.DistanceLeft <= Agent.StopDistance && (!Agent.HasPath || Agent.Velocity == Vector3.Zero);

    public override void ResolveDependencies()
    {
        Character.LoadData();
        Agent = Find<NavAgent>()!;
        Agent.Priority = AvoidancePriority;
        ResolveAnimatorDependencies();
        var kind = (WorkerItem)Character.characterItem;
        Agent.StopDistance = kind.stoppingDistance;
        Agent.Acceleration = kind.acceleration;
        Agent.TurnSpeed = kind.angularSpeed;
        Agent.Speed = Character.PersistData.movementSpeed;
        _spawnPoint = Position;
        rewardOffer.Init();
    }

    /// <summary>An offer was taken; maybe his.</summary>
    public void OnEventRaised(object? offer)
    {
        if (offer is NonConsumableRewardOffer taken && taken.idleItem.id == Character.characterItem.id) StartWorking();
    }

    protected override void OnCreate() => ResolveDependencies();

    protected override void OnEnable()
    {
        LaundrySelfCustomerBrain.onStuck += OnCustomerStuck;
        LaundrySelfCustomerBrain.onHelped += OnCustomerHelped;
        rewardOffer.onRewardOffer?.RegisterListener(this);
        Agent.Enabled = rewardOffer.IsUnlocked;
        _isGoingHome = false;
        if (!rewardOffer.IsUnlocked) StartRoutine(Wave());
    }

    protected override void OnDisable()
    {
        LaundrySelfCustomerBrain.onStuck -= OnCustomerStuck;
        LaundrySelfCustomerBrain.onHelped -= OnCustomerHelped;
        rewardOffer.onRewardOffer?.UnregisterListener(this);
    }

    protected override void OnPhysicsStep()
    {
        OnMovementTick.Raise(Agent.Velocity);
        if (!rewardOffer.IsUnlocked || (_sinceLook += Clock.PhysicsStep) < timer) return;
        _sinceLook = 0;
        FindTarget();
    }

    void StartWorking()
    {
        Agent.Enabled = true;
        FindTarget();
    }

    void OnCustomerStuck(LaundrySelfCustomerBrain customer)
    {
        if (rewardOffer.IsUnlocked) FindTarget();
    }

    /// <summary>Goes home first, also if somebody else was faster.</summary>
    void OnCustomerHelped(LaundrySelfCustomerBrain customer)
    {
        if (customer != target) return;
        target = null;
        if (Agent.Enabled) StartRoutine(GoHome());
    }

    IEnumerator GoHome()
    {
        _isGoingHome = true;
        Agent.GoTo(_spawnPoint);
        while (!IsDestinationReach) yield return null;
        _isGoingHome = false;
        FindTarget();
    }

    /// <summary>Whoever came first is woken first; who is on the way to somebody stays on it.</summary>
    void FindTarget()
    {
        if (_isGoingHome || (target && target.isStuck)) return;
        target = selfServiceRoadManager.activeCustomers.Find(static customer => customer.isStuck);
        if (target) Agent.GoTo(target.Position + InFront);
    }

    IEnumerator Wave()
    {
        aiState = AIState.HandWave;
        while (!rewardOffer.IsUnlocked)
        {
            if (CharacterAnimatorController is WorkerAnimationController animator) animator.SetAIStateTrigger();
            yield return WavePause;
        }
        aiState = AIState.Idle;
    }
}
