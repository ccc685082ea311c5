namespace Quenvar.Services;

/// <summary>How one simulated service behaves.</summary>
public sealed class ServiceScript
{
    /// <summary>Whether the service is there at all: whoever asks for an absent one gets null.</summary>
    public bool Present { get; set; } = true;

    /// <summary>Whether the service answers every request with a failure.</summary>
    public bool Failing { get; set; }

    /// <summary>Whether the service never answers.</summary>
    public bool Hanging { get; set; }

    /// <summary>Seconds until the service answers; 0 for the next frame.</summary>
    public float DelaySeconds { get; set; }

    /// <summary>Answers to the first requests, in order, in the words that the service knows; afterwards it behaves as usual.</summary>
    public List<string> Answers { get; set; } = [];
}

/// <summary>The scripts of all simulated services, part of the settings.</summary>
public sealed class ServiceScripts
{
    public ServiceScript RemoteConfiguration { get; set; } = new();
    public ServiceScript Ads { get; set; } = new();
    public ServiceScript Store { get; set; } = new();
    public ServiceScript Consent { get; set; } = new();
    public ServiceScript Analytics { get; set; } = new();
    public ServiceScript GameAnalytics { get; set; } = new();
    public ServiceScript SessionRecording { get; set; } = new();
    public ServiceScript Attribution { get; set; } = new();
    public ServiceScript Social { get; set; } = new();
    public ServiceScript Reachability { get; set; } = new();
    public ServiceScript Review { get; set; } = new();
    public ServiceScript Notifications { get; set; } = new();

    /// <summary>The practice cup. Present means from the first day on; otherwise it comes when all of the laundry is bought.</summary>
    public ServiceScript Tournament { get; set; } = new() { Present = false };
}
