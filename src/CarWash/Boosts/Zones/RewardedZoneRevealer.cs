using _Game.Scripts.ActionQueueSystem.Interfaces;

namespace _Game.Scripts;

/// <summary>
/// Lets a boost come and go: first some time after its building was bought, shown by the camera, then again and again. Owned and resolved by the
/// boost, on which its timers run.
/// </summary>
public sealed class RewardedZoneRevealer : IHasActionElement
{
    /// <summary>Who is held off falls back to this share of the time that he has to wait.</summary>
    const float HeldShare = 0.9f;

    const float FocusSeconds = 1.6f;
    const int CameraPriority = 8;

    /// <summary>Whether the time that the boost stays runs.</summary>
    public bool canCountToUnreveal = true;

    CarwashRewarded _carwashRewarded = null!;

    /// <summary>Runs while the boost lies on the floor.</summary>
    Routine? _revealedTimer;

    /// <summary>Runs until the boost comes. It also stays set while the camera is awaited.</summary>
    Routine? _hiddenTimer;

    public ActionElement ActionElement { get; } = new();
    public Component Component => _carwashRewarded;
    public string Name => $"{Container.eventKey} rewarded offer action";

    /// <summary>Its building is bought.</summary>
    public bool CanBeRevealed { get; private set; }

    CarwashRewardedContainer Container => _carwashRewarded.RewardedContainer;

    /// <summary>Something gives the same for longer, or enough lies about.</summary>
    bool IsHeld => _carwashRewarded.IsBlocked || _carwashRewarded.RewardedHandler.IsActiveZoneLimitReached;

    public void Resolve(CarwashRewarded carwashRewarded)
    {
        _carwashRewarded = carwashRewarded;
        ActionElement.ResolveDependencies(this, SceneController.Instance.actionQueueHandler);
        if (BuildingUniqueKeyConnection.IsBuildingUnlocked(Container.spawnEvent))
        {
            CanBeRevealed = true;
            StartZoneRevealTimer();
            return;
        }
        BuildingEvents.onBuildingUnlocked += OnBuildingUnlocked;
        SceneManager.onSceneChangeStarted += OnSceneChangeStarted;
    }

    /// <summary>Lets the boost come again after its pause.</summary>
    public void StartZoneRevealTimer()
    {
        if (_carwashRewarded.IsActive) StartRevealTimer();
    }

    public void StartRevealTimer() => _hiddenTimer ??= _carwashRewarded.StartRoutine(WaitHidden());

    /// <summary>Lets the boost go after its time.</summary>
    public void StartZoneUnrevealTimer() => _revealedTimer ??= _carwashRewarded.StartRoutine(WaitRevealed());

    /// <summary>Lets the boost come at once, unless it is there.</summary>
    public void RevealZone()
    {
        if (_revealedTimer is not null) return;
        StopWaiting();
        _carwashRewarded.RevealZone();
    }

    public void DeactivateReveal()
    {
        _revealedTimer?.Stop();
        _revealedTimer = null;
    }

    void StopWaiting()
    {
        _hiddenTimer?.Stop();
        _hiddenTimer = null;
    }

    void OnBuildingUnlocked(IBuilding building)
    {
        if (!_carwashRewarded.IsActive || building.BuildingKey != Container.spawnEvent) return;
        CanBeRevealed = true;
        StopWaiting(); // whoever had bought such a thing before has seen it already
        _hiddenTimer = _carwashRewarded.StartRoutine(WaitForFirstReveal());
    }

    void OnSceneChangeStarted(SceneType left)
    {
        BuildingEvents.onBuildingUnlocked -= OnBuildingUnlocked;
        SceneManager.onSceneChangeStarted -= OnSceneChangeStarted;
    }

    IEnumerator WaitForFirstReveal()
    {
        yield return Wait.Seconds(Container.firstRevealDelay);
        if (!_carwashRewarded.IsBlocked) ActionElement.EnlistToActionQueue(null, RevealWithCamera, null);
        else ComeLater();
    }

    /// <summary>It may have been shown or blocked while this waited for its turn.</summary>
    void RevealWithCamera()
    {
        if (_carwashRewarded.IsBlocked) ComeLater();
        else
        {
            _hiddenTimer = null;
            _carwashRewarded.RevealZone();
        }
        if (!_carwashRewarded.IsZoneActive)
        {
            ActionElement.CompleteAction();
            return;
        }
        CameraHandler.Current.ShowObject(
            _carwashRewarded.RewardedZone.Transform, FocusSeconds, CameraPriority, onComplete: ActionElement.CompleteAction);
    }

    void ComeLater()
    {
        _hiddenTimer = null;
        StartZoneRevealTimer();
    }

    /// <summary>
    /// Who has to wait for others or is blocked still needs a last bit of his time afterwards, so that boosts don't come all at once.
    /// </summary>
    IEnumerator WaitHidden()
    {
        float time = 0;
        do
        {
            if (IsHeld) time = MathF.Min(time, HeldShare * Container.inactiveZoneDuration);
            else time += Clock.Delta;
            yield return null;
        }
        while (IsHeld || time < Container.inactiveZoneDuration);
        _hiddenTimer = null;
        _carwashRewarded.RevealZone();
    }

    IEnumerator WaitRevealed()
    {
        float time = 0;
        do
        {
            if (canCountToUnreveal && !_carwashRewarded.RewardedPopup.IsOpen && !_carwashRewarded.RewardedZone.IsPlayerSnapped) time += Clock.Delta;
            yield return null;
        }
        while (time < Container.activeZoneDuration);
        _revealedTimer = null;
        _carwashRewarded.DeactivateZone();
        StartRevealTimer();
        _carwashRewarded.SendPassEvent();
    }
}
