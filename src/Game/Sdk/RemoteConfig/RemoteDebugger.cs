using Quenvar.Engine;

namespace ZandrelSDK.Core.RemoteConfig;

/// <summary>Knows the testers' devices, which see developer tools and don't count in statistics. The list is fetched.</summary>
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

    /// <summary>Fetched values are ignored.</summary>
    public static bool IsRemoteConfigExcluded { get; set; }

    /// <summary>Adds names that aren't listed yet, then looks for this device again.</summary>
    public static void AddRemotePremiumUsers(Dictionary<string, string>? users)
    {
        if (IsRemoteConfigExcluded) return;
        foreach (var (name, id) in users ?? []) Testers.TryAdd(name, id);
        IsPremiumUser = Testers.ContainsValue(Zandrel.GetAdvertisementId());
        ZandrelLogger.Log($"isPremiumUser: {IsPremiumUser}");
        onPremiumUsersUpdated.Raise();
    }
}
