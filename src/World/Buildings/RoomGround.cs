namespace Quenvar.World;

/// <summary>
/// The floor of a room from wall to wall, around the middle of its object. Buildings stand on it, and the
/// camera that follows the player keeps over all rooms that are open.
/// </summary>
public sealed class RoomGround : Component
{
    public Vector2 Size;

    static RoomGround() => Statics.OnReset(OpenRooms.Clear);

    /// <summary>Floors of the rooms that one can enter by now, in the business where the player is.</summary>
    public static List<RoomGround> OpenRooms { get; } = [];

    /// <summary>Corners of the room on the ground, x and z.</summary>
    public Vector2 Low => Middle - HalfSize;

    /// <inheritdoc cref="Low"/>
    public Vector2 High => Middle + HalfSize;

    Vector2 Middle => new(Position.X, Position.Z);
    Vector2 HalfSize => Size * new Vector2(Object.Scale.X, Object.Scale.Z) / 2;

    /// <summary>Whether a point lies in the room, or no farther from it than the tolerance.</summary>
    public bool Holds(Vector2 point, float tolerance) =>
        Vector2.Clamp(point, Low - new Vector2(tolerance), High + new Vector2(tolerance)) == point;

    protected override void OnEnable() => OpenRooms.Add(this);

    protected override void OnDisable() => OpenRooms.Remove(this);
}
