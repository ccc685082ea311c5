using ZandrelSDK.Core.RemoteConfig;

namespace PlovikStudio.RemoteConfigs;

/// <summary>
/// Nearly every number, switch and table of the game; the one in force is GameManager.configs. Start-up puts a record of
/// the shipped file there, then one of the fetched values, which replaces it whole. After that it is only read.
/// The shipped file names every member, so the numbers that stand here only count without it.
/// Maps, records and lists arrive as JSON text inside strings.
/// </summary>
public partial class LaundryRemoteConfig : RemoteConfigData
{
    /// <summary>The fetched values are in force.</summary>
    public static bool isFetchedConfigs;

    static Action<bool, string?>? _onInitialized;
    static bool isInitialized;

    /// <summary>Levels of buildings and characters by id, from keys of their own (see RemoteConfigParser).</summary>
    [JsonIgnore] public IdleRemoteItems buildings = [];
    [JsonIgnore] public IdleRemoteItems characters = [];

    static LaundryRemoteConfig() => Statics.OnReset(() =>
    {
        isFetchedConfigs = isInitialized = false;
        _onInitialized = null;
    });

    /// <summary>Raised once the record that will stay is in force. Whoever comes later is called at once and not kept.</summary>
    public static event Action<bool, string?> OnRemoteConfigReady
    {
        add
        {
            if (isInitialized) value.Raise(true, null);
            else _onInitialized += value;
        }
        remove => _onInitialized -= value;
    }

    /// <summary>Called by start-up, also when nothing could be fetched.</summary>
    public static void Initialize()
    {
        isInitialized = true;
        _onInitialized.Raise(true, null);
    }
}
