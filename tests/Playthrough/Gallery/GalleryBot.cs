/*
 * Steers the walker from point to point through the hands it is given, and deals with an open
 * window before it walks on.
 */
namespace Quenvar.Playthrough;

/// <summary>Walks a round through the gallery, stands in its zone and closes the window that opens.</summary>
sealed class GalleryBot : Bot
{
    static readonly Vector3[] Round = [new(0, 0, -4), new(-4, 0, -4), new(-4, 0, 1), new(0, 0, 1), new(0, 0, -2.8f), new(1.8f, 0, -2.8f)];

    int _next, _rounds, _windows;

    public override IEnumerable<(string Name, float Value)> Figures => [("windows_closed", _windows)];

    public override void Play(PlayerHands hands)
    {
        var walker = Scenes.FindFirst<GalleryWalker>();
        var window = Scenes.FindFirst<GalleryWindow>();
        if (!walker || !window || hands.IsTapping) return;
        if (window.IsShown)
        {
            if (window.ShownSeconds > 1 && hands.Tap("Button")) _windows++;
            return;
        }
        // Holds the bot at the last point until this round's window is closed. That makes _windows
        // one more than _rounds; starting the next round evens them out again.
        bool standsInZone = _next == Round.Length - 1 && _windows == _rounds;
        if (!Walk(hands, walker.Object, Round[_next]) || standsInZone) return;
        _next = (_next + 1) % Round.Length;
        if (_next == 0) _rounds++;
    }
}
