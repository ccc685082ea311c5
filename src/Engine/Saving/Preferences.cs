using System.Text.Json;

namespace Quenvar.Engine;

/// <summary>
/// Small values of this computer's player: whole numbers and texts by key. Kept beside the saves, not among them, so erasing
/// saves keeps them. Changes reach the disk with <see cref="Flush"/> and when the program ends.
/// </summary>
public static class Preferences
{
    static SaveDocument? s_values;
    static bool s_isFrozen, s_isUnreadable;

    static Preferences() => Statics.OnReset(() =>
    {
        s_values = null;
        s_isFrozen = s_isUnreadable = false;
    });

    static string FilePath => Path.Combine(Folders.Data, "preferences.json");

    static SaveDocument Values => s_values ??= Open();

    public static bool Has(string key) => Values.Has(key);

    public static int GetInt(string key, int fallback = 0) => Get(key, fallback);

    public static string GetText(string key, string fallback = "") => Get(key, fallback);

    public static void SetInt(string key, int value) => Values.Set(key, value);

    public static void SetText(string key, string value) => Values.Set(key, value);

    public static void Delete(string key) => Values.Remove(key);

    /// <summary>From now on changes hold for this run alone: the file that they would replace may only be out of reach.</summary>
    public static void Freeze() => s_isFrozen = true;

    /// <summary>The path of the file if it was out of reach when it was first needed.</summary>
    internal static string? FindUnreadable()
    {
        _ = Values;
        return s_isUnreadable ? FilePath : null;
    }

    /// <summary>Writes the values that changed. Where that can't be done they hold for this run and the next flush tries again.</summary>
    public static void Flush()
    {
        if (s_isFrozen || s_values is not { IsChanged: true } values) return;
        try
        {
            AtomicFiles.Write(FilePath, values.ToBytes());
            values.IsChanged = false;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The preferences can't be written: {failure.Message}");
        }
    }

    /// <summary>The key's value, or the fallback if there is none of this kind.</summary>
    static T Get<T>(string key, T fallback)
    {
        try
        {
            return Values.Get(key, fallback);
        }
        catch (SaveException)
        {
            return fallback;
        }
    }

    static SaveDocument Open()
    {
        try
        {
            return AtomicFiles.Read(FilePath) is { } text ? SaveDocument.Parse(text) : new();
        }
        catch (SaveException failure)
        {
            Log.Warning(failure.Message);
            s_isUnreadable = true;
            Freeze();
            return new();
        }
        catch (JsonException failure)
        {
            Log.Warning($"The preferences are damaged and start afresh: {failure.Message}");
            AtomicFiles.KeepAside(FilePath);
            return new();
        }
    }
}
