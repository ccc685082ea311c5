using _Game.Scripts;
using PlovikStudio.Utilities;
using Quenvar.Engine;

namespace PlovikStudio.Managers;

/// <summary>
/// Keeps the record of the player, from its creation in the managers scene on. Changes are written together a little later; also when the
/// window loses focus, a scene is left or the program ends.
/// </summary>
public sealed partial class PersistManager : Singleton<PersistManager>, ISaveData
{
    const string Key = "PersistData";
    const float SaveDelay = 6;

    public PersistData data = new();

    readonly DelayedSave _save;

    public PersistManager() => _save = new(SaveDataInstantly, SaveDelay, realTime: false);

    public event Action<bool>? onSoundStateChanged;
    public event Action<bool>? onMusicStateChanged;

    /// <summary>There was no record, so this is the first run. A damaged one doesn't count as none.</summary>
    public bool IsFirstOpen { get; private set; }

    public string DataKey => Key;

    public void SaveData() => _save.Request();

    public void SaveDataInstantly()
    {
        bool isClean = SaveStore.SaveSafely(Key, Key, data, () => data.didShowSelfCustomerHelpCamera = true);
        if (!isClean && AnalyticsManager.Instance) AnalyticsManager.Instance.SendBugFixEvent(Key);
    }

    public void LoadData()
    {
        IsFirstOpen = !SaveStore.HasFile(Key);
        data = IsFirstOpen ? new() { isFirstOpenSinceInstall = true } : SaveStore.LoadSafely(Key, Key, data);
    }

    /// <summary>Settings that the first run takes from the configuration.</summary>
    public void ChangeFromRemoteConfigValues()
    {
        if (IsFirstOpen) data.isHapticsEnabled = GameManager.configs.androidHapticEnabled;
    }

    /// <summary>-1 for a channel that has sent nothing yet.</summary>
    public int GetLastNotificationIndexBy(string channelId) => data.lastNotificationMessageId.GetValueOrDefault(channelId, -1);

    public void SetLastNotificationIndexBy(string channelId, int index)
    {
        data.lastNotificationMessageId[channelId] = index;
        SaveData();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        LoadData();
    }

    void Set<T>(ref T field, T value)
    {
        field = value;
        SaveData();
    }
}
