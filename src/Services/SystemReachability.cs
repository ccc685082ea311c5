using System.Net.NetworkInformation;

namespace Quenvar.Services;

/// <summary>Tells what the system says about the network. It is asked once and then tells of changes, on a thread of its own.</summary>
public sealed class SystemReachability : IReachability
{
    volatile bool _hasNetwork = true;

    public SystemReachability()
    {
        try
        {
            NetworkChange.NetworkAvailabilityChanged += (_, change) => _hasNetwork = change.IsAvailable;
            _hasNetwork = NetworkInterface.GetIsNetworkAvailable();
        }
        catch (Exception failure) when (failure is NetworkInformationException or PlatformNotSupportedException)
        {
            // Where nothing can tell, there is a network.
        }
    }

    public NetworkKind Network => _hasNetwork ? NetworkKind.LocalNetwork : NetworkKind.None;
}
