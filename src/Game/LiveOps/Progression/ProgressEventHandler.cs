namespace _Game.Scripts;

/// <summary>
/// Counts ads and minutes of play and tells the attribution service of each milestone, once for an installation.
/// Lives in the managers scene for the whole run.
/// </summary>
public sealed class ProgressEventHandler : Component, ISaveData
{
    const string Key = "AdjustEventHandler";
    const float MinuteSeconds = 60;

    /// <summary>The counts and milestones of a new player; whoever has begun keeps those that he began with.</summary>
    public List<ProgressEventContainer> adjustBlocks = [];

    readonly DelayedSave _save;

    Dictionary<ProgressEventType, ProgressEventContainer> _progressByType = [];

    public ProgressEventHandler() => _save = new(SaveData);

    public string DataKey => Key;

    public void IncreaseProgress(ProgressEventType type)
    {
        if (!_progressByType.TryGetValue(type, out var container)) return;
        container.IncreaseValue();
        _save.Request();
    }

    public void LoadData() => _progressByType = SaveStore.LoadSafely(Key, Key, adjustBlocks.ToDictionary(container => container.progressEventType));

    public void SaveData() => SavedRecords.Save(Key, _progressByType);

    protected override void OnCreate() => LoadData();

    protected override void OnStart()
    {
        StartRoutine(CountMinutes());
        if (OutsideServices.Current.Ads is not { } ads) return;
        ads.Interstitial.RevenuePaid += _ => IncreaseProgress(ProgressEventType.Interstitial);
        ads.Rewarded.RevenuePaid += _ => IncreaseProgress(ProgressEventType.Rewarded);
    }

    IEnumerator CountMinutes()
    {
        var minute = Wait.RealSeconds(MinuteSeconds);
        while (true)
        {
            yield return minute;
            IncreaseProgress(ProgressEventType.TimeSpent);
        }
    }
}
