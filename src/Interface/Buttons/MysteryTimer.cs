namespace _Game.Scripts;

/// <summary>
/// The mystery box as a button on the screen that counts down until the next one has come and can be paid.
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

    /// <summary>Tells in how many seconds the player can pay for a box.</summary>
    [Unwired("Comes with the laundry, the button with the screen.")]
    public Func<float> getSecondsToPayment = null!;

    double _boxTime = double.PositiveInfinity;
    int _shownSeconds = -1;

    /// <summary>Starts the countdown to the next mystery box, in seconds of game time.</summary>
    public void StartTimer(float seconds)
    {
        _boxTime = Clock.GameTime + seconds;
        ShowTimeLeft();
    }

    public void OnOnboardingDone() => Show(true);

    public void OnButtonClicked() => open();

    protected override void OnCreate()
    {
        if (LaundryRemoteConfig.Current.mysteryRewardShowingState == RewardShowingStates.World) Scenes.Destroy(Object);
        else Show(PersistManager.Instance.IsOnboardingDone);
    }

    protected override void OnFrame()
    {
        if (double.IsFinite(_boxTime)) ShowTimeLeft();
    }

    void ShowTimeLeft()
    {
        float left = MathF.Max((float)(_boxTime - Clock.GameTime), getSecondsToPayment());
        int seconds = (int)MathF.Ceiling(MathF.Max(0, left));
        button.IsInteractable = seconds == 0;
        if (seconds == _shownSeconds) return;
        _shownSeconds = seconds;
        durationText.Text = seconds == 0 ? "GET" : ((float)seconds).GetCountdownAsTimeFormat();
    }

    void Show(bool isShown)
    {
        content.Active = isShown;
        button.Rect.Height = isShown ? ButtonCorners.ButtonHeight : 0;
        MenuManager.Instance.RefreshButtons();
    }
}
