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
    /// The zone takes money or opens a window. Whoever was put there, or stood there before it appeared, has to make a step first. Where one works
    /// or goes through a door, that doesn't matter.
    /// </summary>
    public bool isOffer;

    public IZoneInteractor? ZoneInteractor => zoneInteractor;
    public bool IsReady => isReady;

    /// <summary>Whoever is in the zone hasn't come for what it offers, and is asked for nothing until he makes a step.</summary>
    public bool IsIgnoringVisitor { get; private set; }

    /// <summary>Whether standing in the zone can bring about anything now. Where money is taken, the player needs some.</summary>
    protected virtual bool HasUse => true;

    public virtual void Reset()
    {
        isReady = false;
        isEntered = false;
        IsIgnoringVisitor = false;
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
        if (IsIgnoringVisitor) OnTriggerEnter(other);
        if (IsIgnoringVisitor || !IsInteractor(other, out var interactor)) return;
        // Whoever reads a window hasn't come for what is offered beside it.
        if (isOffer && !isReady && Ui.HasWindow) Ignore();
        else if (interactor.IsMoving)
        {
            // A window that was closed stays closed until somebody comes back to it.
            isReady &= isOffer;
            ReportProgress();
        }
        else if (!isReady && HasTime(interactor)) Count();
    }

    /// <summary>
    /// Whether standing counts, which all zones see alike: not for somebody who does, reads or is shown something else meanwhile.
    /// </summary>
    protected static bool HasTime(IZoneInteractor interactor) => !interactor.IsBusy && !Ui.HasWindow;

    /// <summary>Whether somebody who gets into the zone hasn't come for what it offers.</summary>
    bool Ignores(IZoneInteractor interactor) => !HasUse || (isOffer && !interactor.IsMoving);

    protected override void OnTriggerExit(Collider other)
    {
        if (!IsInteractor(other, out _)) return;
        if (IsIgnoringVisitor) Reset();
        else Leave();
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

    /// <summary>Lets go of whoever is in the zone until he comes for it again.</summary>
    protected void Ignore()
    {
        if (IsIgnoringVisitor) return;
        Leave();
        IsIgnoringVisitor = true;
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
