namespace PlovikStudio.ArcadeIdleSystem.Zones;

/// <summary>
/// Puts whoever stops in it into a pose, such as before a door, and is ready at once, at every stop. Hears its own contacts, once a physics step.
/// </summary>
public sealed class SnapZone : Zone
{
    /// <summary>Ids of the tweens that turn and move the body, shared by all snap zones: with one player, one snap runs at a time.</summary>
    const int TurnTweenId = 712, SlideTweenId = 713;

    const float UnlockDelay = 2;

    /// <summary>Marks where the body shall stand and which way it shall face; not seen in the game.</summary>
    public SceneObject directionObject = null!;

    public float rotateDuration = 0.2f;

    /// <summary>The zone ignores everybody for a while after it was switched on, so that an arriving player can leave.</summary>
    public bool unlockDelayed;

    public Action? onSnapped, onUnSnapped;

    bool _isLocked, _isSnapped;

    protected override void OnEnable()
    {
        _isLocked = unlockDelayed;
        if (unlockDelayed) CoroutineExecuter.InvokeDelayedInGame(this, UnlockDelay, () => _isLocked = false);
        directionObject.Active = false;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Release();
    }

    protected override void OnTriggerStay(Collider other)
    {
        if (_isLocked || !IsInteractor(other, out var interactor)) return;
        bool isStanding = !interactor.IsMoving;
        if (isStanding == _isSnapped || (isStanding && !HasTime(interactor))) return;
        _isSnapped = isStanding;
        if (isStanding) Snap(interactor);
        else
        {
            StopTweens();
            onUnSnapped.Raise();
        }
    }

    protected override void OnTriggerExit(Collider other)
    {
        base.OnTriggerExit(other);
        if (IsInteractor(other, out _)) Release();
    }

    void Release()
    {
        if (_isSnapped) StopTweens();
        _isSnapped = false;
    }

    static void StopTweens()
    {
        Tweens.Kill(TurnTweenId);
        Tweens.Kill(SlideTweenId);
    }

    /// <summary>Leads the body into its pose. The slide goes through its own movement, or its next step would start from the old place.</summary>
    void Snap(IZoneInteractor interactor)
    {
        onZoneWaitComplete.Raise();
        var body = interactor.Transform;
        body.RotateTo(directionObject.Rotation, rotateDuration).Id(TurnTweenId).OnComplete(() => onSnapped.Raise());
        var goal = directionObject.Position with { Y = body.Position.Y };
        Tween.To(body, () => body.Position, interactor.MoveTowardsZone, goal, rotateDuration).Id(SlideTweenId);
    }
}
