namespace _Game.Scripts;

/// <summary>
/// The way to the tournament at the screen's rim. Slides in once there is one; the manager opens it, at first through its dimmed panel.
/// </summary>
public sealed class TournamentButton : Component, IPanelBase
{
    const float NoticeScaleSeconds = 0.2f, NoticeStaySeconds = 2.5f;

    public UiButton button = null!;
    public UiRect rectTransform = null!;
    public float moveDuration = 0.4f;

    /// <summary>Where the button lies while it is hidden and while it is shown, from the middle of its holder.</summary>
    public float closePos, openPos;

    /// <summary>Sign that turns while the tournament service is asked.</summary>
    public SceneObject activator = null!;

    /// <summary>Says that the tournament service doesn't answer.</summary>
    public SceneObject serverNotResponse = null!;

    bool _isOpened;
    Routine? _noticeRoutine;

    public void Open()
    {
        if (_isOpened) return;
        AnalyticsManager.Instance.SendTournamentEvent(EventOutcome.Show);
        Move(isOpened: true, closePos, openPos, Ease.OutBack);
    }

    public void Close()
    {
        if (_isOpened) Move(isOpened: false, openPos, closePos, Ease.InBack);
    }

    public void SetIndicator(bool isWaiting)
    {
        activator.Active = isWaiting;
        button.IsInteractable = !isWaiting;
    }

    public void SetServerNotResponse()
    {
        _noticeRoutine?.Stop();
        _noticeRoutine = StartRoutine(ShowNotice());
    }

    void Move(bool isOpened, float from, float to, Ease ease)
    {
        Tweens.Complete(rectTransform);
        button.IsInteractable = _isOpened = isOpened;
        rectTransform.AnchoredPosition = new(from, 0);
        rectTransform.AnchoredMoveXTo(to, moveDuration).Ease(ease);
    }

    IEnumerator ShowNotice()
    {
        Tweens.Complete(serverNotResponse);
        serverNotResponse.Active = true;
        serverNotResponse.LocalScale = default;
        yield return serverNotResponse.ScaleTo(1, NoticeScaleSeconds).Ease(Ease.OutBack);
        yield return Wait.Seconds(NoticeStaySeconds);
        yield return serverNotResponse.ScaleTo(0, NoticeScaleSeconds).Ease(Ease.InBack);
        serverNotResponse.Active = false;
    }
}
