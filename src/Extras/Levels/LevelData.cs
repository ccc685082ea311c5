namespace LevelManagement;

/// <summary>How far the player got.</summary>
public sealed class LevelData
{
    public int currentLevelIndex;

    /// <summary>The number that the player sees.</summary>
    public int displayLevelIndex = 1;

    public bool isLevelRandomly;
}
