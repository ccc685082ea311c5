/*
 * Connects one store product to a potion. Resolve keeps the potion and registers this object with
 * the purchase handler; a successful purchase then reaches the potion together with the duration
 * set in the offer.
 */
using ZandrelIAP;

namespace _Game.Scripts;

/// <summary>Waits for one size of potion to be sold. Owned by the potion.</summary>
public sealed class PotionPurchaseListener : IHasInAppPurchaseHandler
{
    public required CarwashOfferPrize offerPrize;

    ConsumablePotion _consumablePotion = null!;

    public ProductIDContainer ProductIdContainer { get => offerPrize.basicProductContainer!; set => offerPrize.basicProductContainer = value; }
    public InAppPurchaseHandler InAppPurchaseHandler { get; set; } = new();
    public bool TakesLatePurchases => true;

    public void Resolve(ConsumablePotion consumablePotion)
    {
        // Must be set before listening starts, because OnPurchaseSucceed uses the potion without a
        // null check.
        _consumablePotion = consumablePotion;
        InAppPurchaseHandler.SetProduct(this, isListening: true);
    }

    public void OnPurchaseSequenceStarted() { }

    public void OnPurchaseSequenceEnded() { }

    public void OnPurchaseSucceed() => _consumablePotion.OnPotionBought(offerPrize.duration);
}
