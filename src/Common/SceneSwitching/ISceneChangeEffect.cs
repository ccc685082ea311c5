namespace _Game.Scripts;

/// <summary>Covers the screen while scenes change.</summary>
public interface ISceneChangeEffect
{
    void SetScene(SceneType newScene, SceneType oldScene);

    void CloseDoors(Action? onComplete);

    void OpenDoors(Action? onComplete);
}
