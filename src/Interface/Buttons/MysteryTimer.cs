namespace _Game.Scripts;

/// <summary>
/// The mystery box as a button on the screen that counts down until the next one has come.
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
        int seconds = (int)Math.Ceiling(Math.Max(0, _boxTime - Clock.GameTime));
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
