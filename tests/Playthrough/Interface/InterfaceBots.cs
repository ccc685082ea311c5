/*
 * Three bots that each work one part of the interface over and over: a popup, the stick with the
 * currency floaters, and the scene doors. Each keeps its own counters between calls of Play and
 * returns early while the object it needs is absent. The popup and door bots report how many
 * rounds they completed.
 */
namespace Quenvar.Playthrough;

/// <summary>Closes the popup by its button and opens it again.</summary>
sealed class PopupBot : Bot
{
    const int LookFrames = 90;

    int _frames, _closed;

    public override IEnumerable<(string Name, float Value)> Figures => [("popups_closed", _closed)];

    public override void Play(PlayerHands hands)
    {
        var popup = Scenes.FindFirst<Popup>();
        // The counter rises only when a popup is found, so the first such call acts at once, and
        // then the calls at counts 90, 180 and so on.
        if (!popup || _frames++ % LookFrames != 0) return;
        if (popup.state == Popup.State.Hidden) popup.Show();
        else if (hands.Tap("Close")) _closed++;
    }
}

/// <summary>Drags the stick in a circle and is paid now and then.</summary>
sealed class HudBot : Bot
{
    const int PayFrames = 150;

    int _frames;

    public override void Play(PlayerHands hands)
    {
        if (!MenuManager.Instance) return;
        // Tested before the increment below, so it runs once, in the second call that gets past
        // the guard.
        if (_frames == 1) CurrencyUIController.Instance.OnSceneChanged(SceneType.Laundry);
        float turn = ++_frames * 0.05f;
        var middle = new Vector2(Screen.Width / 2f, Screen.Height * 0.2f);
        if (_frames % 240 > 200) hands.ReleasePointer();
        else hands.HoldPointer(middle + (_frames % 240 < 10 ? default : new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * 70));
        // Tested after the increment, so it falls in the same call as the first payment.
        if (_frames == 20) GlobalButtonController.Instance.SceneChangeButton.SetActivity(true);
        if (_frames % PayFrames != 20) return;
        MenuManager.Instance.GetMoneyFloater(default).EarnCurrencyFromWorld(default, 1250, 20, 0);
        MenuManager.Instance.DiamondFloater.EarnCurrencyFromWorld(new(2, 0, 1), 30, 8, 0.2f);
        MenuManager.Instance.TicketFloater.EarnCurrencyFromWorld(new(-2, 0, 1), 3, 3, 0.4f);
    }
}

/// <summary>Closes the doors, waits behind them and opens them, for the laundry and the carpet shop by turns.</summary>
sealed class DoorsBot : Bot
{
    const float BehindSeconds = 0.6f;

    int _changes;
    bool _isBusy;

    public override IEnumerable<(string Name, float Value)> Figures => [("doors_opened", _changes)];

    public override void Play(PlayerHands hands)
    {
        var doors = Scenes.FindFirst<ISceneChangeEffect>();
        if (!doors.IsAlive() || _isBusy) return;
        // Set before the doors close and cleared only by the innermost callback, so no second
        // round starts while the doors move or wait.
        _isBusy = true;
        // The count rises only once the doors are open again: rounds 0, 2, 4 show the laundry, 1,
        // 3, 5 the carpet shop.
        doors.SetScene(_changes % 2 == 0 ? SceneType.Laundry : SceneType.Carpet, SceneType.SceneSelection);
        doors.CloseDoors(() =>
        {
            if (doors is UIDoorHandler withBar) withBar.fill.FillTo(1, BehindSeconds);
            Later.InGameTime(BehindSeconds, () => doors.OpenDoors(() =>
            {
                _changes = _changes + 1;
                _isBusy = false;
            }));
        });
    }
}
