namespace _Game.Scripts;

/// <summary>Brings characters into a scene, and those back to their places who stood in it before.</summary>
public static class CharacterSpawner
{
    static int s_spawnedLaundryWorkerCount, s_spawnedShoeWorkerCount;

    static CharacterSpawner() => Statics.OnReset(() =>
    {
        RestartNumbering();
        Templates = [];
    });

    /// <summary>How one of each kind of character is made, if more than one can come. Set by the builder of the scene.</summary>
    public static Dictionary<CharacterItem, Template<Character>> Templates { get; set; } = [];

    /// <summary>Lets workers be numbered from the first one on again; called when their scene starts.</summary>
    public static void RestartNumbering()
    {
        s_spawnedLaundryWorkerCount = 0;
        s_spawnedShoeWorkerCount = 0;
    }

    public static SceneObject CreateCharacter(CharacterItem item, SceneObject point, SceneObject? parent)
    {
        var character = Pool.Take(Templates[item], point.Position, point.Rotation, parent).Object;
        var saver = character.Find<WorkerPositionSaver>();
        if (!saver) return character;
        saver!.id = saver.roomType == RoomType.Laundry ? s_spawnedLaundryWorkerCount++ : s_spawnedShoeWorkerCount++;
        saver.LoadQuitData();
        return character;
    }
}
