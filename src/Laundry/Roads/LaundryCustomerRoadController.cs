namespace _Game.Scripts;

/// <summary>
/// Walks a customer to where it hands something over. Sits beside its brain, which takes over at
/// the stop; a customer without one only ever follows the roads.
/// </summary>
public sealed class LaundryCustomerRoadController : RoadWalker
{
    public LaundryCustomerBrain? Brain { get; private set; }
    public CustomerStacker CustomerStacker { get; private set; } = null!;

    public override void Initialize(FootRoadManager manager)
    {
        base.Initialize(manager);
        if (Brain)
        {
            Brain.controllingWithNavmesh = false;
            Brain.Initialize();
        }
        CustomerStacker.CollectInStart();
    }

    public override void OnDespawn()
    {
        base.OnDespawn();
        if (Brain) Brain.Agent.Enabled = false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Brain = Find<LaundryCustomerBrain>();
        if (Brain) onStop += Brain.TryGoToCheckout;
        CustomerStacker = FindInChildren<CustomerStacker>(includesInactive: true)!;
    }

    protected override object DescribeStop(FootRoad road, bool isStopped) => new RoadEventArgs2(this, road, isStopped);

    protected override void GoHome()
    {
        if (Brain) Brain.OnDespawn();
        else OnDespawn();
        Pool.Return(this);
    }
}
