/*
 * Lines up steps for a ScriptBot: a lambda opens a view, and the Tap after it presses the button
 * that answers it. The order matters, as each answer belongs to the view opened just before. The
 * first three views come from the native side, the last from the service layer's own interface.
 */
using ZandrelSDK;
using static Quenvar.Playthrough.ScriptSteps;

namespace Quenvar.Playthrough;

/// <summary>All that the service layer can put before the game, one after the other.</summary>
static class ServerDialogScript
{
    const string Terms = "Play as long as you like, but not instead of sleeping. Be kind to customers, also to those who bring a single sock.";

    /// <summary>
    /// Looked up at each use, so the native side needs to exist only when a step runs, not when the
    /// script is created.
    /// </summary>
    static INativeSide Native => OutsideServices.Current.NativeSide!;

    /// <summary>
    /// The terms are repeated nine times to make a long text. The offline view gets its texts in
    /// one step and is shown in the next.
    /// </summary>
    public static ScriptBot Create() => new(2,
        _ => Native.ShowForceUpdate("Update available", "This version of the game is too old for the server. Please fetch the new one."),
        Tap("Quit"),
        _ => Native.ShowBlockedPopupView("Blocked", "You can't play at the moment.", "Write to us if you think that this is a mistake.", ""),
        Tap("Quit"),
        _ => Native.ShowPopupView("CONTENT", "Our terms", string.Join("\n\n", Enumerable.Repeat(Terms, 9)), "I agree",
            ("Privacy", "https://example.com"), ("Terms of use", "https://example.com")),
        LookOn,
        Tap("I agree"),
        _ =>
            ZandrelUI.Instance.OfflineView.Setup(new(IsOfflinePlayEnabled: false, 2, "NO CONNECTION",
                "Please check your internet connection and try again")),
        _ => OfflinePlay.ShowNetworkOfflineView(),
        LookOn,
        Tap("TryAgain"));
}
