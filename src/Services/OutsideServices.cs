using Quenvar.Engine;

namespace Quenvar.Services;

/// <summary>The services outside the program, one place for all of them. An absent service is null.</summary>
public sealed class OutsideServices
{
    static OutsideServices() => Statics.OnReset(() => Current = new());

    public static OutsideServices Current { get; set; } = new();

    public IRemoteConfiguration? RemoteConfiguration { get; init; }
    public IAds? Ads { get; init; }
    public IStore? Store { get; init; }
    public IConsent? Consent { get; init; }
    public IEventSink? Analytics { get; init; }

    /// <summary>Counts what players do by names of several words.</summary>
    public IEventSink? GameAnalytics { get; init; }

    public ISessionRecording? SessionRecording { get; init; }
    public IAttribution? Attribution { get; init; }
    public IEventSink? Social { get; init; }
    public IReachability? Reachability { get; init; }

    /// <summary>Whether there is a network. Where nothing can tell, there is one.</summary>
    public bool HasNetwork => Reachability is not { Network: NetworkKind.None };

    public IReview? Review { get; init; }
    public INotifications? Notifications { get; init; }
    public PracticeCup? PracticeCup { get; init; }

    /// <summary>The native side of the service layer.</summary>
    public INativeSide? NativeSide { get; init; }

    /// <summary>Stand-ins for all services that their scripts call present. The practice cup is there for everybody in the end.</summary>
    /// <param name="scripts">How the stand-ins behave.</param>
    /// <param name="shippedConfiguration">The configuration that comes with the game.</param>
    /// <param name="configurationAddress">A server with newer values, if there is one: it takes the place of the stand-in.</param>
    /// <param name="lay">What holds for a key of the configuration by its shipped value and the server's.</param>
    /// <param name="native">The native side of the service layer.</param>
    /// <param name="needsNetwork">Whether some server is elsewhere, so that a lost connection is worth knowing.</param>
    public static OutsideServices Create(ServiceScripts scripts, string shippedConfiguration, string configurationAddress,
        Func<string, string?, string, string?> lay, INativeSide? native, bool needsNetwork) => new()
    {
        NativeSide = native,
        RemoteConfiguration = configurationAddress.Length > 0
            ? new ServerConfiguration(configurationAddress, shippedConfiguration, lay)
            : MakeIfPresent(scripts.RemoteConfiguration, script => new SimulatedRemoteConfiguration(script, shippedConfiguration)),
        Ads = MakeIfPresent(scripts.Ads, script => new SimulatedAds(script)),
        Store = MakeIfPresent(scripts.Store, script => new SimulatedStore(script)),
        Consent = MakeIfPresent(scripts.Consent, script => new SimulatedConsent(script)),
        Analytics = MakeIfPresent(scripts.Analytics, script => new SimulatedEventSink(script, "Analytics")),
        GameAnalytics = MakeIfPresent(scripts.GameAnalytics, script => new SimulatedEventSink(script, "Game analytics")),
        SessionRecording = MakeIfPresent(scripts.SessionRecording, script => new SimulatedSessionRecording(script)),
        Attribution = MakeIfPresent(scripts.Attribution, script => new SimulatedAttribution(script)),
        Social = MakeIfPresent(scripts.Social, script => new SimulatedEventSink(script, "Social")),
        Reachability = MakeIfPresent<IReachability>(scripts.Reachability,
            script => needsNetwork && !script.Failing ? new SystemReachability() : new SimulatedReachability(script)),
        Review = MakeIfPresent(scripts.Review, script => new SimulatedReview(script)),
        Notifications = MakeIfPresent(scripts.Notifications, script => new DesktopNotifications(script)),
        PracticeCup = new PracticeCup(scripts.Tournament),
    };

    static T? MakeIfPresent<T>(ServiceScript script, Func<ServiceScript, T> make)
        where T : class => script.Present ? make(script) : null;
}
