namespace Quenvar.Laundry;

/// <summary>Keeps a net of roads on which customers walk, and who walks behind whom. Roads and walkers call it.</summary>
public abstract class FootRoadManager : Component
{
    /// <summary>The least distance between two customers along a road, and the room that each of them takes.</summary>
    public float maxFollowDistance = 0.2f;

    /// <summary>Control points at which customers stop until somebody lets them go on.</summary>
    public List<SceneObject> stoppingCPs = [];

    /// <summary>Raised for every customer who stops at one of these points, and for every one who goes on.</summary>
    public readonly ObjectEvent stopPointReached = new();

    public bool ControlCp(SceneObject? point) => point && stoppingCPs.Contains(point);

    /// <summary>Puts a customer on a road, behind all others.</summary>
    public void EnqueueCustomer(RoadWalker customer, FootRoad road, float position = 0)
    {
        if (road.CurrentRoadState == FootRoad.RoadState.Full) return;
        customer.InFront = road.customers.Count > 0 ? road.customers[^1] : null;
        road.customers.Add(customer);
        customer.Road = road;
        customer.Follower.Spline = road.Spline;
        customer.Follower.Distance = position;
    }

    /// <summary>Takes a customer off its road, wherever it walks. Whoever was behind it now follows the one ahead.</summary>
    public void DequequeCustomer(RoadWalker customer)
    {
        var road = customer.Road;
        if (!road) return;
        int index = road.customers.IndexOf(customer);
        road.customers.RemoveAt(index);
        if (index < road.customers.Count) road.customers[index].InFront = customer.InFront;
        customer.InFront = null;
        customer.Road = null;
    }
}
