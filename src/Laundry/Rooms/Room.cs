namespace _Game.Scripts;

/// <summary>
/// What belongs to one room of the laundry. Workers look here for something to do. The scene connects the
/// economy's building-unlock event to <see cref="OnBuildingUnlock"/>.
/// </summary>
public sealed class Room : Component
{
    const int AllShoeBuildingsEventNumber = 31;

    public RoomType roomType;

    /// <summary>All storages of the room from the start, also those of machines that aren't bought yet.</summary>
    public List<Storage> storages = [];

    public List<Building> buildings = [];

    /// <summary>Whether the building that is the room itself was bought in this run.</summary>
    public bool unlocked;

    /// <summary>Kinds of pieces that only this room has.</summary>
    public List<Currency> uniqueCurrencies = [];

    /// <summary>Brings VIPs to this room.</summary>
    public VipCustomers? vipCustomers;

    /// <summary>Places where a sleeping worker hides no machine or price. Whoever goes to one takes it off the list until he wakes up.</summary>
    public List<SceneObject> restingPlaces = [];

    /// <summary>Storages that some worker heads for, so that others look for something else. Kept by the workers.</summary>
    public List<Storage> filledStorages = [];

    public void OnBuildingUnlock(object? unlockedBuilding)
    {
        if (unlockedBuilding is not Building building) return;
        if (roomType == RoomType.Shoe && buildings.TrueForAll(static each => each.persistData.unlocked))
            building.OnUnlock(AllShoeBuildingsEventNumber);
        if (building.Find<Room>() != this) return;
        if (roomType == RoomType.Shoe) GameLevelHandler.RaiseTo(GameLevelHandler.ShoeRoomLevel);
        unlocked = true;
    }
}
