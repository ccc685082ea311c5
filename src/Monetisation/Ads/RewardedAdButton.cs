namespace Quenvar.Monetisation;

/// <summary>
/// Sits on a button that asks for a rewarded ad. While there is none, the button is off and says below its own words when the
/// next one comes. Looks every frame, and nobody else switches the button on.
/// </summary>
public sealed class RewardedAdButton : Component
{
    const float TypeSize = 34, TimeHeight = 48, LabelScaleAboveTime = 0.62f;

    public ButtonParts button = null!;

    /// <summary>The button belongs to an offer that came by itself, which brings its own ad, whatever was watched before.</summary>
    public bool isOffer;

    UiRect _label = null!;
    UiText _time = null!;
    int _shownSeconds = -1;

    protected override void OnCreate()
    {
        _label = button.Icon.Object.Parent!.Find<UiRect>()!;
        _time = Elements.AddText(_label.Object.Parent!, "", Style.OnButton.Sized(TypeSize).Edged(Style.Blue.Lip))
            .AtFoot(4, TimeHeight).Named("NextAd");
    }

    protected override void OnEnable() => Refresh();

    protected override void OnDisable() => Show(isReady: true);

    protected override void OnFrame() => Refresh();

    void Refresh()
    {
        bool isReady = isOffer ? AdsManager.Instance.CanRewardOffer : AdsManager.Instance.CanReward;
        button.Control.IsInteractable = isReady;
        Show(isReady);
        if (isReady) return;
        int seconds = isOffer ? 0 : (int)Math.Ceiling(AdsManager.Instance.RewardedPause.SecondsLeft);
        if (seconds == _shownSeconds) return;
        _shownSeconds = seconds;
        _time.Text = seconds > 0 ? $"{seconds / 60}:{seconds % 60:00}" : "...";
    }

    void Show(bool isReady)
    {
        _label.AnchoredPosition = new(0, isReady ? 0 : TimeHeight / 2);
        _label.Scale = new(isReady ? 1 : LabelScaleAboveTime);
        _time.Object.Active = !isReady;
    }
}
