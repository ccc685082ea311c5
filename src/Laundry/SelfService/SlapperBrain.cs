namespace _Game.Scripts;

/// <summary>
/// Somebody who walks to each sleepy customer, wakes him by being there and goes home again. Hears of
/// sleepers at once and looks for forgotten ones now and then.
/// </summary>
public sealed class SlapperBrain : HelperBrain
{
    /// <summary>Where the slapper stops, seen from the customer.</summary>
    static readonly Vector3 StopOffset = -Vector3.UnitZ;

    /// <summary>Knows all customers who wash for themselves.</summary>
    public LaundrySelfServiceRoadManager selfServiceRoadManager = null!;

    /// <summary>Seconds between two looks for sleepers.</summary>
    public float timer = 8;

    /// <summary>The sleeping customer whom the slapper walks to.</summary>
    public LaundrySelfCustomerBrain? target;

    Vector3 _spawnPoint;
    float _secondsSinceCheck;
    bool _isGoingHome;

    public override void ResolveDependencies()
    {
        base.ResolveDependencies();
        _spawnPoint = Position;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        LaundrySelfCustomerBrain.onStuck += OnCustomerStuck;
        LaundrySelfCustomerBrain.onHelped += OnCustomerHelped;
        Agent.Enabled = rewardOffer.IsUnlocked;
        _isGoingHome = false;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        LaundrySelfCustomerBrain.onStuck -= OnCustomerStuck;
        LaundrySelfCustomerBrain.onHelped -= OnCustomerHelped;
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!rewardOffer.IsUnlocked) return;
        _secondsSinceCheck += Clock.PhysicsStepSeconds;
        if (_secondsSinceCheck < timer) return;
        _secondsSinceCheck = 0;
        GoToNextSleeper();
    }

    protected override void StartWorking()
    {
        Agent.Enabled = true;
        GoToNextSleeper();
    }

    void OnCustomerStuck(LaundrySelfCustomerBrain customer)
    {
        if (rewardOffer.IsUnlocked) GoToNextSleeper();
    }

    /// <summary>Sends the slapper home before he goes to anybody else, also if it wasn't he who woke the customer.</summary>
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
        GoToNextSleeper();
    }

    /// <summary>Chooses whom to wake: the customer who came first. A slapper who is on the way to somebody stays on it.</summary>
    void GoToNextSleeper()
    {
        if (_isGoingHome || (target && target.isStuck)) return;
        target = selfServiceRoadManager.activeCustomers.Find(static customer => customer.isStuck);
        if (target) Agent.GoTo(target.Position + StopOffset);
    }
}
