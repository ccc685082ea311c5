namespace PlovikStudio.Managers;

/// <summary>Loads and unloads scenes by their number or name. Reports arrive even if the caller goes with its scene.</summary>
public static class LoadAsyncManager
{
    static LoadAsyncManager() => Statics.OnReset(() => AllScenes = []);

    /// <summary>All scenes of the program. Set by whoever starts the game.</summary>
    public static (string Name, SceneBuilder Build)[] AllScenes { get; set; } = [];

    /// <summary>Loads a scene in place of all others, or beside them.</summary>
    public static void LoadSceneAsync(int sceneIndex, LoadProgressed? handler = null, bool isAdded = false)
    {
        var (name, build) = AllScenes[sceneIndex];
        if (isAdded) Scenes.LoadBeside(name, build, handler);
        else Scenes.LoadInstead(name, build, handler);
    }

    public static void LoadSceneAsync(string name, LoadProgressed? handler = null, bool isAdded = false) =>
        LoadSceneAsync(Array.FindIndex(AllScenes, scene => scene.Name == name), handler, isAdded);

    public static void UnloadSceneAsync(int sceneIndex, Action done) => UnloadSceneAsync(AllScenes[sceneIndex].Name, done);

    /// <summary>Unloads a scene, then calls back. A scene that isn't loaded counts as unloaded.</summary>
    public static void UnloadSceneAsync(string name, Action done)
    {
        if (Scenes.FindScene(name) is { } scene) Scenes.Unload(scene, done);
        else MainThread.Post(done);
    }
}
