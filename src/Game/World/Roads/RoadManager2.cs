using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Keeps the roads on which customers come in, and who walks behind whom. Wires its roads at creation; they and the customers call it.</summary>
public sealed class RoadManager2 : Component
{
    /// <summary>The least distance between two customers along a road, and the room that each takes.</summary>
    public float maxFollowDistance = 0.2f;

    /// <summary>Control points at which customers stop until their brain lets them go on.</summary>
    public List<SceneObject> stoppingCPs = [];

    public List<CustomerRoad2> customerRoads = [];

    public bool ControlCp(SceneObject? point) => point && stoppingCPs.Contains(point);

    /// <summary>Null if the road is full.</summary>
    /// <param name="road">Where it begins.</param>
    /// <param name="template">Who comes.</param>
    /// <param name="fromStart">Otherwise it begins at the position.</param>
    /// <param name="position">Distance along the road.</param>
    public LaundryCustomerRoadController? CreateCustomer(
        CustomerRoad2 road, Template<LaundryCustomerRoadController> template, bool fromStart, float position)
    {
        if (road.CurrentRoadState == CustomerRoad2.RoadState.Full) return null;
        var customer = Pool.Take(template, Object);
        var brain = customer.Brain;
        if (brain.Character.aiBrainType == AIBrainType.ShoeCustomer && road.startingItem is { } brought)
        {
            brain.CustomerStacker.spawnItem = brought.template;
            brain.CustomerStacker.mainItemIcon = brought.icon;
        }
        brain.SetCustomerManager(road.customerManager!);
        customer.Initialize(this);
        EnqueueCustomer(customer, road);
        if (!fromStart) customer.Follower.Distance = position;
        return customer;
    }

    /// <summary>Puts a customer at the start of a road, behind all others.</summary>
    public void EnqueueCustomer(LaundryCustomerRoadController customer, CustomerRoad2 road)
    {
        if (road.CurrentRoadState == CustomerRoad2.RoadState.Full) return;
        customer.laundryCustomerRoadControllerInFront = road.customers.Count > 0 ? road.customers[^1] : null;
        road.customers.Add(customer);
        customer.Road = road;
        customer.Follower.Spline = road.Spline;
        customer.Follower.Distance = 0;
    }

    /// <summary>Takes a customer off a road, wherever it walks. Whoever was behind it now follows the one ahead.</summary>
    public void DequequeCustomer(LaundryCustomerRoadController customer, CustomerRoad2 road)
    {
        int place = road.customers.IndexOf(customer);
        if (place < 0) return;
        road.customers.RemoveAt(place);
        if (place < road.customers.Count)
            road.customers[place].laundryCustomerRoadControllerInFront = place > 0 ? road.customers[place - 1] : null;
        customer.laundryCustomerRoadControllerInFront = null;
        customer.Road = null;
    }

    protected override void OnCreate()
    {
        foreach (var road in customerRoads) road.roadManager2 = this;
    }
}
