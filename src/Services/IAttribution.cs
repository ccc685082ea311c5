namespace Quenvar.Services;

/// <summary>Where an installation came from.</summary>
public sealed record InstallOrigin(string Network)
{
    public string AdGroup { get; init; } = "";
    public string Campaign { get; init; } = "";
    public string Creative { get; init; } = "";
    public string ClickLabel { get; init; } = "";
    public string TrackerName { get; init; } = "";
    public string TrackerToken { get; init; } = "";
    public string CostType { get; init; } = "";
    public string CostCurrency { get; init; } = "";
    public double CostAmount { get; init; }
}

/// <summary>Counts milestones and finds out where installations come from.</summary>
public interface IAttribution : IEventSink
{
    event Action<InstallOrigin>? OriginChanged;

    /// <summary>What the service calls this device.</summary>
    string DeviceId { get; }
}
