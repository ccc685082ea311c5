namespace ZandrelSDK.Core.RemoteConfig;

/// <summary>
/// Knows the testers' devices, which see developer tools and don't count in statistics. Some stand in the settings, others are fetched.
/// </summary>
public static class RemoteDebugger
{
    static readonly Dictionary<string, string> Testers = [];

    static RemoteDebugger() => Statics.OnReset(() =>
    {
        Testers.Clear();
        IsPremiumUser = false;
        IsRemoteConfigExcluded = false;
        onPremiumUsersUpdated = null;
    });

    public static event Action? onPremiumUsersUpdated;

    public static bool IsPremiumUser { get; private set; }

    /// <summary>Fetched names of testers are ignored.</summary>
    public static bool IsRemoteConfigExcluded { get; set; }

    /// <summary>Looks for this device among the testers of the settings, as soon as the native side can tell its id.</summary>
    public static void GetAdvertisementID()
    {
        foreach (var (name, id) in Quenvar.Common.Settings.Current.Testers) Testers.TryAdd(name, id);
        CheckAdvertisementId();
        onPremiumUsersUpdated.Raise();
    }

    /// <summary>Adds names that aren't listed yet, then looks for this device again.</summary>
    public static void AddRemotePremiumUsers(Dictionary<string, string>? users)
    {
        if (IsRemoteConfigExcluded) return;
        foreach (var (name, id) in users ?? []) Testers.TryAdd(name, id);
        CheckAdvertisementId();
        onPremiumUsersUpdated.Raise();
    }

    public static void CheckAdvertisementId()
    {
        if (Testers.Count == 0)
        {
            ZandrelLogger.Log("No premium user");
            return;
        }
        string id = Zandrel.GetAdvertisementId();
        IsPremiumUser = id.Length > 0 && Testers.ContainsValue(id);
        ZandrelLogger.Log($"isPremiumUser: {IsPremiumUser}");
    }
}
