namespace _Game.Scripts;

/// <summary>Knows the places for offers, room by room, from its creation on.</summary>
public sealed class RoomSpawnPoint : Component
{
    /// <summary>An offer that appears under somebody's feet would open unasked.</summary>
    const float Clearance = 1.4f;

    public List<SceneObject> laundrySpawnPoints = [], shoeSpawnPoints = [];

    readonly Dictionary<RoomType, List<SpawnPoint>> _points = [];

    /// <summary>Those that are open by now; none in a room without places.</summary>
    public IEnumerable<SpawnPoint> GetPoints(RoomType room) =>
        _points.TryGetValue(room, out var points) ? points.Where(static point => point.place.IsActiveInScene) : [];

    /// <summary>The nearest free one on which the target doesn't stand.</summary>
    public static SpawnPoint? GetClosestAvailablePointFor(SceneObject target, IEnumerable<SpawnPoint> points)
    {
        return points.Where(point => point.IsEmpty && Distance(point) > Clearance).MinBy(Distance);

        float Distance(SpawnPoint point) => Vector3.Distance(point.place.Position, target.Position);
    }

    protected override void OnCreate()
    {
        _points.Add(RoomType.Laundry, laundrySpawnPoints.ConvertAll(static place => new SpawnPoint(place)));
        _points.Add(RoomType.Shoe, shoeSpawnPoints.ConvertAll(static place => new SpawnPoint(place)));
    }
}
