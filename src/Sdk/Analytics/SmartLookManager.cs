namespace _Game.Scripts;

/// <summary>
/// Counts the events after which a recording of the screen may start;
/// the configuration says how often each has to come. Asked by the analytics manager where recordings are allowed at all.
/// </summary>
public sealed class SmartLookManager : Singleton<SmartLookManager>
{
    const string Key = "smart_look";

    Dictionary<string, int> _counts = [];

    static SmartLookManager() => Statics.OnReset(() => HasRecordingStarted = false);

    public static bool HasRecordingStarted { get; private set; }

    public void OnEventProgressed(string name)
    {
        if (!LaundryRemoteConfig.Current.smartLookConditions.TryGetValue(name, out int neededCount)) return;
        int count = _counts[name] = _counts.GetValueOrDefault(name) + 1;
        HasRecordingStarted |= count >= neededCount;
        SavedRecords.Save(Key, _counts);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _counts = SaveStore.LoadSafely(Key, Key, _counts);
    }

    /// <summary>Every run begins with an event of its own.</summary>
    protected override void OnStart() => AnalyticsManager.Instance.TrySendSmartLookEvent("start");
}
