namespace _Game.Scripts;

/// <summary>Tells the heads-up panel which level was loaded. Belongs into scenes that are made of levels.</summary>
public sealed class UIController : Component
{
    public void OnLevelLoad()
    {
        int index = LevelManager.Instance.levelData.displayLevelIndex;
        MenuManager.Instance.GamePanel.UpdateLevelIndex($"LEVEL {index}", index);
    }
}
