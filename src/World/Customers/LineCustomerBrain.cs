namespace Quenvar.World;

/// <summary>
/// A customer who walks by himself from place to place, each of which he keeps until he has the next one. Comes from the pool; whoever keeps the
/// queue gives him his places, the last of which is the way out.
/// </summary>
public abstract class LineCustomerBrain<TDot> : WalkingBrain, IHasCustomerStacker where TDot : LineDot
{
    const float TurnSeconds = 0.5f, UsualStopDistance = 0.5f;
    const int AvoidancePriority = 52;

    CustomerModelSelector? _customerModelSelector;

    /// <summary>The place where the customer stands or to which he walks.</summary>
    public TDot? Dot { get; private set; }

    /// <summary>The customer is on his way out.</summary>
    public bool IsLeaving { get; protected set; }

    public override bool IsMoving => true;
    public CustomerStacker CustomerStacker { get; set; } = null!;

    public virtual bool IsDestinationReach => Agent.HasArrived;

    public override void ResolveDependencies()
    {
        Agent = Find<GroundAgent>()!;
        Agent.Priority = AvoidancePriority;
        ResolveAnimatorDependencies();
        _customerModelSelector = FindInChildren<CustomerModelSelector>(includesInactive: true);
        Character.LoadData();
        CustomerStacker = (CustomerStacker)Stacker!;
        CustomerStacker.ResolveDependencies();
    }

    /// <summary>Makes another customer of this one, with another look and a new load.</summary>
    public virtual void OnSpawn()
    {
        if (_customerModelSelector) _customerModelSelector.PickRandom();
        CustomerStacker.CollectInStart();
        Agent.StopDistance = UsualStopDistance;
    }

    public virtual void OnDespawn()
    {
        FreeDot();
        IsLeaving = false;
        CustomerStacker.Clear();
        CustomerStacker.InitFields();
    }

    public virtual void SetDot(TDot dot)
    {
        FreeDot();
        Dot = dot;
        dot.isOccupied = true;
    }

    /// <summary>Sends the customer off to his place.</summary>
    public virtual void Movement()
    {
        Tweens.Kill(Object);
        Agent.GoTo(Dot!.Position);
        aiState = AIState.Run;
        OnMovementTick.Raise(Vector3.One);
    }

    protected override void OnCreate() => ResolveDependencies();

    protected override void OnDisable() => Tweens.Kill(Object);

    protected override void OnFrame()
    {
        if (aiState != AIState.Run || !IsDestinationReach) return;
        if (!IsLeaving)
        {
            Stop();
            return;
        }
        OnDespawn();
        Pool.Return(this);
    }

    /// <summary>Ends the walk: the customer is at his place and turns as that does.</summary>
    protected virtual void Stop()
    {
        Agent.DropPath();
        Tweens.Kill(Object);
        Object.RotateTo(Dot!.Rotation, TurnSeconds).OnComplete(OnRotateComplete);
        aiState = AIState.Idle;
        OnMovementTick.Raise(Vector3.Zero);
    }

    /// <summary>Called when the customer stands as he should. He begins with what he came for.</summary>
    protected virtual void OnRotateComplete() { }

    void FreeDot()
    {
        if (Dot) Dot.isOccupied = false;
        Dot = null;
    }
}
