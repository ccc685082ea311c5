namespace _Game.Scripts;

/// <summary>Knows the places for offers, room by room, from its creation on.</summary>
public sealed class RoomSpawnPoint : Component
{
    public List<SceneObject> laundrySpawnPoints = [], shoeSpawnPoints = [];

    readonly Dictionary<RoomType, List<SpawnPoint>> _points = [];

    /// <summary>The places of a room that are open by now; none in a room without places. Where there is no shoe room, all rooms are one.</summary>
    public IEnumerable<SpawnPoint> GetPoints(RoomType room) =>
        _points.TryGetValue(shoeSpawnPoints.Count > 0 ? room : RoomType.Laundry, out var points)
            ? points.Where(static point => point.marker.IsActiveInScene)
            : [];

    /// <summary>The free place nearest to the target, out of its reach: an offer that appears under the player's feet would open unasked.</summary>
    public static SpawnPoint? GetClosestAvailablePointFor(SceneObject target, IEnumerable<SpawnPoint> points)
    {
        return points.Where(point => point.IsEmpty && Distance(point) > StandingOffer.ReachDistance).MinBy(Distance);

        float Distance(SpawnPoint point) => Vector3.Distance(point.marker.Position, target.Position);
    }

    protected override void OnCreate()
    {
        _points.Add(RoomType.Laundry, laundrySpawnPoints.ConvertAll(static marker => new SpawnPoint(marker)));
        _points.Add(RoomType.Shoe, shoeSpawnPoints.ConvertAll(static marker => new SpawnPoint(marker)));
    }
}
