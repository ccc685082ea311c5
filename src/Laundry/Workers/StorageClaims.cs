namespace Quenvar.Laundry;

/// <summary>Lets workers spread: whoever heads for a storage has it on the list of his room, and others look there before they choose.</summary>
public sealed class StorageClaims(AIWorkerBrain worker)
{
    Dictionary<RoomType, Room> Rooms => worker.roomController.roomsPerRoomType;

    public bool IsReserved(Storage storage)
    {
        foreach (var type in worker.workableRooms)
            if (Rooms.TryGetValue(type, out var room) && room.filledStorages.Contains(storage)) return true;
        return false;
    }

    public void Reserve(Storage storage)
    {
        if (!IsReserved(storage)) Rooms[worker.workableRooms[0]].filledStorages.Add(storage);
    }

    public void Release(Storage storage)
    {
        foreach (var type in worker.workableRooms)
            if (Rooms.TryGetValue(type, out var room)) room.filledStorages.Remove(storage);
    }
}
