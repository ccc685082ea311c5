namespace Quenvar.Services;

/// <summary>Reachable unless switched off or scripted as failing.</summary>
public sealed class SimulatedReachability(ServiceScript script) : IReachability
{
    public Network Network { get; set; } = script.Failing ? Network.None : Network.LocalNetwork;
}
