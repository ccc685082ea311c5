namespace _Game.Scripts;

/// <summary>Tells which room the player walks into and out of. Hears the contacts of the room's trigger.</summary>
public sealed class RoomChecker : ColliderStateBehaviour
{
    public RoomType roomType;

    /// <summary>Raised when the player comes and when he goes, with the type of the room.</summary>
    public ObjectEvent? onRoomEnter, onRoomExit;

    protected override void OnStateChange(State state) => (state == State.TriggerEnter ? onRoomEnter : onRoomExit)?.Raise(roomType);
}
