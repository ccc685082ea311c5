using ZandrelSDK;

namespace Quenvar.Playthrough;

/// <summary>Plays the laundry and tells its server of it, which is down every other minute.</summary>
sealed class ServiceBot : Bot
{
    const float ServerShiftSeconds = 60, EventPause = 2;

    readonly ZandrelServerStandIn _zandrelServer = new();
    readonly LaundryBot _player = new(note: (what, how) => Zandrel.Event("bought", parameters: Params.New().Set("what", what).Set("how", how)));
    double _nextEvent;
    /// <summary>
    /// Stays 0 until the service layer is initialized, and so also tells Play whether events may be
    /// sent.
    /// </summary>
    float _startSeconds;

    public ServiceBot()
    {
        Directory.CreateDirectory(Folders.Data);
        File.WriteAllText(Path.Combine(Folders.Data, "settings.json"), _zandrelServer.Settings);
        ZandrelCallbacks.OnSDKInitialized += () => _startSeconds = (float)Clock.RealTime;
    }

    public override IEnumerable<(string Name, float Value)> Figures
    {
        get
        {
            // A stamp joins an event's time and order, so the same stamp twice means the same
            // event twice: five stamps with four different ones give 4 delivered and 1 twice.
            int delivered = _zandrelServer.EventStamps.Distinct().Count();
            return
            [
                ("events_made", ZandrelCore.Instance.eventOrder), ("events_delivered", delivered),
                ("events_twice", _zandrelServer.EventStamps.Count - delivered),
                ("forgeries", _zandrelServer.ForgedRequests), ("start_seconds", _startSeconds), .. _player.Figures,
            ];
        }
    }

    public override void Play(PlayerHands hands)
    {
        if (hands is HeadlessWorld world) world.Server = _zandrelServer.Server;
        if (ConsentManager.Instance && ConsentManager.Instance.IsShowing && !hands.IsTapping) hands.Tap("Close");
        // Up from second 0 to 59, as 0 is even, down from 60 to 119, and up again from 120.
        _zandrelServer.Server.IsDown = (int)(Clock.RealTime / ServerShiftSeconds) % 2 == 1;
        if (_startSeconds > 0 && Clock.RealTime >= _nextEvent)
        {
            _nextEvent = Clock.RealTime + EventPause;
            Zandrel.Event("plays");
        }
        _player.Play(hands);
    }
}
