using ZandrelSDK;

namespace Quenvar.Playthrough;

/// <summary>Plays the laundry and tells its server of it, which is down every other minute.</summary>
sealed class ServiceBot : Bot
{
    const float Shift = 60, TellEvery = 2;

    readonly Backend _backend = new();
    readonly LaundryBot _player = new(note: (what, how) => Zandrel.Event("bought", parameters: Params.New().Set("what", what).Set("how", how)));
    double _nextEvent;
    float _start;

    public ServiceBot()
    {
        Directory.CreateDirectory(Folders.Data);
        File.WriteAllText(Path.Combine(Folders.Data, "settings.json"), _backend.Settings);
        ZandrelCallbacks.OnSDKInitialized += () => _start = (float)Clock.RealTime;
    }

    public override IEnumerable<(string Name, float Value)> Figures
    {
        get
        {
            int delivered = _backend.Stamps.Distinct().Count();
            return
            [
                ("events_made", ZandrelCore.Instance.eventOrder), ("events_delivered", delivered),
                ("events_twice", _backend.Stamps.Count - delivered),
                ("forgeries", _backend.Forgeries), ("start_seconds", _start), .. _player.Figures,
            ];
        }
    }

    public override void Play(PlayerHands hands)
    {
        if (hands is HeadlessWorld world) world.Server = _backend.Server;
        if (ConsentManager.Instance && ConsentManager.Instance.IsShowing) hands.Tap("Close");
        _backend.Server.IsDown = (int)(Clock.RealTime / Shift) % 2 == 1;
        if (_start > 0 && Clock.RealTime >= _nextEvent)
        {
            _nextEvent = Clock.RealTime + TellEvery;
            Zandrel.Event("plays");
        }
        _player.Play(hands);
    }
}
