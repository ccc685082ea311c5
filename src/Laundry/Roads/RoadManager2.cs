namespace _Game.Scripts;

/// <summary>Keeps the roads to the laundry's desks. Wires its roads at creation.</summary>
public sealed class RoadManager2 : FootRoadManager
{
    public List<CustomerRoad2> customerRoads = [];

    /// <summary>Puts a new customer on a road. Null if the road is full.</summary>
    public LaundryCustomerRoadController? CreateCustomer(CustomerRoad2 road, Template<LaundryCustomerRoadController> template, float position)
    {
        if (road.CurrentRoadState == FootRoad.RoadState.Full) return null;
        var customer = Pool.Take(template, Object);
        if (road.startingItem is { } brought)
        {
            customer.CustomerStacker.spawnItem = brought.template;
            customer.CustomerStacker.mainItemIcon = brought.icon;
        }
        if (customer.Brain) customer.Brain.SetCustomerManager(road.customerManager!);
        customer.Initialize(this);
        EnqueueCustomer(customer, road, position);
        return customer;
    }

    protected override void OnCreate()
    {
        foreach (var road in customerRoads) road.roadManager2 = this;
    }
}
