using ZandrelIAP;

namespace _Game.Scripts;

/// <summary>What one purchasable offer gives. Each game makes its own, as its configuration may change the amounts.</summary>
public class OfferPrize
{
    /// <summary>Key of the offer in the configuration and in proposals.</summary>
    public string offerKey = "";

    /// <summary>The product of the store that brings this prize; null for what costs diamonds.</summary>
    public ProductIDContainer? basicProductContainer;

    /// <summary>The product that brings this prize and also ends all ad breaks, if there is such a variant.</summary>
    public ProductIDContainer? noAdsProductContainer;

    public int laundryMoney, diamonds, tickets;

    /// <summary>The pack of the shop that holds this prize; null for what is no pack.</summary>
    public BundleType? bundleType;

    /// <summary>The player puts on <see cref="skinType"/> at once.</summary>
    public bool isGrantingCostume;
    public SkinTypes skinType;

    /// <summary>Skins that are the player's from the purchase on.</summary>
    public List<SkinTypes> openedSkins = [];

    public bool isAddingWorker, isBoostingWorker, hasPet;
    public string petId = "";

    /// <summary>
    /// Whether the player has the prize for good: by a lasting purchase in either variant, or because whom it brings is there already.
    /// </summary>
    public bool IsOwned => IsBought(basicProductContainer) || IsBought(noAdsProductContainer) || IsInWardrobe;

    /// <summary>Whether the prize can be handed out where the player is. If not, it is kept for him until he comes where it can.</summary>
    public virtual bool CanBeGrantedHere => true;

    /// <summary>What the prize brings to the counters.</summary>
    public virtual (int Money, int Diamonds, int Tickets) Amounts => (laundryMoney, diamonds, tickets);

    bool IsInWardrobe
    {
        get
        {
            bool holdsSomethingToKeep = hasPet || openedSkins.Count > 0;
            return holdsSomethingToKeep && IapController.Instance && IapController.Instance.IsInWardrobe(this);
        }
    }

    /// <summary>Takes over the amounts of the configuration, as far as it has any.</summary>
    public virtual void SetConfigs()
    {
        if (!LaundryRemoteConfig.Current.shopOffers.TryGetValue(offerKey, out var offer)) return;
        switch (offer.OfferValueType)
        {
            case OfferValueType.Money:
                laundryMoney = offer.Value ?? laundryMoney;
                break;
            case OfferValueType.Diamond:
                diamonds = offer.Value ?? diamonds;
                break;
            case OfferValueType.Ticket:
                tickets = offer.Value ?? tickets;
                break;
            case OfferValueType.Bundle when offer.Bundle is { } bundle:
                laundryMoney = bundle.money ?? laundryMoney;
                diamonds = bundle.diamond ?? diamonds;
                tickets = bundle.ticket ?? tickets;
                break;
        }
    }

    /// <summary>Hands the prize out once it is paid for.</summary>
    /// <param name="position">Place of the button that was pressed, in pixels: money flies from there.</param>
    public virtual void GrantPrize(Vector3 position) => IapController.Instance.GrantPrize(this, position);

    static bool IsBought(ProductIDContainer? product) => product is not null && IAPManager.Instance.Owns(product.productId);
}
