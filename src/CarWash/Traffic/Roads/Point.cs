namespace _Game.Scripts.CarWashSystems.RoadSystem;

/// <summary>A junction of roads, or a place where cars come, stop or vanish. Resolved by the road map, after all roads.</summary>
public sealed class Point : Component
{
    /// <summary>Distance to whatever no road leads to.</summary>
    const float UnreachableDistance = 10000;

    /// <summary>The roads that end here. Of two equally good ones cars take the first.</summary>
    public readonly List<Road> connectedRoads = [];

    readonly Dictionary<Point, float> _distances = [];

    /// <summary>The shortest way to each point of the map, along the roads.</summary>
    public IReadOnlyDictionary<Point, float> Distances => _distances;

    public void ResolveDependencies(RoadMap map)
    {
        foreach (var point in map.points) _distances[point] = point == this ? 0 : UnreachableDistance;
        var unvisited = new List<Point>(map.points);
        while (unvisited.Count > 0)
        {
            var nearest = unvisited.MinBy(point => _distances[point])!;
            unvisited.Remove(nearest);
            foreach (var road in nearest.connectedRoads)
            {
                var neighbour = road.GetNeighbor(nearest);
                _distances[neighbour] = MathF.Min(_distances[neighbour], _distances[nearest] + road.Lenght);
            }
        }
    }
}
