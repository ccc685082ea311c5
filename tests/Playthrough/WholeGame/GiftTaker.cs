namespace Quenvar.Playthrough;

/// <summary>Takes the gift of the day as soon as the laundry's button marks it.</summary>
/// <param name="note">Hears of each one.</param>
sealed class GiftTaker(Action<string, string> note)
{
    const float SecondsBetweenTaps = 1.5f;

    double _nextTapTime;

    /// <summary>There is something to take, or the window is still open.</summary>
    public bool IsWanted { get; private set; }

    static DailyRewardController Window => Scenes.FindFirst<DailyRewardController>()!;

    /// <summary>Called now and then.</summary>
    public void CheckForGift() =>
        IsWanted = Window.panelFader.panel.Active || !PopupShopper.OpenWindow && HasGift && Scenes.FindByName("DailyRewardButton");

    static bool HasGift => Scenes.FindFirst<DailyRewardExclamationAnimator>() is var mark && mark && mark.questionMark.IsActiveInScene;

    public void Take(PlayerHands hands)
    {
        hands.Stick = default;
        if (Clock.RealTime < _nextTapTime) return;
        _nextTapTime = Clock.RealTime + SecondsBetweenTaps;
        if (!Window.panelFader.panel.Active) hands.Tap("DailyRewardButton");
        else if (DailyRewardController.IsReady)
        {
            hands.Tap("TakeGift");
            note($"gift_{PersistManager.Instance.ClaimedRewardCount + 1}", "claimed");
        }
        else
        {
            Window.Close();
            IsWanted = false;
        }
    }
}
