namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>A house in town that leads to a business. The scene connects its zone.</summary>
public sealed class SceneBuilding : Building
{
    public SceneType sceneType;

    /// <summary>Raised when the player goes in.</summary>
    public event Action? onSceneZoneComplete;

    public void OnZoneComplete()
    {
        onSceneZoneComplete.Raise();
        SceneManager.Instance.ChangeScene(sceneType);
    }
}
