using IAPProduct = ZandrelSDK.DataModels.IAPProduct;

namespace _Game.Scripts;

/// <summary>The shop's card of the boost that makes all workers better for good.</summary>
public sealed class WorkerBoostOffer : IAPOffer, IParentCloser
{
    public static event Action? onWorkerBoostBought;

    static WorkerBoostOffer() => Statics.OnReset(() => onWorkerBoostBought = null);

    public bool IsClosed => WorkerSpeedBoostSystem.WorkerBoostHandler.IsWorkerBoostBought;

    public static void InvokeOnWorkerBoostBought() => onWorkerBoostBought.Raise();

    protected override void OnBuySucceed(IAPProduct product)
    {
        base.OnBuySucceed(product);
        shop.Leave();
        onWorkerBoostBought.Raise();
    }
}
