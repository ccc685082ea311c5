using Quenvar.Engine;
using Quenvar.Places;

namespace PlovikStudio.Managers;

/// <summary>Loads and unloads scenes by their number. Reports arrive even if the caller goes with its scene.</summary>
public static class LoadAsyncManager
{
    /// <summary>Loads a scene in place of all others, or beside them.</summary>
    public static void LoadSceneAsync(int sceneIndex, LoadReport? handler = null, bool isAdded = false)
    {
        var (name, build) = SceneList.All[sceneIndex];
        if (isAdded) Scenes.LoadBeside(name, build, handler);
        else Scenes.LoadInstead(name, build, handler);
    }

    /// <summary>A scene that isn't loaded counts as unloaded.</summary>
    public static void UnloadSceneAsync(int sceneIndex, Action done)
    {
        if (Scenes.FindScene(SceneList.All[sceneIndex].Name) is { } scene) Scenes.Unload(scene, done);
        else Main.Post(done);
    }
}
