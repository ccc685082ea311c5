namespace PlovikStudio.Utilities.InternetConnection;

/// <summary>
/// Looks every second of game time whether there is a network, and says so once for each change. Lives in the managers scene, with the popup
/// that the scene binds to its channels; the menu manager switches both off if the configuration doesn't want them.
/// </summary>
public sealed class InternetConnectionChecker : Component
{
    enum InternetStatus { NotSet, Connected, Disconnected }

    public VoidEvent onConnected = new(), onDisconnected = new();
    public float checkTimer = 1;

    InternetStatus _internetStatus;
    float _secondsSinceCheck;

    protected override void OnFrame()
    {
        _secondsSinceCheck += Clock.Delta;
        if (_secondsSinceCheck < checkTimer) return;
        _secondsSinceCheck = 0;
        var status = OutsideServices.Current.HasNetwork ? InternetStatus.Connected : InternetStatus.Disconnected;
        if (status == _internetStatus) return;
        _internetStatus = status;
        if (status == InternetStatus.Connected) onConnected.Raise();
        else onDisconnected.Raise();
    }
}
