namespace _Game.Scripts;

/// <summary>
/// Raises the game's level with the rooms of the laundry; it never falls. Many amounts go by it. Looks
/// when the scene starts and hears of each room that is bought.
/// </summary>
public sealed class GameLevelHandler : Component
{
    /// <summary>Levels that the rooms bring, in the order in which these are bought.</summary>
    public const int ShoeRoomLevel = 2, MoreFloorLevel = 3, MoreShoeFloorLevel = 4;

    /// <summary>The rooms that raise the level. One that the laundry doesn't have yet is left out.</summary>
    public Building? expandRoom, shoeExpandRoom, shoeRoom;

    public void IncreaseLevel() => RaiseTo(MoreFloorLevel);

    public void IncreaseLevel2() => RaiseTo(MoreShoeFloorLevel);

    public void IncreaseLevel3() => RaiseTo(ShoeRoomLevel);

    public static void RaiseTo(int level)
    {
        if (PersistManager.Instance.GameLevel < level) PersistManager.Instance.GameLevel = level;
    }

    protected override void OnStart()
    {
        Watch(expandRoom, IncreaseLevel);
        Watch(shoeExpandRoom, IncreaseLevel2);
        Watch(shoeRoom, IncreaseLevel3);
    }

    static void Watch(Building? room, Action increase)
    {
        if (!room) return;
        if (room.IsUnlocked) increase();
        else room.onUnlocked.Add(increase);
    }
}
