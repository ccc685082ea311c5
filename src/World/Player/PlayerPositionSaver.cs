namespace _Game.Scripts;

/// <summary>
/// Knows where the player last was in each scene that keeps what stands about, for as long as the program runs. Stands on the player; the registry
/// of what scenes keep calls it, and the scene's controller asks it.
/// </summary>
public sealed class PlayerPositionSaver : Component, ISaver
{
    const string SaveKey = "player_pos";

    readonly Dictionary<SceneType, Vector3> _positionPerScene = [];

    /// <summary>Where the player last was in a scene; null before he has left it for the first time.</summary>
    public Vector3? LastPositionIn(SceneType scene) => _positionPerScene.TryGetValue(scene, out var last) ? last : null;

    public KeyValuePair<string, object?> SaveQuitData()
    {
        _positionPerScene[PersistManager.Instance.currentScene] = Position;
        return new(SaveKey, _positionPerScene);
    }

    /// <summary>Does nothing: the scene's controller has placed the player by then.</summary>
    public void LoadQuitData() { }

    protected override void OnStart() => DataSaveManager.Instance.Subscribe(this);

    protected override void OnDestroy() => DataSaveManager.Instance.UnSubscribe(this);
}
