namespace Quenvar.Playthrough;

/// <summary>Deals with open windows: reads for a moment, buys what it came for, and closes the window when there is nothing more.</summary>
/// <param name="freeButtons">Names of buttons that cost nothing, which are pressed first.</param>
sealed class PopupShopper(params string[] freeButtons)
{
    const float ReadSeconds = 0.5f;

    double _nextTap;

    public static Popup? OpenWindow => Ui.HasWindow ? Scenes.FindAll<Popup>().Find(popup => popup.state == Popup.State.Showing) : null;

    /// <summary>Clicks the invitation to the tournament away, which dims the screen wherever he is; false if there is none.</summary>
    public static bool Decline(PlayerHands hands)
    {
        var invitation = Ui.HasWindow ? Scenes.FindFirst<TournamentButtonPanel>() : null;
        if (!invitation || !invitation.panel.TakesPointer) return false;
        hands.Stick = default;
        if (!hands.IsTapping) hands.Tap(invitation.panel.Rect.ScreenCentre);
        return true;
    }

    /// <summary>Called in every frame; true when something was pressed.</summary>
    /// <param name="offer">What the player is after.</param>
    public bool Shop(PlayerHands hands, Popup window, AvailableOffer? offer, int money)
    {
        hands.Stick = default;
        if (Clock.RealTime < _nextTap) return false;
        if (Array.Exists(freeButtons, hands.Tap)) return false;
        bool hasWaited = Clock.RealTime < _nextTap + ReadSeconds * 2;
        _nextTap = Clock.RealTime + ReadSeconds;
        if (!hasWaited) return false;
        if (Scenes.FindAll<RewardPopupZone>().Find(zone => zone.popup == window) is var zone && zone && !zone.rewardButton.IsEnabled)
            Log.Error($"{window} came by itself and has nothing for free.");
        var button = offer is not null && offer.Price <= money ? offer.Button : null;
        bool isHere = button && button.FindInParents<Popup>() == window;
        if (!isHere && !window.closeButton) return false; // only what opened it can close it
        if (!isHere) hands.Tap(window.closeButton!.Rect.ScreenCentre);
        else if (Scroll(button!)) _nextTap = 0;
        else if (button!.IsEnabled) hands.Tap(button.Find<UiRect>()!.ScreenCentre);
        return true;
    }

    /// <summary>Turns the wheel until a button can be seen.</summary>
    static bool Scroll(AnimatedButton button)
    {
        var list = button.FindInParents<UiScroll>();
        if (!list) return false;
        float height = list.Rect.FromScreen(button.Find<UiRect>()!.ScreenCentre).Y;
        if (MathF.Abs(height - list.Rect.Area.Centre.Y) < list.Rect.Height / 2) return false;
        list.Progress = list.Progress < 0.5f ? 1 : 0;
        return true;
    }
}
