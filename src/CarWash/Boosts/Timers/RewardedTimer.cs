namespace _Game.Scripts;

/// <summary>
/// Shows at the left rim how long a boost still works. Taken from the pool by the boost, which lets it slide in and out; makes room for the window in
/// which one dresses, and for films.
/// </summary>
public abstract class RewardedTimer : BoostTimerPanel
{
    const float TransitionSeconds = 0.35f;

    public UiRect rectTransform = null!;

    /// <summary>Place at which the timer is shown, from the upper left.</summary>
    public Vector2 rectPos;

    public UiGroup canvasGroup = null!;

    /// <summary>Fades the rest of the heads-up display. The timer shrinks away with it.</summary>
    public UiFader fader = null!;

    IHasRewardedTimer _boost = null!;

    Vector2 HiddenPlace => rectPos with { X = -rectTransform.Width };

    public static RewardedTimer Spawn(Template<RewardedTimer> template, IHasRewardedTimer boost, SceneObject parent)
    {
        var timer = Pool.Take(template, parent);
        timer._boost = boost;
        timer.ActivateTimer();
        return timer;
    }

    public void DeactivateTimer()
    {
        _boost.OnTimerTick -= UpdateTimer;
        StopTweens();
        rectTransform.AnchoredMoveTo(HiddenPlace, TransitionSeconds);
        canvasGroup.FadeTo(0, TransitionSeconds).OnComplete(() => Pool.Return(this));
    }

    protected override void OnEnable()
    {
        SkinChangePanel.onSkinChangePanelOpened += ScaleDown;
        SkinChangePanel.onSkinChangePanelClosed += ScaleUp;
        fader.onClose.Add(ScaleDown);
        fader.onOpen.Add(ScaleUp);
    }

    protected override void OnDisable()
    {
        SkinChangePanel.onSkinChangePanelOpened -= ScaleDown;
        SkinChangePanel.onSkinChangePanelClosed -= ScaleUp;
        fader.onClose.Remove(ScaleDown);
        fader.onOpen.Remove(ScaleUp);
        StopTweens();
    }

    void ActivateTimer()
    {
        Object.LocalScale = Vector3.One;
        rectTransform.AnchoredMoveTo(rectPos, TransitionSeconds).From(HiddenPlace);
        canvasGroup.FadeTo(1, TransitionSeconds).From(0f);
        _boost.OnTimerTick += UpdateTimer;
    }

    void UpdateTimer()
    {
        fillImage.FillShare = _boost.LeftTime / _boost.RewardTime;
        ShowTime(_boost.LeftTime);
    }

    void ScaleDown() => this.ScaleTo(0, TransitionSeconds);

    void ScaleUp() => this.ScaleTo(1, TransitionSeconds);

    void StopTweens()
    {
        Tweens.Kill(Object);
        Tweens.Kill(rectTransform);
        Tweens.Kill(canvasGroup);
    }
}

/// <summary>Shows how long a potion still works.</summary>
public sealed class PotionRewardedTimer : RewardedTimer;

/// <summary>Shows how long the drone still works.</summary>
public sealed class DroneTimer : RewardedTimer;

/// <summary>Shows how long there are still tips.</summary>
public sealed class DoubleIncomeTimer : RewardedTimer;
