namespace _Game.Scripts;

/// <summary>Where the player begins in a scene that he hasn't been to yet.</summary>
public sealed record DefaultScenePosition(SceneType SceneType, Vector3 pos);

/// <summary>
/// Puts the player where he last was in each scene, for as long as the program runs. Stands on the player; the registry of what scenes
/// keep calls it.
/// </summary>
public sealed class PlayerPositionSaver : Component, ISaver
{
    const string SaveKey = "player_pos";
    const float Facing = 180;

    /// <summary>Every scene that holds the player needs one.</summary>
    public List<DefaultScenePosition> defaultScenePositions = [];

    Dictionary<SceneType, Vector3> _positionPerScene = [];

    static SceneType Scene => PersistManager.Instance.currentScene;

    public KeyValuePair<string, object?> SaveQuitData()
    {
        _positionPerScene[Scene] = Position;
        return new(SaveKey, _positionPerScene);
    }

    public void LoadQuitData()
    {
        if (DataSaveManager.Instance.savingObjects.TryGetValue(SaveKey, out var kept)) _positionPerScene = (Dictionary<SceneType, Vector3>)kept!;
        var place = _positionPerScene.TryGetValue(Scene, out var last) ? last : defaultScenePositions.Find(start => start.SceneType == Scene)?.pos;
        if (place is not { } chosen) return;
        Object.LocalEulerAngles = new(0, Facing, 0);
        GameManager.Instance.PlayerMovement.Arrive(chosen);
    }

    public void Subscribe() => DataSaveManager.Instance.Subscribe(this);

    public void UnSubscribe()
    {
        if (DataSaveManager.Instance) DataSaveManager.Instance.UnSubscribe(this);
    }

    protected override void OnStart() => Subscribe();

    protected override void OnDestroy() => UnSubscribe();
}
