using Quenvar.Engine;

namespace Quenvar.Services;

/// <summary>Knows of no origin but those that its script names after the start.</summary>
public sealed class SimulatedAttribution(ServiceScript script) : SimulatedEventSink(script, "Attribution", hasSecretNames: true), IAttribution
{
    public event Action<InstallOrigin>? OriginChanged;

    public string DeviceId => InstallId.Value;

    public override void Start(Action<ServiceAnswer> answered) => base.Start(answer =>
    {
        answered(answer);
        for (string network = NextAnswer(""); network.Length > 0; network = NextAnswer("")) OriginChanged.Raise(new(network));
    });
}
