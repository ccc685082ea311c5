namespace _Game.Scripts;

/// <summary>A customer has come to a stop on its road, or may go on.</summary>
public readonly record struct RoadEventArgs2(LaundryCustomerRoadController laundryCustomerRoadController, CustomerRoad2 customerRoad, bool isStopped);
