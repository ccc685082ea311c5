using ZandrelSDK;

namespace Quenvar.Tests;

/// <summary>The game with a real server, which a player hears of before he first plays.</summary>
public abstract class ServerRun : GameRun, IDisposable
{
    int _starts;

    private protected ZandrelServerStandIn Server { get; set; } = new();

    void IDisposable.Dispose()
    {
        Dispose();
        Server.Dispose();
    }

    /// <summary>What the latest event of a name has told under a key.</summary>
    protected string Tell(string name, string key) => Server.Events[name].GetProperty(key).ToString();

    protected void WaitForEvent(string name) => World.WaitUntil(() => Server.EventNames.Contains(name), 5, $"the event {name}");

    protected void RestartWithServer()
    {
        World.Dispose();
        WalkWithServer();
    }

    protected void WalkWithServer(string services = "{}")
    {
        StartWithServer(services);
        Assert.InRange(WalkTheFirstStep(), 0, 15);
    }

    protected void StartWithServer(string services = "{}")
    {
        Start(Server.Settings.Insert(1, $"\"services\": {services},"));
        World.Server = Server.Server;
        World.Now = World.Now.AddMinutes(4 * _starts++); // too short to be greeted
        if (ConsentManager.IsTermsOfServiceAccepted) return;
        WaitForPrivacyPage();
        Assert.Empty(Server.Signature);
        Assert.True(World.Tap("Close"));
    }
}
