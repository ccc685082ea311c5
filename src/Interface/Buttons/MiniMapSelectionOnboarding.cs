namespace _Game.Scripts.Carpet.MapSelectionOnBoarding;

/// <summary>
/// A hand that points at the button to the town until that is pressed. Belongs to the button, which wires it.
/// If the configuration wants it, all else is dark and the player stands still as long as the button can be pressed.
/// </summary>
public sealed class MiniMapSelectionOnboarding : Component
{
    const string DoneKey = "map_selection_onboarding";
    const float ShowDelay = 3.5f, DarknessShare = 0.92f, FadeSeconds = 0.5f, WaveHeight = 26, WaveSeconds = 0.45f;

    public UiRect onboardingHand = null!;

    /// <summary>Darkens the whole screen.</summary>
    public UiImage overlay = null!;

    /// <summary>Lies above the darkness and holds what stays bright.</summary>
    public SceneObject frontCanvas = null!;

    SceneChangeButton _button = null!;
    SceneObject? _buttonParent;
    Routine? _showing;
    Tween _wave;
    float _handY;
    bool _isStarted;

    static MiniMapSelectionOnboarding() => Statics.OnReset(() => onRequested = null);

    /// <summary>Raised when the player is to be shown the way to the town.</summary>
    public static event Action? onRequested;

    public static bool IsDone => Preferences.GetInt(DoneKey) == 1;

    public static void Request() => onRequested.Raise();

    public void Resolve(SceneChangeButton button)
    {
        _button = button;
        _handY = onboardingHand.AnchoredPosition.Y;
        onRequested += StartOnBoarding;
    }

    protected override void OnDestroy() => onRequested -= StartOnBoarding;

    void StartOnBoarding()
    {
        if (_isStarted) return;
        _isStarted = true;
        _button.onButtonClicked.Add(FinishOnBoarding);
        if (LaundryRemoteConfig.Current.isSceneChangeTutorialOverlay) _showing = StartRoutine(ShowAlone());
        else ShowHand();
    }

    /// <summary>Ends the tutorial with a press on the button. A player who presses before anything is shown hasn't learnt it yet.</summary>
    void FinishOnBoarding()
    {
        _isStarted = false;
        _button.onButtonClicked.Remove(FinishOnBoarding);
        _showing?.Stop();
        if (!onboardingHand.Object.Active) return;
        _wave.Kill();
        onboardingHand.Object.Active = false;
        Preferences.SetInt(DoneKey, 1);
        Preferences.Flush();
        if (_buttonParent != null) Release();
    }

    void ShowHand()
    {
        onboardingHand.Object.Active = true;
        _wave.Kill();
        _wave = onboardingHand.AnchoredMoveYTo(_handY + WaveHeight, WaveSeconds).From(_handY).Ease(Ease.InOutSine)
            .Loops(Tween.EndlessLoops, LoopKind.Yoyo);
    }

    IEnumerator ShowAlone()
    {
        yield return Wait.Seconds(ShowDelay);
        var button = _button.Find<UiButton>()!;
        while (true)
        {
            yield return Wait.Until(() => Ui.CanReach(button));
            Darken();
            yield return Wait.Until(() => !Ui.CanReach(button));
            Release();
        }
    }

    void Darken()
    {
        ShowHand();
        _buttonParent = _button.Object.Parent;
        _button.Object.SetParent(frontCanvas);
        InputManager.Instance.SetJoystickActive(isActive: false, InstanceId);
        overlay.Object.Active = true;
        overlay.Alpha = 0;
        overlay.FadeTo(DarknessShare, FadeSeconds);
    }

    void Release()
    {
        _button.Object.SetParent(_buttonParent);
        _button.Object.SetSiblingIndex(0);
        _buttonParent = null;
        InputManager.Instance.SetJoystickActive(isActive: true, InstanceId);
        overlay.FadeTo(0, FadeSeconds).OnComplete(() => overlay.Object.Active = false);
    }
}
