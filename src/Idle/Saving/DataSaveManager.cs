namespace _Game.Scripts;

/// <summary>
/// Asks what stands about in a business when it is left, and hands it back when it is loaded again. Lives in the
/// managers scene; nothing of this reaches the disk.
/// </summary>
public sealed class DataSaveManager : Singleton<DataSaveManager>
{
    /// <summary>Whether what stands about in a scene is still there after a visit elsewhere.</summary>
    public Func<SceneType, bool> keepsData = static _ => false;

    readonly List<ISaver> _savers = [];

    /// <summary>What all savers gave, by their keys. Of two with the same key the later one wins.</summary>
    public Dictionary<string, object?> savingObjects { get; } = [];

    /// <summary>Key for something that is known by its place in the scene.</summary>
    public static string KeyAt(Vector3 place) => FormattableString.Invariant($"({place.X:F2}, {place.Y:F2}, {place.Z:F2})");

    public void Subscribe(ISaver saver)
    {
        if (!_savers.Contains(saver)) _savers.Add(saver);
    }

    public void UnSubscribe(ISaver saver) => _savers.Remove(saver);

    /// <summary>Asks all savers for what they want back. One that fails ends the collection; those after it keep what they gave before.</summary>
    public void SaveWholeData()
    {
        _savers.RemoveAll(saver => !saver.IsAlive());
        try
        {
            foreach (var saver in _savers)
            {
                var (key, value) = saver.SaveQuitData();
                savingObjects[key] = value;
            }
        }
        catch (Exception failure)
        {
            Log.Warning($"Collecting what a scene keeps ended early: {failure}");
        }
    }

    public void LoadDataForSubscribers()
    {
        _savers.RemoveAll(saver => !saver.IsAlive());
        foreach (var saver in _savers.ToArray()) saver.LoadQuitData();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneManager.onSceneChangeStarted += OnSceneLeft;
        SceneManager.onSceneLoaded += OnSceneLoaded;
    }

    void OnSceneLeft(SceneType scene)
    {
        if (keepsData(scene)) SaveWholeData();
    }

    void OnSceneLoaded(SceneType scene)
    {
        if (keepsData(scene)) LoadDataForSubscribers();
    }
}
