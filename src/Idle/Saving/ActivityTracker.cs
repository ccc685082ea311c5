using PlovikStudio.RunAfter;

namespace _Game.Scripts;

/// <summary>
/// Small flags and counters of all features, in one file that is held in memory. The game manager binds it to the file; a feature declares each
/// of its own as a <see cref="SavedValue{T}"/>. Saving a value is cheap; the disk sees it together with whatever else is saved next, and once a
/// minute.
/// </summary>
public sealed class ActivityTracker
{
    const string FileName = "laundry_activities.es3";
    const string RewardedKey = "rewarded_grant_amounts", InterstitialKey = "interstitial_grant_amounts";
    const float FlushSeconds = 60;

    readonly Action _write;
    CachedSave? _file;
    bool _goesWithWallet;

    static ActivityTracker() => Statics.OnReset(() => Current = new());

    public ActivityTracker() => _write = Save;

    /// <summary>Raised with a reward and how much of it rewarded ads have given by now.</summary>
    public event Action<string, int>? onRewardedGrantRecorded;

    /// <summary>The one that is bound to the file. Before that nothing is known and nothing kept.</summary>
    internal static ActivityTracker Current { get; private set; } = new();

    /// <summary>What rewarded ads gave so far, by reward.</summary>
    public Dictionary<string, int> grantAmounts { get; private set; } = [];

    /// <summary>Interstitials shown so far.</summary>
    public int InterstitialGrantAmount { get; private set; }

    public void ResolveDependencies()
    {
        Current = this;
        _file = SaveStore.KeepInMemory(FileName);
        grantAmounts = Load(RewardedKey, new Dictionary<string, int>());
        InterstitialGrantAmount = Load(InterstitialKey, 0);
        FocusManager.onApplicationUnfocused += Save;
        SceneManager.onSceneChangeStarted += Save;
        CoroutineHelper.Current.StartRoutines(FlushRegularly());
    }

    public void RecordRewarded(string rewardId, int amount)
    {
        int total = grantAmounts.GetValueOrDefault(rewardId) + amount;
        grantAmounts[rewardId] = total;
        PendingSaves.Add(_write);
        onRewardedGrantRecorded.Raise(rewardId, total);
    }

    public void RecordInterstitial()
    {
        InterstitialGrantAmount++;
        PendingSaves.Add(_write);
    }

    public bool ContainsKey(string key) => _file?.Has(key) ?? false;

    /// <summary>The value that was saved under this key. The default if there is none, or one of another kind.</summary>
    public T Load<T>(string key, T defaultValue)
    {
        try { return _file is null ? defaultValue : _file.Load(key, defaultValue); }
        catch (SaveException failure)
        {
            Log.Warning($"What is kept under {key} can't be read and begins anew: {failure.Message}");
            return defaultValue;
        }
    }

    public void Save<T>(string key, T value)
    {
        Keep(key, value);
        PendingSaves.Add(_write);
    }

    /// <summary>Saves a value and writes the file soon, together with the wallet.</summary>
    internal void SaveWithWallet<T>(string key, T value)
    {
        Save(key, value);
        IdleInventory.Instance.SaveData();
        if (_goesWithWallet) return;
        _goesWithWallet = true;
        IdleInventory.onSaving += OnWalletSaving;
    }

    /// <summary>Writes the file of flags and counters.</summary>
    public void Save()
    {
        PendingSaves.Remove(_write);
        Keep(RewardedKey, grantAmounts);
        Keep(InterstitialKey, InterstitialGrantAmount);
        _file?.Write();
    }

    void Keep<T>(string key, T value)
    {
        try { _file?.Save(key, value); }
        catch (Exception failure) { Log.Warning($"\"{key}\" can't be kept: {failure.Message}"); }
    }

    void Save(SceneType left) => Save();

    void OnWalletSaving()
    {
        Save();
        _goesWithWallet = false;
        IdleInventory.onSaving -= OnWalletSaving;
    }

    IEnumerator FlushRegularly()
    {
        var minute = Wait.RealSeconds(FlushSeconds);
        while (true)
        {
            yield return minute;
            try { Save(); }
            catch (Exception failure) { Log.Exception(failure, "Writing the activities"); }
        }
    }
}
