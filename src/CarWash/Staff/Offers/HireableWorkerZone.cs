using _Game.Scripts.ActionQueueSystem.Interfaces;
using _Game.Scripts.CarWashSystems.CarWashUtilities;

namespace _Game.Scripts;

/// <summary>
/// Offers a worker for a chore that has come up often enough. The camera shows how he comes; on later visits he waits there already. Once the job is
/// taken, whoever got it, the offer is gone for good. Whoever has the chore resolves it once.
/// </summary>
public abstract class HireableWorkerZone : SnapZone<IHasHireableWorkerZone>, IPopupResolver, IHasActionElement
{
    /// <summary>Name of the offer in analytics.</summary>
    public string eventKey = "";

    public HireableWorkerPopup hireableWorkerPopup = null!;
    public HireMeWorker hireMeWorker = null!;
    public CameraHandler cameras = null!;

    /// <summary>Where the worker comes from, and where he waits.</summary>
    public SceneObject workerSpawnPoint = null!, workerWaitPoint = null!;

    public bool IsOpen { get; private set; }
    public string EventKey => eventKey;
    public ActionElement ActionElement { get; } = new();

    /// <summary>The scene's controller, on which the camera's visit runs: the zone itself is hidden until the worker has come.</summary>
    public Component Component => SceneController.Instance;

    /// <summary>Whether somebody does the chore already.</summary>
    public abstract bool IsTaken { get; }

    string IHasActionElement.Name => ActionName;

    protected abstract string ActionName { get; }

    /// <summary>Seconds for which the camera looks at the worker.</summary>
    protected virtual float FocusSeconds => 2.5f;

    /// <summary>Whether the chore has come up often enough for the offer.</summary>
    protected abstract bool IsDue { get; }

    public override void TweenOpen()
    {
        IsOpen = true;
        base.TweenOpen();
        CarWashReports.SendOfferShown(eventKey);
    }

    public override void TweenClosed()
    {
        IsOpen = false;
        base.TweenClosed();
    }

    /// <summary>Called when the worker was hired, which was paid for.</summary>
    public void OnWorkerClaimed()
    {
        HireWorker();
        Withdraw();
    }

    protected abstract void HireWorker();

    /// <summary>Begins to listen for the chore, or stops that.</summary>
    protected abstract void Listen(bool isListening);

    protected override void Resolve(IHasHireableWorkerZone owner)
    {
        canSnap = false;
        onZoneExit.Add(hireableWorkerPopup.Close);
        ActionElement.ResolveDependencies(this, SceneController.Instance.actionQueueHandler);
        hireableWorkerPopup.ResolveDependencies(this);
        HideZone(Object);
        if (IsTaken) return;
        if (!IsDue)
        {
            Listen(true);
            return;
        }
        hireMeWorker.SetToWaitingOnZone(workerWaitPoint);
        TweenOpen();
    }

    /// <summary>Called when the chore has come up once more.</summary>
    protected void OnChoreCameUp()
    {
        if (!IsTaken && !IsDue) return;
        Listen(false);
        if (!IsTaken) ActionElement.EnlistToActionQueue(ShowWorker);
    }

    protected override void OnZoneWaitComplete()
    {
        if (IsTaken) Withdraw();
        else hireableWorkerPopup.Open();
    }

    /// <summary>Shows how the worker comes. The job may have been taken while this waited for its turn, and again while he was on his way.</summary>
    void ShowWorker()
    {
        if (IsTaken)
        {
            ActionElement.CompleteAction();
            return;
        }
        hireMeWorker.onReachedZone += OnWorkerReachedZone;
        hireMeWorker.MoveToZone(workerSpawnPoint, workerWaitPoint);
        cameras.ShowObject(hireMeWorker.Object, FocusSeconds, isUnasked: true);
    }

    void OnWorkerReachedZone()
    {
        hireMeWorker.onReachedZone -= OnWorkerReachedZone;
        if (IsTaken) Withdraw();
        else TweenOpen();
        ActionElement.CompleteAction();
    }

    void Withdraw()
    {
        Listen(false);
        hireMeWorker.Object.Active = false;
        if (IsOpen) TweenClosed();
    }
}
