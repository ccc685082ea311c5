namespace _Game.Scripts;

/// <summary>
/// The mystery box as a button on the screen that counts down to the next one.
/// Started by the laundry's offers; there from the end of the first tutorial on.
/// </summary>
public sealed class MysteryTimer : Component
{
    public UiText durationText = null!;
    public UiButton button = null!;
    public SceneObject content = null!;

    /// <summary>Opens the mystery box.</summary>
    [Unwired("Comes with the laundry, the button with the screen.")]
    public Action open = null!;

    float _leftSeconds;
    int _shownSeconds;
    Tween _countdown;

    /// <summary>Starts the countdown to the next mystery box, in seconds of game time.</summary>
    public void StartTimer(float seconds)
    {
        _countdown.Kill();
        button.IsInteractable = false;
        _leftSeconds = seconds;
        _shownSeconds = -1;
        _countdown = Tween.To(this, static it => it._leftSeconds, static (it, left) => it.ShowTimeLeft(left), 0f, seconds).Ease(Ease.Linear)
            .OnComplete(() => button.IsInteractable = true);
    }

    public void OnOnboardingDone() => Show(true);

    public void OnButtonClicked() => open();

    protected override void OnCreate()
    {
        if (LaundryRemoteConfig.Current.mysteryRewardShowingState == RewardShowingStates.World) Scenes.Destroy(Object);
        else Show(PersistManager.Instance.IsOnboardingDone);
    }

    protected override void OnDestroy() => _countdown.Kill();

    void ShowTimeLeft(float left)
    {
        _leftSeconds = left;
        if (left <= 0) durationText.Text = "GET";
        else if (_shownSeconds != (int)left) durationText.Text = left.GetCountdownAsTimeFormat();
        _shownSeconds = (int)left;
    }

    void Show(bool isShown)
    {
        content.Active = isShown;
        button.Rect.Height = isShown ? ButtonCorners.ButtonHeight : 0;
        MenuManager.Instance.RefreshButtons();
    }
}
