namespace Quenvar.Playthrough;

/// <summary>Closes the doors, waits behind them and opens them, for the laundry and the carpet shop by turns.</summary>
sealed class DoorsBot : Bot
{
    const float ClosedSeconds = 0.6f;

    int _openings;
    bool _isBusy;

    public override IEnumerable<(string Name, float Value)> Figures => [("doors_opened", _openings)];

    public override void Play(PlayerHands hands)
    {
        var doors = Scenes.FindFirst<ISceneChangeEffect>();
        if (!doors.IsAlive() || _isBusy) return;
        _isBusy = true;
        doors.SetScene(_openings % 2 == 0 ? SceneType.Laundry : SceneType.Carpet, SceneType.SceneSelection);
        doors.CloseDoors(() =>
        {
            if (doors is UIDoorHandler withBar) withBar.fill.FillTo(1, ClosedSeconds);
            Later.InGameTime(ClosedSeconds, () => doors.OpenDoors(() =>
            {
                _openings++;
                _isBusy = false;
            }));
        });
    }
}
