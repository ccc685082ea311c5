namespace _Game.Scripts;

/// <summary>What a scene needs from its first frame on, each as a call that has it made ready.</summary>
public sealed record ShadersByScene(SceneType sceneType, Action[] shaderVariantCollection, bool hasWarmed = false);

/// <summary>
/// Has things made ready behind the closed doors of a scene change, so that the new scene starts without a hitch. Called by the scene manager.
/// </summary>
public sealed class ShaderWarmer : Component
{
    public List<ShadersByScene> shadersByScenes = [];

    Dictionary<SceneType, ShadersByScene> _shadersBySceneType = [];

    /// <summary>Makes ready what a scene needs. Does so again at every load, except where the scene's list says that it is done.</summary>
    public void TryWarmShaders(SceneType sceneType)
    {
        if (!_shadersBySceneType.TryGetValue(sceneType, out var scene) || scene.hasWarmed) return;
        foreach (var prepare in scene.shaderVariantCollection) prepare.Raise();
    }

    /// <summary>A scene listed twice is an error.</summary>
    protected override void OnCreate() => _shadersBySceneType = shadersByScenes.ToDictionary(static scene => scene.sceneType);
}
