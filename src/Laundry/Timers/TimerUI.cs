namespace _Game.Scripts;

/// <summary>
/// A panel at the rim that shows how long a boost still lasts. It slides in when its owner starts it and out when the time is over; what
/// needs the room meanwhile may push it aside.
/// </summary>
public sealed class TimerUI : BoostTimerPanel
{
    const float SlideSeconds = 0.4f;

    /// <summary>The panel, placed where it is shown. The opposite place, seen from its anchor, is out of sight.</summary>
    public UiRect content = null!;

    public TimerElement timerElement = null!;
    public UiImage iconImage = null!;

    Vector2 _shownPosition;

    /// <summary>Whether the timer counts as shown, also while it is pushed aside.</summary>
    public bool IsVisible { get; private set; }

    public void StartTimer(float seconds, Picture? icon)
    {
        if (icon is not null) iconImage.Picture = icon;
        timerElement.StartTimer(seconds);
        Tweens.Kill(fillImage);
        fillImage.FillShare = 1;
        fillImage.FillTo(0, seconds).Ease(Ease.Linear);
        OnUpdate();
        if (IsVisible) return;
        IsVisible = true;
        Slide(isIn: true);
    }

    /// <summary>Stops the timer, as the boost has ended early.</summary>
    public void StopTimer()
    {
        timerElement.StopTimer();
        OnHide();
    }

    public void OnUpdate() => ShowTime(timerElement.GetCountdownAsFloat());

    public void OnHide()
    {
        if (!IsVisible) return;
        IsVisible = false;
        Slide(isIn: false);
    }

    public void OnSkinChangePanelOpened()
    {
        if (IsVisible) Slide(isIn: false);
    }

    public void OnSkinChangePanelClosed()
    {
        if (IsVisible) Slide(isIn: true);
    }

    protected override void OnCreate()
    {
        _shownPosition = content.AnchoredPosition;
        content.AnchoredPosition = -_shownPosition;
        timerElement.onTimerUpdate.Add(OnUpdate);
        timerElement.onTimerFinished.Add(OnHide);
    }

    protected override void OnDisable() => Tweens.Kill(fillImage);

    void Slide(bool isIn)
    {
        Tweens.Kill(content);
        content.AnchoredMoveTo(isIn ? _shownPosition : -_shownPosition, SlideSeconds).Ease(Ease.InOutBack);
    }
}
