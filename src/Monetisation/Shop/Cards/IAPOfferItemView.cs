namespace _Game.Scripts;

/// <summary>A row of the shop's cards. Whenever it is switched on it shows those that the configuration knows, and goes if there are none.</summary>
public class IAPOfferItemView : Component
{
    public List<IAPOffer> iapOffers = [];

    /// <summary>The row is left out of the simple shop; the wardrobe shows it instead.</summary>
    public bool simplifiedOffer;

    bool _isBypassed;

    /// <summary>Shows the row even in the simple shop.</summary>
    public void ActivateWithByPass()
    {
        _isBypassed = true;
        Object.Active = true;
    }

    protected override void OnEnable()
    {
        bool isShown = _isBypassed || !simplifiedOffer || !LaundryRemoteConfig.Current.hasSimpleShop;
        _isBypassed = false;
        if (isShown && iapOffers.Count > 0)
        {
            isShown = false;
            foreach (var offer in iapOffers)
            {
                bool isKnown = LaundryRemoteConfig.Current.shopOffers.ContainsKey(offer.offerKey);
                offer.Object.Active = isKnown;
                isShown |= isKnown;
            }
        }
        if (!isShown) Object.Active = false;
    }
}
