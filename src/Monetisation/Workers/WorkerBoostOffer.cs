using IAPProduct = ZandrelSDK.DataModels.IAPProduct;

namespace _Game.Scripts;

/// <summary>All workers get better for good.</summary>
public sealed class WorkerBoostOffer : IAPOffer, IParentCloser
{
    public static Action? onWorkerBoostBought;

    static WorkerBoostOffer() => Statics.OnReset(() => onWorkerBoostBought = null);

    public bool IsClosed => WorkerSpeedBoostSystem.WorkerBoostHandler.IsWorkerBoostBought;

    protected override void OnBuySucceed(IAPProduct product)
    {
        base.OnBuySucceed(product);
        shop.Leave();
        onWorkerBoostBought.Raise();
    }
}
