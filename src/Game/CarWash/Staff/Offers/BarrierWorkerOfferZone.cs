/*
 * Decides when a barrier's worker is offered and carries out the hiring. Resolve leaves the zone
 * hidden if a worker is present, opens it at once if enough cars have passed, and otherwise
 * listens for passing cars. When the count is reached, the worker's walk is queued as an action,
 * and the zone opens on his arrival. Waiting in the zone opens the shared popup, whose claim comes
 * back through SendClaimedEvent and ActivateEffect.
 */
using PlovikStudio.Managers;
using Quenvar.Engine;
using _Game.Scripts.ActionQueueSystem.Interfaces;
using _Game.Scripts.CarWashSystems.CarBarrierSystem;

namespace _Game.Scripts;

/// <summary>Offers a worker for a barrier once enough cars have passed it. The camera shows how he comes; on later visits he waits there already.</summary>
public sealed class BarrierWorkerOfferZone : HireableWorkerZone, IRewardedEffect, IHasActionElement
{
    const string ConfigKey = "barrier_worker", RewardKey = "cw_barrier_worker";
    const float FocusSeconds = 2.5f;
    const int CameraPriority = 7;

    /// <summary>Its name in analytics.</summary>
    public string eventKey = "barrier_worker";

    public HireMeWorker hireMeWorker = null!;

    /// <summary>Where he comes from, and where he waits.</summary>
    public SceneObject workerSpawnPoint = null!, workerWaitPoint = null!;

    CarBarrier _carBarrier = null!;

    public bool IsOpen { get; private set; }
    public ActionElement ActionElement { get; } = new();
    public Component Component => _carBarrier;
    public string ClaimType { get; set; } = "";
    /// <summary>
    /// Costs one ticket both when the config has no entry and when the entry has no amount.
    /// </summary>
    public int TicketCost => GameManager.configs.rewardedTicketCosts.TryGetValue(ConfigKey, out var cost) ? cost.amount ?? 1 : 1;

    string IHasActionElement.Name => "barrier worker offer action";

    RewardedPopup IRewardedEffect.RewardedPopup => Popup;

    static BarrierWorkerPopup Popup => CarWashSceneController.Current.RewardedHandler.barrierWorkerPopup;

    /// <summary>
    /// Reaching the threshold is enough: with a threshold of 10, a count of 9 is not due and 10 is.
    /// </summary>
    bool IsDue => _carBarrier.PassedCarCount >= GameManager.configs.carWashBarrierSpawnThreshold;

    public override void TweenOpen()
    {
        IsOpen = true;
        base.TweenOpen();
        // Sent for every opening, so a worker who already waits on a later visit counts as shown
        // again.
        Send("null", "show");
    }

    public override void TweenClosed()
    {
        IsOpen = false;
        base.TweenClosed();
    }

    /// <summary>He is hired.</summary>
    public void ActivateEffect()
    {
        SoundManager.Instance.PlaySound(SoundType.WorkerFit);
        GameManager.Instance.ActivityTracker.RecordRewarded(RewardKey, 1);
        // The barrier learns of its worker before the one who waved is hidden and the zone closes.
        _carBarrier.OnWorkerClaimed();
        hireMeWorker.Object.Active = false;
        TweenClosed();
    }

    public void SendClaimedEvent() => Send(ClaimType, "no_level");

    public void SendSkipEvent() => Send("null", "skip");

    protected override void Resolve(IHasHireableWorkerZone owner)
    {
        base.Resolve(owner);
        onZoneExit.Add(() => Popup.Close());
        // The owner has to be a CarBarrier; any other kind makes this cast throw.
        _carBarrier = (CarBarrier)owner;
        ActionElement.ResolveDependencies(this, SceneController.Instance.actionQueueHandler);
        // The base has hidden the zone by now, so returning here leaves it hidden.
        if (_carBarrier.IsWorkerPresent) return;
        if (!IsDue)
        {
            _carBarrier.OnCustomerPassed += OnCustomerPassed;
            return;
        }
        hireMeWorker.SetToWaitingOnZone(workerWaitPoint);
        TweenOpen();
    }

    protected override void OnZoneWaitComplete() => Popup.Open(this);

    void OnCustomerPassed()
    {
        if (_carBarrier.IsWorkerPresent || !IsDue) return;
        // Taken off before queuing, so that further cars do not queue the walk again.
        _carBarrier.OnCustomerPassed -= OnCustomerPassed;
        ActionElement.EnlistToActionQueue(null, ShowWorker, null);
    }

    /// <summary>Somebody else may have got the job while this waited for its turn.</summary>
    void ShowWorker()
    {
        // Both ways through end in CompleteAction, so that the turn in the queue is given up even
        // when nobody walks.
        if (_carBarrier.IsWorkerPresent)
        {
            ActionElement.CompleteAction();
            return;
        }
        hireMeWorker.MoveToZone(workerSpawnPoint, workerWaitPoint, () =>
        {
            TweenOpen();
            ActionElement.CompleteAction();
        });
        GameManager.Instance.CameraHandler.ShowObject(hireMeWorker.Object, FocusSeconds, CameraPriority);
    }

    void Send(string type, string outcome) =>
        AnalyticsManager.Instance.SendSplitEvent(SceneController.Instance.SceneEventCategory, eventKey, "offer", type, outcome);
}

/// <summary>One popup for the workers of all barriers.</summary>
public sealed class BarrierWorkerPopup : RewardedPopup
{
    public void Open(BarrierWorkerOfferZone offer)
    {
        // Set before opening, because the popup is shared and would otherwise show the cost of the
        // previous barrier and pay out to it.
        SetRewardedEffect(offer);
        Open();
        SoundManager.Instance.PlaySound(SoundType.WorkerPopup);
    }
}
