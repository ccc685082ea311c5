/*
 * Shows the popup if it is hidden and otherwise taps its button, once in 90 calls that find a
 * popup, counting only taps that succeed.
 */
namespace Quenvar.Playthrough;

/// <summary>Closes the popup by its button and opens it again.</summary>
sealed class PopupBot : Bot
{
    const int FramesBetweenTaps = 90;

    int _frames, _closings;

    public override IEnumerable<(string Name, float Value)> Figures => [("popups_closed", _closings)];

    public override void Play(PlayerHands hands)
    {
        var popup = Scenes.FindFirst<Popup>();
        if (!popup || _frames++ % FramesBetweenTaps != 0) return;
        if (popup.state == Popup.State.Hidden) popup.Show();
        else if (hands.Tap("Close")) _closings++;
    }
}
