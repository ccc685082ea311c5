using _Game.Scripts.CarWashSystems.CarBarrierSystem;

namespace _Game.Scripts;

/// <summary>
/// The pack with workers for all barriers. The card or window that sold it grants it, with its money and tickets. Whoever leaves while the camera
/// shows the workers finds the rest at work when he comes back.
/// </summary>
public sealed class StarterPack : PurchaseFulfilment
{
    const float FocusSeconds = 1;
    const int QueuePriority = 1;

    public CarBarrier[] barriers = [];

    protected override string ActionName => $"{Name}start ofer action";

    public override void OnPurchaseSucceed() { }

    public void BuyWorkers() => StartRoutine(PresentWorkers());

    protected override void OnDisable() => offerPrize.onPrizeGranted -= BuyWorkers;

    protected override void OnStart()
    {
        ListenPurchases();
        offerPrize.onPrizeGranted += BuyWorkers;
        if (!offerPrize.IsOwned) return;
        foreach (var barrier in barriers)
            if (!barrier.IsWorkerPresent) barrier.MakeBarrierAutomated();
    }

    /// <summary>Shows the new workers. Nobody looks at barriers that are still closed.</summary>
    IEnumerator PresentWorkers()
    {
        foreach (var barrier in barriers)
            if (!barrier.IsWorkerPresent && !barrier.Object.IsActiveInScene) barrier.MakeBarrierAutomated();
        foreach (var barrier in barriers)
            if (!barrier.IsWorkerPresent) yield return Present(barrier.Object, FocusSeconds, QueuePriority, () => PutWorkerAt(barrier));
    }

    static void PutWorkerAt(CarBarrier barrier)
    {
        SoundManager.Instance.PlaySound(SoundType.ButtonBuy);
        if (barrier.barrierWorkerOfferZone.IsOpen) barrier.barrierWorkerOfferZone.OnWorkerClaimed();
        else if (!barrier.IsWorkerPresent) barrier.MakeBarrierAutomated();
    }
}
