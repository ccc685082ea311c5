/*
 * Ties the offer of a barrier worker to the cars that pass. The base class asks IsDue when it is
 * resolved and, while listening, after each passed customer.
 */
using _Game.Scripts.CarWashSystems.CarBarrierSystem;

namespace _Game.Scripts;

/// <summary>Offers somebody who opens a barrier, once enough cars have passed it.</summary>
public sealed class BarrierWorkerOfferZone : HireableWorkerZone
{
    public CarBarrier carBarrier = null!;
    public ActivityTracker activityTracker = null!;

    protected override string ActionName => "barrier worker offer action";
    public override bool IsTaken => carBarrier.IsWorkerPresent;
    protected override bool IsDue => carBarrier.PassedCarCount >= LaundryRemoteConfig.Current.carWashBarrierSpawnThreshold;

    protected override void HireWorker()
    {
        SoundManager.Instance.PlaySound(SoundType.WorkerFit);
        activityTracker.RecordRewarded(RewardedKeys.BarrierWorkerKey, 1);
        carBarrier.OnWorkerClaimed();
    }

    protected override void Listen(bool isListening)
    {
        // Removing first keeps a repeated Listen(true) from subscribing twice, and does nothing if
        // there was no subscription.
        carBarrier.OnCustomerPassed -= OnChoreCameUp;
        if (isListening) carBarrier.OnCustomerPassed += OnChoreCameUp;
    }
}
