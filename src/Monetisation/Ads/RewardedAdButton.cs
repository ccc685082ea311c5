namespace Quenvar.Monetisation;

/// <summary>
/// Sits on a button that is always there and asks for a rewarded ad. While there is none, the button is off and says when the next one comes. Looks
/// every frame, and nobody else switches the button.
/// </summary>
public sealed class RewardedAdButton : Component
{
    const float TypeSize = 40;

    public ButtonParts button = null!;

    SceneObject _label = null!;
    UiText _time = null!;
    int _shownSeconds = -1;

    protected override void OnCreate()
    {
        _label = button.Icon.Object.Parent!;
        _time = Elements.AddText(_label.Parent!, "", Style.OnButton.Sized(TypeSize).Edged(Style.Blue.Lip)).Fill().Named("NextAd");
    }

    protected override void OnEnable() => Refresh();

    protected override void OnDisable() => Show(isReady: true);

    protected override void OnFrame() => Refresh();

    void Refresh()
    {
        bool isReady = AdsManager.Instance.CanReward;
        button.Control.IsInteractable = isReady;
        Show(isReady);
        if (isReady) return;
        int seconds = (int)Math.Ceiling(AdsManager.Instance.RewardedPause.SecondsLeft);
        if (seconds == _shownSeconds) return;
        _shownSeconds = seconds;
        _time.Text = seconds > 0 ? $"{seconds / 60}:{seconds % 60:00}" : "...";
    }

    void Show(bool isReady)
    {
        _label.Active = isReady;
        _time.Object.Active = !isReady;
    }
}
