namespace _Game.Scripts;

/// <summary>Writes what levels remember, each thing into a file of its own.</summary>
static class LevelSaves
{
    /// <summary>Without a disk one plays on with what is in memory. The store itself tells the player.</summary>
    public static void TrySave<T>(string key, T value)
    {
        try
        {
            SaveStore.SaveSafely(key, key, value);
        }
        catch (Exception failure) when (failure is SaveException or IOException or UnauthorizedAccessException) { }
    }
}
