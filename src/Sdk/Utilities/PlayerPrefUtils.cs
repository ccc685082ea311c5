/*
 * Stores values as text in the preferences, converting them through ConfigurationJson. Loading,
 * saving and deleting pass the key through InjectKeyPrefix, so callers may give it with or without
 * the prefix and reach the same entry.
 */
namespace ZandrelSDK;

/// <summary>Records among the preferences, under keys that nobody else uses.</summary>
public static class PlayerPrefUtils
{
    const string Prefix = "com.plovikstudio.zandrel";

    public static string InjectKeyPrefix(string key) => key.StartsWith(Prefix, StringComparison.Ordinal) ? key : $"{Prefix}.{key}";

    public static T? LoadData<T>(string key)
    {
        key = InjectKeyPrefix(key);
        try
        {
            if (Preferences.Has(key)) return ConfigurationJson.Read<T>(Preferences.GetText(key));
            ZandrelLogger.Log($"No data found for key: {key}");
        }
        catch (Exception failure)
        {
            ZandrelLogger.LogError($"Failed to load data: {failure}");
        }
        // Reached for a missing key and for a failed read alike; only the log tells them apart.
        return default;
    }

    public static void SaveData<T>(string key, T value)
    {
        // While the store is frozen the preferences stay untouched, and no log line says so.
        if (SaveStore.IsFrozen) return;
        try
        {
            Preferences.SetText(InjectKeyPrefix(key), ConfigurationJson.Write(value));
            Preferences.Flush();
        }
        catch (Exception failure)
        {
            ZandrelLogger.LogError($"Failed to save data: {failure}");
        }
    }

    public static void DeleteData(string key)
    {
        if (SaveStore.IsFrozen) return;
        key = InjectKeyPrefix(key);
        if (!Preferences.Has(key))
        {
            ZandrelLogger.LogWarning($"No data found for key: {key}");
            return;
        }
        Preferences.Delete(key);
        Preferences.Flush();
    }
}
