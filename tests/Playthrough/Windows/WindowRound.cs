using _Game.Scripts;
using PlovikStudio.Managers.Scene;
using PlovikStudio.UIElements;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>Goes to a business and opens every window that there is, one after the other, round and round.</summary>
sealed class WindowRound(SceneType business) : Bot
{
    const int FramesOpen = 45, FramesClosed = 30;

    readonly List<Popup> _windows = [];
    int _frames, _opened, _rounds;

    public override IEnumerable<(string Name, float Value)> Figures => [("windows_opened", _opened), ("rounds", _rounds)];

    public override void Play(PlayerHands hands)
    {
        if (!Enter(business)) return;
        int frame = _frames++ % (FramesOpen + FramesClosed);
        if (frame == FramesOpen) CloseAll();
        if (frame != 0) return;
        if (_windows.Count == 0)
        {
            _windows.AddRange(Scenes.FindAll<Popup>(inactive: true));
            _rounds++;
        }
        var window = _windows[^1];
        _windows.RemoveAt(_windows.Count - 1);
        if (!window) return;
        window.Show();
        _opened++;
    }

    /// <summary>Some open others, and some don't let themselves be closed by players.</summary>
    static void CloseAll()
    {
        foreach (var window in Scenes.FindAll<Popup>(inactive: true))
            if (window.state == Popup.State.Showing) window.Hide(animated: true, withoutNotify: false);
    }
}
