/*
 * Moves the holder of the tournament's button under the dimming image while that is open, and back
 * once it has faded out. Open notes the holder's parent and sibling index, on which PutButtonBack
 * relies after Close. The button itself slides in only when the fade-in ends.
 */
namespace _Game.Scripts;

/// <summary>
/// Introduces the tournament: dims everything but its button. Opened once by the manager; also hears the button's presses later on.
/// </summary>
public sealed class TournamentButtonPanel : Component, IPanelBase
{
    public readonly WiredEvent onButtonClicked = new();

    /// <summary>Dims the screen.</summary>
    public UiImage panel = null!;

    public float endAlpha = 0.8f, fadeDuration = 1;

    public TournamentButton tournamentButton = null!;

    /// <summary>Hand that points to the tournament's button.</summary>
    public SceneObject onboarding = null!;

    /// <summary>
    /// The first guards Open and Close against repeated calls; the second isn't saved, so a click
    /// is reported once per instance.
    /// </summary>
    bool _isOpened, _hasButtonEverClicked;
    SceneObject? _oldParent;
    int _oldSiblingIndex;

    public void Open()
    {
        if (_isOpened) return;
        // Ends a fade-out still running, so that PutButtonBack runs before the parent is noted
        // below; otherwise the panel would be noted as the old parent.
        Tweens.Complete(panel);
        InputManager.Instance.SetJoystickActive(isActive: false, InstanceId);
        Ui.AddCloser(CloseByKey);
        panel.TakesPointer = true;
        _isOpened = true;
        var holder = tournamentButton.Object.Parent!;
        _oldParent = holder.Parent;
        _oldSiblingIndex = holder.SiblingIndex;
        holder.SetParent(panel.Object);
        panel.FadeTo(endAlpha, fadeDuration).OnComplete(() =>
        {
            tournamentButton.Open();
            onboarding.Active = true;
        });
    }

    public void Close()
    {
        if (!_isOpened) return;
        InputManager.Instance.SetJoystickActive(isActive: true, InstanceId);
        Ui.RemoveCloser(CloseByKey);
        // A fade-in cut short still opens the button and shows the hand, so the hand is hidden
        // only after this.
        Tweens.Complete(panel);
        panel.TakesPointer = false;
        _isOpened = false;
        panel.FadeTo(0, fadeDuration).OnComplete(PutButtonBack);
        onboarding.Active = false;
    }

    /// <summary>Called when the tournament's button is pressed.</summary>
    public void OnButtonClicked()
    {
        if (!_hasButtonEverClicked) AnalyticsManager.Instance.SendTournamentEvent(EventOutcome.Click);
        _hasButtonEverClicked = true;
        InputManager.Instance.SetJoystickActive(isActive: true, InstanceId);
        onButtonClicked.Raise();
    }

    protected override void OnDestroy() => Ui.RemoveCloser(CloseByKey);

    void PutButtonBack()
    {
        var holder = tournamentButton.Object.Parent!;
        holder.SetParent(_oldParent);
        // The index counts among the new parent's children, so it is set last.
        holder.SetSiblingIndex(_oldSiblingIndex);
    }

    bool CloseByKey()
    {
        Close();
        return true;
    }
}
