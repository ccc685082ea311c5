namespace _Game.Scripts;

/// <summary>
/// A customer of the laundry: brings dirty clothes along a road, hands them over, joins the queue at the desk, and leaves with as many clean
/// ones. Comes from the pool; road and queue tell it when its turn has come.
/// </summary>
public class LaundryCustomerBrain : WalkingBrain, IHasCustomerStacker
{
    const float TurnSeconds = 1;

    /// <summary>Distance from the bend in its way at which a customer turns to what lies behind it, before it would slow down.</summary>
    const float BendDistance = 0.9f;

    /// <summary>Frames from one check of the customer's looks and facing to the next.</summary>
    const int FramesBetweenChecks = 3;

    static readonly Wait CheckWait = Wait.Seconds(0.1f);

    /// <summary>The player, for whom customers bring the more the more he can carry.</summary>
    public PlayerCharacter playerCharacter = null!;

    /// <summary>Bubble over the customer's head that says how many pieces it still waits for.</summary>
    public CustomerCount? customerCount;

    /// <summary>Shown over the customer's head on the way home, when it got everything.</summary>
    public SceneObject? thanks;

    /// <summary>Where the customer walks once it has left the road.</summary>
    public SceneObject? currentTarget;

    /// <summary>Whether the customer has turned to the one ahead or to the desk, and needs to turn no more.</summary>
    public bool faceTargetLock;

    /// <summary>Whether the customer finds its own way; before that, the road moves it.</summary>
    public bool controllingWithNavmesh;

    protected CustomerManager customerManager = null!;
    protected LaundryCustomerRoadController? laundryCustomerRoadController;
    protected CustomerModelSelector? customerModelSelector;

    /// <summary>The bend in the way from the road to the queue, as long as the customer hasn't come to it.</summary>
    SceneObject? _bendAhead;

    /// <summary>Whether the customer is served before all who wait.</summary>
    public virtual bool IsVip => false;

    public CustomerStacker CustomerStacker { get; set; } = null!;

    public bool IsReached => Agent.HasArrived;

    public override void ResolveDependencies()
    {
        Agent = Find<GroundAgent>()!;
        laundryCustomerRoadController = Find<LaundryCustomerRoadController>();
        ResolveAnimatorDependencies();
        customerModelSelector = FindInChildren<CustomerModelSelector>(includesInactive: true);
        CustomerStacker = (CustomerStacker)Stacker!;
        Character.LoadData();
        CustomerStacker.ResolveDependencies();
        CustomerStacker.onItemLanded += DoPayment;
        if (Character.characterItem is WorkerItem walker)
        {
            TakeGait(walker);
            Agent.Speed = Character.PersistData.movementSpeed;
        }
        else Log.Error("brush", $"{this} doesn't know how fast to walk: {Character.characterItem} is no kind that walks.");
    }

    /// <summary>Makes this a new customer, with a look and a load of its own.</summary>
    public virtual void Initialize()
    {
        if (customerModelSelector) customerModelSelector.PickRandom();
        if (customerCount) customerCount.Object.Active = false;
        if (thanks) thanks.Active = false;
        UpdateStackerMinMaxCapacity();
    }

    /// <summary>Sets how much the customer brings, which is more the more the player can carry.</summary>
    public virtual void UpdateStackerMinMaxCapacity()
    {
        var configs = LaundryRemoteConfig.Current;
        int min = CountPieces(configs.customerMinClothMultiplier), max = CountPieces(configs.customerMaxClothMultiplier);
        if (CustomerStacker.currentCapacity < max) FillStacker(min, max);

        // With nothing in hand a customer would stand in the street for good.
        int CountPieces(float share) => Math.Max(1, (int)MathF.Ceiling(playerCharacter.PersistData.collectCapacity * share));
    }

    /// <summary>Called when the road stops the customer or lets it go on. At a stop it hands over what it has and goes to the desk.</summary>
    public void TryGoToCheckout(bool isStopped)
    {
        if (isStopped) StartRoutine(HandOver());
    }

    public void SetCustomerManager(CustomerManager manager) => customerManager = manager;

    public void MakeMove(SceneObject target)
    {
        Tweens.Kill(Object);
        Agent.Enabled = true;
        currentTarget = target;
        faceTargetLock = false;
        Agent.GoTo((_bendAhead ? _bendAhead : target).Position);
    }

    /// <summary>Takes the customer off its road; from now on the navigation moves it.</summary>
    public void LeaveRoad()
    {
        if (laundryCustomerRoadController) laundryCustomerRoadController.LeaveRoad();
        controllingWithNavmesh = true;
    }

    /// <summary>Pays for a clean piece that has landed in the customer's hands.</summary>
    public void DoPayment() => customerManager.GetPayment();

    /// <summary>Lets the customer wait in front of the desk until it has got everything, and then go.</summary>
    public void WaitForPieces() => StartRoutine(WaitUntilServed());

    public virtual void OnDespawn()
    {
        Tweens.Kill(Object);
        CustomerStacker.Clear();
        if (laundryCustomerRoadController) laundryCustomerRoadController.OnDespawn();
    }

    protected override void OnCreate() => ResolveDependencies();

    protected override void OnPhysicsStep()
    {
        if (Clock.Frame % FramesBetweenChecks != 0) return;
        if (_bendAhead && Vector3.Distance(Position, _bendAhead.Position) < BendDistance) PassBend();
        if (controllingWithNavmesh && !faceTargetLock && IsReached) TurnToTarget();
        var follower = laundryCustomerRoadController ? laundryCustomerRoadController.Follower : null;
        OnMovementTick.Raise(controllingWithNavmesh || follower == null ? Agent.Velocity : Object.Forward * follower.CurrentSpeed);
    }

    protected void FillStacker(int? min = null, int? max = null)
    {
        CustomerStacker.Clear();
        CustomerStacker.InitFields(min, max);
    }

    IEnumerator HandOver()
    {
        _bendAhead = customerManager.bendBeforeQueue;
        while (CustomerStacker.IsHolding || !customerManager.TryAddCustomer(this)) yield return CheckWait;
        laundryCustomerRoadController!.ResumeCustomerMovement();
        LeaveRoad();
    }

    IEnumerator WaitUntilServed()
    {
        while (CustomerStacker.CurrentStackState != StackStates.Full)
        {
            yield return CheckWait;
            if (IsReached && customerCount) customerCount.Object.Active = true;
        }
        if (thanks) thanks.Active = true;
        customerManager.MakeCustomerOut();
        PlayerDeeds.Tell(QuestType.ServeCustomer, Character.characterItem.id);
    }

    void PassBend()
    {
        _bendAhead = null;
        Agent.GoTo(currentTarget!.Position);
    }

    /// <summary>Turns the customer to the one ahead, or to the desk.</summary>
    void TurnToTarget()
    {
        faceTargetLock = true;
        var target = customerManager.GetLookAtTarget(this);
        if (target) Object.RotateTo(Rotations.LookRotation((target.Position - Position).Flat(), Rotation), TurnSeconds);
    }
}
