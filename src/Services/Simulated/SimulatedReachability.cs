namespace Quenvar.Services;

/// <summary>Reachable unless switched off or scripted as failing.</summary>
public sealed class SimulatedReachability(ServiceScript script) : IReachability
{
    public NetworkKind Network { get; set; } = script.Failing ? NetworkKind.None : NetworkKind.LocalNetwork;
}
