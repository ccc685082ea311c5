using ZandrelSDK.Core.RemoteConfig;

namespace ZandrelSDK;

/// <summary>Remote configuration and analytics.</summary>
public interface IFirebaseAdapter : IAdapter
{
    /// <summary>Id by which analytics know the player.</summary>
    string UserId { get; set; }

    string? AnalyticsInstanceId { get; set; }

    /// <summary>Every fetched key with its text; empty unless a fetch succeeded.</summary>
    IReadOnlyDictionary<string, string> FetchedValues { get; }

    /// <summary>Tells analytics the player's id, what he consents to and the version of these services.</summary>
    void UpdateUserProperties();

    /// <summary>Names the record that fetched values are read into. Comes before the start.</summary>
    void SetRemoteConfigClass(Type classType);

    /// <summary>The record in force; built-in defaults until values were fetched, null if it is of another type.</summary>
    T? GetRemoteConfigs<T>() where T : RemoteConfigData, new();

    /// <summary>Sends an event to analytics. Parameters are texts, numbers and switches; others are left out.</summary>
    void SendEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters = null);
}
