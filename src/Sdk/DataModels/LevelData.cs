namespace ZandrelSDK.DataModels;

/// <summary>Where the player is, and since when in Unix milliseconds.</summary>
public sealed class LevelData
{
    public int level = -1;
    public string levelName = "";
    public long levelTime;
}
