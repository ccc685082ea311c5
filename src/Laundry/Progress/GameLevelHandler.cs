namespace _Game.Scripts;

/// <summary>
/// Raises the game's level with the rooms of the laundry; it never falls. Many amounts go by it. Looks
/// when the scene starts and hears of each room that is bought.
/// </summary>
public sealed class GameLevelHandler : Component
{
    /// <summary>The rooms that raise the level. One that the laundry doesn't have yet is left out.</summary>
    public Building? expandRoom, shoeExpandRoom, shoeRoom;

    /// <summary>Raises the level to 3, because the laundry has more floor.</summary>
    public void IncreaseLevel() => RaiseTo(3);

    /// <summary>Raises the level to 4, because the shoe room has more floor, which comes last.</summary>
    public void IncreaseLevel2() => RaiseTo(4);

    /// <summary>Raises the level to 2, because there is a shoe room, which comes first.</summary>
    public void IncreaseLevel3() => RaiseTo(2);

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

    static void RaiseTo(int level)
    {
        if (PersistManager.Instance.GameLevel < level) PersistManager.Instance.GameLevel = level;
    }
}
