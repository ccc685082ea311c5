namespace LevelManagement;

/// <summary>How far the player got in the levels.</summary>
public sealed class LevelData
{
    public int currentLevelIndex;

    /// <summary>The level's number as the player sees it.</summary>
    public int displayLevelIndex = 1;

    public bool isLevelRandomly;
}
