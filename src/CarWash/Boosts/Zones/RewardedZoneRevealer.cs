using _Game.Scripts.ActionQueueSystem.Interfaces;

namespace _Game.Scripts;

/// <summary>
/// Lets a boost come and go: first some time after its building was bought, shown by the camera, then again and again.
/// Owned and resolved by the boost, on which its timers run.
/// </summary>
public sealed class RewardedZoneRevealer : IHasActionElement
{
    /// <summary>A boost that is held off falls back to this share of its pause, so that the last bit runs when it is free again.</summary>
    const float HeldShare = 0.9f;

    const float FocusSeconds = 1.6f;
    const int CameraPriority = 8;

    /// <summary>Whether time counts towards the end of the boost's stay on the floor.</summary>
    public bool canCountToUnreveal = true;

    CarwashRewarded _carwashRewarded = null!;

    /// <summary>Runs while the boost lies on the floor, and takes it away in the end.</summary>
    Routine? _revealedTimer;

    /// <summary>Runs until the boost comes. Also stays set while the boost waits for the camera.</summary>
    Routine? _hiddenTimer;

    public ActionElement ActionElement { get; } = new();
    public Component Component => _carwashRewarded;
    public string Name => $"{Container.eventKey} rewarded offer action";

    /// <summary>Whether the building that brings the boost is bought, or the player has cards for it.</summary>
    public bool CanBeRevealed { get; private set; }

    CarwashRewardedContainer Container => _carwashRewarded.RewardedContainer;

    /// <summary>Whether the boost has to wait: something gives the same for longer, or enough others lie on the floor.</summary>
    bool IsHeld => _carwashRewarded.IsBlocked || _carwashRewarded.RewardedHandler.IsActiveZoneLimitReached;

    /// <summary>Whether the player reads what the boost does, or has just taken it.</summary>
    bool IsWanted => !canCountToUnreveal || _carwashRewarded.RewardedPopup.IsOpen || _carwashRewarded.RewardedZone.IsPlayerSnapped;

    public void Resolve(CarwashRewarded carwashRewarded)
    {
        _carwashRewarded = carwashRewarded;
        ActionElement.ResolveDependencies(this, SceneController.Instance.actionQueueHandler);
        if (BuildingUniqueKeyConnection.IsBuildingUnlocked(Container.spawnEvent))
        {
            Admit();
            return;
        }
        BuildingEvents.onBuildingUnlocked += OnBuildingUnlocked;
        SceneManager.WhenLeft(_ => BuildingEvents.onBuildingUnlocked -= OnBuildingUnlocked);
    }

    /// <summary>Lets the boost come from now on, after its pause.</summary>
    public void Admit()
    {
        CanBeRevealed = true;
        StartZoneRevealTimer();
    }

    /// <summary>Starts the pause after which the boost comes again, if it takes part at all.</summary>
    public void StartZoneRevealTimer()
    {
        if (_carwashRewarded.IsActive) StartRevealTimer();
    }

    /// <summary>Starts that pause, whatever the configuration says.</summary>
    public void StartRevealTimer() => _hiddenTimer ??= _carwashRewarded.StartRoutine(RevealAfterPause());

    /// <summary>Starts the time after which the boost goes.</summary>
    public void StartZoneUnrevealTimer() => _revealedTimer ??= _carwashRewarded.StartRoutine(HideAfterStay());

    /// <summary>Lets the boost come at once, unless it is there already.</summary>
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

    IEnumerator WaitForFirstReveal()
    {
        yield return Wait.Seconds(Container.firstRevealDelay);
        if (!_carwashRewarded.IsBlocked) ActionElement.EnlistToActionQueue(RevealWithCamera);
        else ComeLater();
    }

    /// <summary>Shows the boost for the first time, in its turn at the camera. It may have come or been blocked while it waited for that.</summary>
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
        _carwashRewarded.RewardedHandler.cameras.ShowObject(
            _carwashRewarded.RewardedZone.Transform, FocusSeconds, CameraPriority,
            onComplete: ActionElement.CompleteAction, isUnasked: true);
    }

    void ComeLater()
    {
        _hiddenTimer = null;
        StartZoneRevealTimer();
    }

    /// <summary>
    /// Waits for the boost's pause, and then lets it come. One that is held off still needs a last bit of its pause afterwards,
    /// so that boosts don't come all at once.
    /// </summary>
    IEnumerator RevealAfterPause()
    {
        float passedSeconds = 0;
        do
        {
            if (IsHeld) passedSeconds = MathF.Min(passedSeconds, HeldShare * Container.inactiveZoneDuration);
            else passedSeconds += Clock.Delta;
            yield return null;
        }
        while (IsHeld || passedSeconds < Container.inactiveZoneDuration);
        _hiddenTimer = null;
        _carwashRewarded.RevealZone();
    }

    /// <summary>Takes the boost away when its time is over.</summary>
    IEnumerator HideAfterStay()
    {
        float passedSeconds = 0;
        while (IsWanted || passedSeconds < Container.activeZoneDuration || !StandingOffer.IsLeftAlone(_carwashRewarded.RewardedZone.Transform))
        {
            if (!IsWanted) passedSeconds += Clock.Delta;
            yield return null;
        }
        _revealedTimer = null;
        _carwashRewarded.DeactivateZone();
        StartRevealTimer();
        _carwashRewarded.SendPassEvent();
    }
}
