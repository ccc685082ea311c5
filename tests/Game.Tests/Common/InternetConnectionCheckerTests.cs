/*
 * Switches the simulated network back and forth in a running game, and checks the popup after each
 * change and the number of losses told to this class, which registers itself as a listener.
 */
using PlovikStudio.Utilities.InternetConnection;
using Nothing = PlovikStudio.EventBroadcastSystem.Void;

namespace Quenvar.Tests;

public sealed class InternetConnectionCheckerTests : GameRun, IGameEventListener<Nothing>
{
    int _losses;

    void IGameEventListener<Nothing>.OnEventRaised(Nothing item) => _losses++;

    [Fact]
    public void A_lost_connection_is_told_once()
    {
        StartAndWalk();
        var checker = Scenes.FindFirst<InternetConnectionChecker>()!;
        checker.onDisconnected.RegisterListener(this);
        var network = (SimulatedReachability)OutsideServices.Current.Reachability!;
        // None comes three times, but the second follows directly on the first and is no new loss,
        // which makes 2.
        foreach (var state in new[] { NetworkKind.Carrier, NetworkKind.None, NetworkKind.None, NetworkKind.LocalNetwork, NetworkKind.None })
        {
            network.Network = state;
            World.Run(1.5f); // it looks every second
            Assert.Equal(state == NetworkKind.None, checker.FindInChildren<Popup>()!.state == Popup.State.Showing);
        }
        Assert.Equal(2, _losses);
    }
}
