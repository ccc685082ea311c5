namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>A building that leads to another business. The scene connects its zone.</summary>
public sealed class SceneBuilding : Building
{
    public SceneType sceneType;
    public Action? onSceneZoneComplete;

    public void OnZoneComplete()
    {
        onSceneZoneComplete.Raise();
        SceneManager.Instance.ChangeScene(sceneType);
    }
}
