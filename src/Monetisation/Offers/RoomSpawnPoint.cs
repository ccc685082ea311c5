namespace _Game.Scripts;

/// <summary>Knows the places for offers, room by room, from its creation on.</summary>
public sealed class RoomSpawnPoint : Component
{
    /// <summary>
    /// Least distance between a new offer and the player, as far as its sign notices anybody: one that appears under his feet would open unasked.
    /// </summary>
    const float MinPlayerDistance = 2.5f;

    public List<SceneObject> laundrySpawnPoints = [], shoeSpawnPoints = [];

    readonly Dictionary<RoomType, List<SpawnPoint>> _points = [];

    /// <summary>The places of a room that are open by now; none in a room without places. Where there is no shoe room, all rooms are one.</summary>
    public IEnumerable<SpawnPoint> GetPoints(RoomType room) =>
        _points.TryGetValue(shoeSpawnPoints.Count > 0 ? room : RoomType.Laundry, out var points)
            ? points.Where(static point => point.marker.IsActiveInScene)
            : [];

    /// <summary>The free place nearest to the target on which the target doesn't stand.</summary>
    public static SpawnPoint? GetClosestAvailablePointFor(SceneObject target, IEnumerable<SpawnPoint> points)
    {
        return points.Where(point => point.IsEmpty && Distance(point) > MinPlayerDistance).MinBy(Distance);

        float Distance(SpawnPoint point) => Vector3.Distance(point.marker.Position, target.Position);
    }

    protected override void OnCreate()
    {
        _points.Add(RoomType.Laundry, laundrySpawnPoints.ConvertAll(static marker => new SpawnPoint(marker)));
        _points.Add(RoomType.Shoe, shoeSpawnPoints.ConvertAll(static marker => new SpawnPoint(marker)));
    }
}
