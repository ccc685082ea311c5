namespace Quenvar.Monetisation;

/// <summary>
/// An ad break from its announcement to the thank-you, while the game all but stands still. Whatever becomes of it, the player gets the game back.
/// Owned by the ads manager, which begins it.
/// </summary>
sealed class RunningAdBreak(AdsManager ads, Action onOver)
{
    /// <summary>How slowly the game goes on during a break, and after how many seconds it ends at the latest, whatever the service does.</summary>
    const float BreakTimeScale = 0.01f, MaxBreakSeconds = 3;

    const float ClaimDelay = 0.5f, DetergentClaimDelay = 1;

    bool _holdsGame;
    Routine? _timeLimit;

    static AdBreakPopupCondition Condition => LaundryRemoteConfig.Current.adBreakPopupCondition;

    AdBreaker AnnouncementScreen => ads.adBreakContainers[Condition];

    /// <summary>From the announcement on until the player has the game back.</summary>
    public bool IsRunning { get; private set; }

    public void Begin()
    {
        IsRunning = true;
        ads.StartRoutine(Show());
    }

    /// <summary>Shows the break's screen, the break, and a thank-you once time runs again.</summary>
    IEnumerator Show()
    {
        yield return AnnouncementScreen.Show();
        InputManager.Instance.ResetAxis();
        InputManager.Instance.SetJoystickActive(isActive: false, ads.InstanceId);
        GamePause.SlowDown(BreakTimeScale);
        _holdsGame = true;
        if (Condition == AdBreakPopupCondition.NewPicture) MenuManager.Instance.DetergentClaimPopup.ShowMainThread(DetergentClaimDelay);
        else MenuManager.Instance.ClaimPopup.ShowMainThread(ClaimDelay);
        LimitTime();
        ads.DisplayInterstitialAd(_ => End());
    }

    /// <summary>Ends the break and gives the game back. Does nothing the second time.</summary>
    void End()
    {
        if (!_holdsGame) return;
        _holdsGame = IsRunning = false;
        onOver();
        AnnouncementScreen.Hide();
        // Whoever pauses the game meanwhile keeps it paused.
        if (Clock.TimeScale == BreakTimeScale) GamePause.GoOn();
        InputManager.Instance.SetJoystickActive(isActive: true, ads.InstanceId);
    }

    /// <summary>Ends the break after a while, so that no service can hold the game, whatever happens to it.</summary>
    void LimitTime()
    {
        _timeLimit?.Stop();
        _timeLimit = ads.StartRoutine(CoroutineExecuter.Cor(MaxBreakSeconds, () =>
        {
            if (!_holdsGame) return;
            AnalyticsManager.Instance.SendEvent("bug:interstitial:global:time_scale");
            End();
        }));
    }
}
