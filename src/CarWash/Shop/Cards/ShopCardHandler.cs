namespace Quenvar.CarWash;

/// <summary>Base of what cards of the car wash's own offers have beside them. Without a row in the configuration an offer isn't made.</summary>
public abstract class ShopCardHandler : Component, IShopCardHandler
{
    public CarwashOfferPrize offerPrize = null!;

    public virtual bool CanReveal => LaundryRemoteConfig.Current.carwashShopOffers.ContainsKey(offerPrize.offerKey);

    public virtual void Resolve(IPurchaseCard card) { }

    public virtual void OnCardRevealed() { }
}
