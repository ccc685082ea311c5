namespace Quenvar.Playthrough;

/// <summary>Opens every window that there is, one after the other, round and round, while business goes on.</summary>
/// <param name="worker">Opens the business, and works there while no window is open.</param>
sealed class WindowTourBot(Bot worker) : Bot
{
    const int FramesOpen = 45, FramesClosed = 30, FramesBeforeTour = 900;

    readonly List<Popup> _windows = [];
    int _frames, _opened, _rounds;

    public override IEnumerable<(string Name, float Value)> Figures => [("windows_opened", _opened), ("rounds", _rounds)];

    public override void Play(PlayerHands hands)
    {
        bool isReady = ++_frames > FramesBeforeTour && !SceneManager.Instance.isSceneChanging;
        int frame = _frames % (FramesOpen + FramesClosed);
        if (!isReady || frame > FramesOpen) worker.Play(hands);
        if (!isReady) return;
        if (frame == FramesOpen) CloseAll();
        if (frame != 0) return;
        if (_windows.Count == 0)
        {
            _windows.AddRange(Scenes.FindAll<Popup>());
            _rounds++;
        }
        var window = _windows[^1];
        _windows.RemoveAt(_windows.Count - 1);
        if (!window || !window.IsActiveAndEnabled) return;
        window.Show();
        _opened++;
    }

    /// <summary>Some open others, and some don't let themselves be closed by players.</summary>
    static void CloseAll()
    {
        foreach (var window in Scenes.FindAll<Popup>(includesInactive: true))
            if (window.state == Popup.State.Showing) window.Hide(isAnimated: true, isSilent: false);
    }
}
