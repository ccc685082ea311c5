namespace _Game.Scripts;

/// <summary>A customer has come to a stop on its road, or goes on.</summary>
public sealed record RoadEventArgs2(LaundryCustomerRoadController laundryCustomerRoadController, FootRoad customerRoad, bool isStopped);
