using System.Net.NetworkInformation;

namespace Quenvar.Services;

/// <summary>Tells what the system says about the network. It is asked once and then tells of changes, on a thread of its own.</summary>
public sealed class SystemReachability : IReachability
{
    volatile bool _isThere = true;

    public SystemReachability()
    {
        try
        {
            NetworkChange.NetworkAvailabilityChanged += (_, change) => _isThere = change.IsAvailable;
            _isThere = NetworkInterface.GetIsNetworkAvailable();
        }
        catch (Exception failure) when (failure is NetworkInformationException or PlatformNotSupportedException)
        {
            // Where nothing can tell, there is a network.
        }
    }

    public Network Network => _isThere ? Network.LocalNetwork : Network.None;
}
