using Quenvar.Engine;
using ZandrelSDK;
using ZandrelSDK.Core.RemoteConfig;

namespace _Game.Scripts;

/// <summary>Sends finished event names to the outside services and tells listeners of each. Owned by the analytics manager.</summary>
public sealed class EventPusher
{
    /// <summary>What the analytics suite takes.</summary>
    public const int LongestName = 40;

    public event Action<string>? onGAEventPushed;
    public event Action<string>? onFirebaseEventPushed;

    /// <summary>Testers don't count.</summary>
    public bool IsAnalyticsOff { get; set; }

    public void ResolveDependencies()
    {
        IsAnalyticsOff = RemoteDebugger.IsPremiumUser;
        Log.Info($"Is Analytics Off: {IsAnalyticsOff}");
    }

    public void PushGAEvent(string name)
    {
        onGAEventPushed.Raise(name);
        Send(name);
    }

    /// <summary>What became of an advertisement.</summary>
    public void PushAdEvent(string action, string type) =>
        Send("ad_event", new Dictionary<string, object?> { ["action"] = action, ["ad_type"] = type, ["network"] = "applovin" });

    public void PushFirebaseEvent(string name)
    {
        onFirebaseEventPushed.Raise(name);
        if (name.Length <= LongestName) Send(name);
        else if (!IsAnalyticsOff) Log.Error($"firebase event name is too long: {name}");
    }

    public void PushFirebaseEvent(string name, IReadOnlyDictionary<string, object?> parameters)
    {
        onFirebaseEventPushed.Raise(name);
        Send(name, parameters);
    }

    /// <summary>A purchase, with its amount in hundredths of the currency.</summary>
    public void PushBusinessEvent(string currency, int amount, string itemType, string itemId, string cartType) =>
        Send($"business:{itemType}:{itemId}", new Dictionary<string, object?> { ["currency"] = currency, ["amount"] = amount, ["cart_type"] = cartType });

    void Send(string name, IReadOnlyDictionary<string, object?>? parameters = null)
    {
        if (!IsAnalyticsOff && Zandrel.FirebaseAdapter.IsAlive()) Zandrel.FirebaseAdapter.SendEvent(name, parameters);
    }
}
