using ZandrelSDK;
using ZandrelSDK.Core.RemoteConfig;

namespace _Game.Scripts;

/// <summary>Sends finished event names to the outside services and tells listeners of each. Owned by the analytics manager.</summary>
public sealed class EventPusher
{
    /// <summary>Most characters of a name that the analytics suite takes.</summary>
    public const int MaxNameCharacters = 40;

    /// <summary>Raised with the name of each event, also for testers, of whom no analytics get to know.</summary>
    public event Action<string>? onGAEventPushed, onFirebaseEventPushed;

    /// <summary>Raised with the token of each event for the attribution service: never log it.</summary>
    public event Action<string>? onAdjustEventPushed;

    /// <summary>Nothing is sent to analytics, as for testers, who don't count.</summary>
    public bool IsAnalyticsOff { get; set; }

    static IEventSink? GameAnalytics => OutsideServices.Current.GameAnalytics;

    /// <summary>Starts the analytics. To be called once the service layer has started.</summary>
    public void ResolveDependencies()
    {
        IsAnalyticsOff = RemoteDebugger.IsPremiumUser;
        Log.Info($"Is Analytics Off: {IsAnalyticsOff}");
        GameAnalytics?.Start(answer => Log.Debug($"Game analytics started: {answer}"));
        if (OutsideServices.Current.Ads is not { } ads) return;
        ads.Interstitial.RevenuePaid += PushImpression;
        ads.Rewarded.RevenuePaid += PushImpression;
    }

    /// <summary>As much of a name as the analytics suite takes.</summary>
    public static string Shorten(string name) => name[..Math.Min(name.Length, MaxNameCharacters)];

    public void PushGAEvent(string name)
    {
        onGAEventPushed.Raise(name);
        SendToGameAnalytics(name);
    }

    public void PushFirebaseEvent(string name)
    {
        onFirebaseEventPushed.Raise(name);
        if (name.Length <= MaxNameCharacters) SendToFirebase(name);
        else if (!IsAnalyticsOff) Log.Error($"firebase event name is too long: {name}");
    }

    public void PushFirebaseEvent(string name, IReadOnlyDictionary<string, object?> parameters)
    {
        onFirebaseEventPushed.Raise(name);
        SendToFirebase(name, parameters);
    }

    public void PushFirebaseEventWithRevenue(string name, double revenue) =>
        PushFirebaseEvent(name, new Dictionary<string, object?> { ["revenue"] = revenue });

    /// <summary>Sends an event to the attribution service, also for testers.</summary>
    public void PushAdjustEvent(string token)
    {
        onAdjustEventPushed.Raise(token);
        OutsideServices.Current.Attribution?.Send(token,
            new Dictionary<string, object?> { ["zandrel_id"] = Zandrel.ZandrelId, ["game_version"] = App.Version });
    }

    /// <summary>Reports what became of an ad.</summary>
    public void PushAdEvent(string action, string type, string unitId) =>
        SendToGameAnalytics("ad_event", new() { ["action"] = action, ["ad_type"] = type, ["network"] = "applovin", ["ad_unit_id"] = unitId });

    /// <summary>Reports a purchase, with its amount in hundredths of the currency.</summary>
    public void PushPurchaseEvent(string currency, int amount, string itemType, string itemId, string cartType) =>
        SendToGameAnalytics($"business:{itemType}:{itemId}", new() { ["currency"] = currency, ["amount"] = amount, ["cart_type"] = cartType });

    void PushImpression(AdIncome income) =>
        SendToGameAnalytics("impression", new()
        {
            ["revenue"] = income.Amount,
            ["currency"] = income.Currency,
            ["network"] = income.Network,
            ["format"] = income.Format,
        });

    void SendToGameAnalytics(string name, Dictionary<string, object?>? parameters = null)
    {
        if (!IsAnalyticsOff) GameAnalytics?.Send(name, parameters);
    }

    void SendToFirebase(string name, IReadOnlyDictionary<string, object?>? parameters = null)
    {
        if (!IsAnalyticsOff && Zandrel.FirebaseAdapter.IsAlive()) Zandrel.FirebaseAdapter.SendEvent(name, parameters);
    }
}
