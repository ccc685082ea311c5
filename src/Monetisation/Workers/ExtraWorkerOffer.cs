using IAPProduct = ZandrelSDK.DataModels.IAPProduct;

namespace _Game.Scripts;

/// <summary>The shop's card of one more worker of each laundry kind, beyond their limits.</summary>
public sealed class ExtraWorkerOffer : IAPOffer, IParentCloser
{
    public static event Action? onExtraWorkerBought;

    static ExtraWorkerOffer() => Statics.OnReset(() => onExtraWorkerBought = null);

    public bool IsClosed => !Products.Of(offerKey).IsOfUse;

    /// <summary>Whether there is no room for another worker, who would be paid for in vain.</summary>
    public override bool IsOwned => AdditionalWorkerHandler.IsAllWorkersBought;

    public static void InvokeOnExtraWorkerBought() => onExtraWorkerBought.Raise();

    protected override void OnBuySucceed(IAPProduct product)
    {
        base.OnBuySucceed(product);
        shop.Leave();
        onExtraWorkerBought.Raise();
    }
}
