namespace _Game.Scripts;

/// <summary>Knows the laundry's rooms by their type, from its creation on.</summary>
public sealed class RoomController : Component
{
    public List<Room> rooms = [];

    public Dictionary<RoomType, Room> roomsPerRoomType { get; } = [];

    public void InitRooms()
    {
        foreach (var room in rooms) roomsPerRoomType.Add(room.roomType, room);
    }

    protected override void OnCreate() => InitRooms();
}
