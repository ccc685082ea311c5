namespace PlovikStudio.ArcadeIdleSystem.Zones.Abstracts;

/// <summary>
/// Base of zones that pull whoever lets go of the stick to their middle and count how long he stands.
/// Their owner resolves them once and opens and closes them.
/// </summary>
public abstract class SnapZone<T> : Zone where T : IZoneResolver
{
    const float TweenSeconds = 0.55f, TurnEasing = 6, MoveEasing = 10;

    public UiImage fillImage = null!;
    public Collider zoneCollider = null!;

    /// <summary>Whether the zone pulls anybody at all.</summary>
    public bool canSnap = true;

    public bool isSnapped;

    bool _isInside;
    Routine? _pull;

    /// <summary>Gives the zone what it serves. Called once by the owner.</summary>
    public void ResolveDependencies(T resolver)
    {
        Resolve(resolver);
        onZoneAction.Add(OnZoneAction);
        onZoneEnter.Add(OnZoneEnter);
        onZoneExit.Add(OnZoneExit);
        onZoneWaitComplete.Add(OnZoneWaitComplete);
    }

    public override void Reset()
    {
        base.Reset();
        fillImage.FillShare = 0;
        _isInside = isSnapped = false;
        zoneCollider.Enabled = true;
    }

    /// <summary>Shows or hides the zone at once.</summary>
    public void SetOpen(bool isOpen)
    {
        Tweens.Kill(Object);
        Object.LocalScale = Vector3.One;
        Object.Active = isOpen;
    }

    public virtual void TweenOpen()
    {
        SetOpen(true);
        this.ScaleTo(1, TweenSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
    }

    public virtual void TweenClosed()
    {
        fillImage.FillShare = 0;
        Tweens.Kill(Object);
        this.ScaleTo(0, TweenSeconds).Ease(Ease.InBack).OnComplete(() =>
        {
            Object.Active = false;
            Reset();
        });
    }

    public void OnZoneEnter()
    {
        fillImage.Object.Active = _isInside = true;
        if (!canSnap || isSnapped) return;
        isSnapped = true;
        _pull = StartRoutine(Pull());
    }

    public void OnZoneExit()
    {
        _isInside = isSnapped = false;
        StopRoutine(_pull);
        fillImage.FillShare = 0;
        fillImage.Object.Active = false;
    }

    public void OnZoneAction(float progress) => fillImage.FillShare = progress;

    /// <summary>Pulls whoever stands in the zone one step further to its middle.</summary>
    public void SnapTick()
    {
        var body = zoneInteractor!.Transform;
        body.Rotation = Quaternion.Lerp(body.Rotation, Rotation, MathF.Min(1, Clock.Delta * TurnEasing));
        var middle = Position with { Y = body.Position.Y };
        zoneInteractor.MoveTowardsZone(Vector3.Lerp(body.Position, middle, Math.Clamp(Clock.Delta * MoveEasing, 0, 1)));
    }

    /// <summary>Called when somebody has stood long enough in the zone.</summary>
    protected abstract void OnZoneWaitComplete();

    protected abstract void Resolve(T resolver);

    IEnumerator Pull()
    {
        while (_isInside && zoneInteractor.IsAlive())
        {
            if (zoneInteractor.IsSnappable) SnapTick();
            yield return null;
        }
        isSnapped = false;
    }
}
