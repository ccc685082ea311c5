using System.Diagnostics.CodeAnalysis;

namespace PlovikStudio.ArcadeIdleSystem.Zones;

/// <summary>
/// A place on the floor that counts how long somebody stands still in it. Hears its own contacts, once a physics step; whoever owns the
/// zone listens to its events. Moving pauses the count, leaving loses it.
/// </summary>
public class Zone : Component
{
    public IZoneInteractor? zoneInteractor;

    /// <summary>Seconds of standing still until the zone is ready.</summary>
    public float actionStartDuration;

    /// <summary>Raised with the share of the time that has passed; the last report before the zone is ready may be a little over 1.</summary>
    public readonly WiredEvent<float> onZoneAction = new();

    public readonly WiredEvent onZoneWaitComplete = new(), onZoneEnter = new(), onZoneExit = new();

    public float timer;
    public float progress;

    /// <summary>Somebody has stood long enough in the zone and not moved since.</summary>
    public bool isReady;

    public bool isEntered;

    /// <summary>
    /// What one gets here as a whole or not at all. As long as all of it is too dear, nothing happens to whoever stands here: the sign tells him why.
    /// </summary>
    public List<IForSale> wholeOffers = [];

    public IZoneInteractor? ZoneInteractor => zoneInteractor;
    public bool IsReady => isReady;

    /// <summary>Whoever is in the zone didn't come by himself, and asks for nothing until he has left and come back.</summary>
    public bool IsIgnoringVisitor { get; private set; }

    /// <summary>Standing in the zone doesn't count at the moment.</summary>
    protected virtual bool IsCountingPaused => false;

    /// <summary>Something is sold as a whole here, but nothing that one could pay or have for free.</summary>
    protected bool IsTooDear
    {
        get
        {
            bool hasPrice = false;
            foreach (var offer in wholeOffers)
            {
                if (!offer.IsAlive() || !offer.IsOffered) continue;
                if (offer.CanPay || offer.IsFree) return false;
                hasPrice |= offer.Price is not null;
            }
            return hasPrice;
        }
    }

    /// <summary>
    /// A window opens in the zone. It does so only for whoever walks in: not for somebody whom the game puts there, nor for somebody around whom the
    /// zone appears.
    /// </summary>
    protected virtual bool OpensWindow => false;

    public virtual void Reset()
    {
        isReady = false;
        isEntered = false;
        timer = 0;
        progress = 0;
    }

    public virtual void HideZone(SceneObject zone) => zone.Active = false;

    /// <summary>Lets a closed part of the zone pop up; an open one stays as it is.</summary>
    public void TweenZoneOpen(SceneObject part, float seconds)
    {
        var authored = AuthoredPose.GetOrAdd(part);
        if (part.Active && !authored.IsClosing) return;
        SetZoneOpen(part);
        part.ScaleTo(authored.Scale, seconds).From(Vector3.Zero).Ease(Ease.OutBack);
    }

    public void TweenZoneClosed(SceneObject part, float seconds)
    {
        var authored = AuthoredPose.GetOrAdd(part);
        if (!part.Active || authored.IsClosing) return;
        Tweens.Kill(part);
        authored.IsClosing = true;
        part.ScaleTo(Vector3.Zero, seconds).Ease(Ease.InOutQuad).OnComplete(() => SetZoneClosed(part));
    }

    public void SetZoneOpen(SceneObject part)
    {
        var authored = AuthoredPose.GetOrAdd(part);
        if (part.Active && !authored.IsClosing) return;
        Tweens.Kill(part);
        authored.IsClosing = false;
        part.LocalScale = authored.Scale;
        part.Active = true;
    }

    public void SetZoneClosed(SceneObject part)
    {
        AuthoredPose.GetOrAdd(part).IsClosing = false;
        part.Active = false;
    }

    /// <summary>Forgets whoever stood in the zone: one that is switched off around somebody hears of no exit.</summary>
    protected override void OnDisable()
    {
        Reset();
        zoneInteractor = null;
        IsIgnoringVisitor = false;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (isEntered || !IsInteractor(other, out var interactor)) return;
        IsIgnoringVisitor = Ignores(interactor);
        if (IsIgnoringVisitor) return;
        zoneInteractor = interactor;
        onZoneEnter.Raise();
        isEntered = true;
        progress = 0;
        onZoneAction.Raise(0);
    }

    protected override void OnTriggerStay(Collider other)
    {
        if (IsIgnoringVisitor || !IsInteractor(other, out var interactor)) return;
        if (interactor.IsMoving)
        {
            isReady = false;
            ReportProgress();
        }
        else if (!isReady && !IsCountingPaused) Count();
    }

    /// <summary>Whether somebody in the zone has to leave and come back before anything happens.</summary>
    protected virtual bool Ignores(IZoneInteractor interactor) => OpensWindow && !interactor.IsMoving;

    protected override void OnTriggerExit(Collider other)
    {
        if (!IsInteractor(other, out _)) return;
        if (!IsIgnoringVisitor) Leave();
        IsIgnoringVisitor = false;
    }

    protected static bool IsInteractor(Collider other, [NotNullWhen(true)] out IZoneInteractor? interactor)
    {
        interactor = other.Find<IZoneInteractor>();
        return interactor.IsAlive();
    }

    protected void Leave()
    {
        Reset();
        onZoneExit.Raise();
        onZoneAction.Raise(0);
        zoneInteractor = null;
    }

    /// <summary>Counts one more step of standing still.</summary>
    protected void Count()
    {
        timer += Clock.Delta;
        ReportProgress();
        if (timer < actionStartDuration) return;
        isReady = true;
        timer = 0;
        progress = 1;
        onZoneWaitComplete.Raise();
        onZoneAction.Raise(1);
    }

    void ReportProgress()
    {
        progress = timer.Remap(0, actionStartDuration, 0, 1);
        onZoneAction.Raise(progress);
    }
}
