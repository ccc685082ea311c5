using PlovikStudio.ArcadeIdleSystem.Items;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>A road of those who hand something over and then queue at a desk.</summary>
public sealed class CustomerRoad2 : FootRoad
{
    /// <summary>The queue that customers who begin here join in the end.</summary>
    public CustomerManager? customerManager;

    public Template<LaundryCustomerRoadController>? customerTemplate;

    /// <summary>Nobody comes for now.</summary>
    public bool pauseSpawning;

    /// <summary>What customers who begin here bring, if it isn't the same as ever.</summary>
    public Currency? startingItem;

    public RoadManager2 roadManager2 = null!;

    protected override FootRoadManager Manager => roadManager2;
    protected override bool IsSpawningPaused => pauseSpawning;

    protected override void CreateCustomer(float position) => roadManager2.CreateCustomer(this, customerTemplate!, position);
}
