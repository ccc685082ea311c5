using _Game.Scripts.CarWashSystems.RoadSystem;

namespace Quenvar.SceneBuilders;

/// <summary>
/// Lays the roads that cars follow, each section's for itself: cars don't see those of other kinds, so no two kinds may share a place.
/// </summary>
sealed class CarWashRoads
{
    /// <summary>Distance from a corner at which cars begin to cut it; the roads on the ground are painted the same way.</summary>
    const float CornerDistance = 3.4f;

    public CarWashRoads(SceneObject yard) => Map = Scenes.Create("Roads", yard, made => made.Add<RoadMap>());

    public RoadMap Map { get; }

    /// <summary>Lays the roads of a section. Also gives the places where cars stop to be served.</summary>
    public (CarRoute Route, Point[] Bays) Lay(CarWashSectionPlan section)
    {
        float tunnelX = CarWashPlan.GetTunnelEndX(section.Side);
        Point entrance = AddPoint(tunnelX, section.EntryLaneZ), exit = AddPoint(tunnelX, section.ExitLaneZ);
        var bays = Array.ConvertAll(section.BayXs, x => AddPoint(x, 0));
        Point? queue = null;
        if (section.BarrierX is { } barrierX)
        {
            queue = AddPoint(barrierX, CarWashPlan.QueueZ);
            AddTurning([entrance], queue, section);
            var barrier = AddPoint(barrierX, CarWashPlan.BarrierZ);
            AddRoad(queue, barrier);
            foreach (var bay in bays)
            {
                var front = AddPoint(bay.Object.LocalPosition.X, CarWashPlan.BaysFrontZ);
                var half = new Vector3(0, 0, (CarWashPlan.BaysFrontZ - CarWashPlan.BarrierZ) / 2);
                AddRoad(barrier, front, barrier.Object.LocalPosition + half, front.Object.LocalPosition - half);
                AddRoad(front, bay);
            }
        }
        else
        {
            List<Point> street = [entrance];
            foreach (var bay in FromTunnel(bays)) AddTurning(street, bay, section);
        }
        List<Point> wayOut = [exit];
        foreach (var bay in FromTunnel(bays)) AddTurning(wayOut, bay, section, isWayOut: true);
        return (new(entrance, queue, exit), bays);

        IEnumerable<Point> FromTunnel(Point[] places) => places.OrderBy(point => MathF.Abs(point.Object.LocalPosition.X - tunnelX));
    }

    /// <summary>Joins a place to the end of a street, which becomes that much longer.</summary>
    void AddTurning(List<Point> street, Point point, CarWashSectionPlan section, bool isWayOut = false)
    {
        float x = point.Object.LocalPosition.X, z = isWayOut ? section.ExitLaneZ : section.EntryLaneZ;
        Point begin = AddPoint(x + section.Side * CornerDistance, z), end = AddPoint(x, z + (isWayOut ? -CornerDistance : CornerDistance));
        AddRoad(street[^1], begin);
        var corner = new Vector3(x, 0, z);
        AddRoad(begin, end, Vector3.Lerp(begin.Object.LocalPosition, corner, 2 / 3f), Vector3.Lerp(end.Object.LocalPosition, corner, 2 / 3f));
        AddRoad(end, point);
        street.Add(begin);
    }

    Point AddPoint(float x, float z)
    {
        var point = Map.Object.AddEmpty("Point", new(x, 0, z)).Add<Point>();
        Map.points.Add(point);
        return point;
    }

    void AddRoad(Point from, Point to) => AddRoad(from, to, PlaceBetween(from, to, 1 / 3f), PlaceBetween(from, to, 2 / 3f));

    void AddRoad(Point from, Point to, Vector3 handle1, Vector3 handle2)
    {
        var road = Scenes.Create("Road", Map.Object, made => made.Add<_Game.Scripts.CarWashSystems.RoadSystem.Road>(it =>
        {
            it.point1 = from;
            it.point2 = to;
            it.controlPoint1 = made.AddEmpty("Handle", handle1);
            it.controlPoint2 = made.AddEmpty("Handle", handle2);
        }));
        from.connectedRoads.Add(road);
        to.connectedRoads.Add(road);
        Map.roads.Add(road);
    }

    static Vector3 PlaceBetween(Point from, Point to, float share) => Vector3.Lerp(from.Object.LocalPosition, to.Object.LocalPosition, share);
}
