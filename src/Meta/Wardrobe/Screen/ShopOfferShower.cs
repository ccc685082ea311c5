namespace _Game.Scripts;

/// <summary>Brings a card of the shop into the wardrobe and back again. Opened by the seller.</summary>
public sealed class ShopOfferShower : Component
{
    const float ReturnDelay = 1;

    public IAPShop shop = null!;

    /// <summary>All cards of the shop.</summary>
    public List<IAPOfferItemView> shopOffers = [];

    /// <summary>Where the card lies while it is in the wardrobe.</summary>
    public SceneObject parent = null!;

    public Popup popup = null!;

    IAPOfferItemView? _card;
    SceneObject? _cardParent;
    int _siblingIndex;

    /// <summary>
    /// Brings the card of an offer into the wardrobe. One that isn't in the shop changes nothing, nor does one right after another.
    /// </summary>
    public void ShowOffer(string offerKey)
    {
        var card = shopOffers.Find(card => card.iapOffers.Count > 0 && card.iapOffers[0].offerKey == offerKey);
        if (_card != null || card == null) return;
        _card = card;
        Fetch(card);
        popup.Show();
    }

    public void Close() => popup.Hide();

    /// <summary>Keeps the window open while the store is asked: a card that nobody sees wouldn't hear that it has been sold.</summary>
    protected override void OnCreate()
    {
        popup.onWillHide += ReturnLater;
        shop.onPurchaseStarted += () => popup.closeLock = true;
        shop.onPurchaseFinished += () => popup.closeLock = false;
    }

    /// <summary>Fetches the card again when the shop has taken it back, as it does whenever the window changes its shape.</summary>
    protected override void OnLateFrame()
    {
        if (_card != null && _card.Object.Parent != parent) Fetch(_card);
    }

    void Fetch(IAPOfferItemView card)
    {
        card.ActivateWithByPass();
        _cardParent = card.Object.Parent;
        _siblingIndex = card.Object.SiblingIndex;
        card.Object.SetParent(parent, keepWorldPose: false); // a closed window is tiny, and the card would grow with it
        SetAnchor(card);
    }

    /// <summary>Gives the card back to the shop once nobody sees it any more, whoever closed the window.</summary>
    void ReturnLater()
    {
        var closed = _card;
        Later.InRealTime(ReturnDelay, () => GiveBack(closed));
    }

    void GiveBack(IAPOfferItemView? card)
    {
        if (card == null) return; // it was withdrawn meanwhile, and another one may be shown by now
        _card = null;
        card.Object.SetParent(_cardParent, keepWorldPose: false);
        card.Object.SetSiblingIndex(_siblingIndex);
    }

    static void SetAnchor(IAPOfferItemView card)
    {
        var rect = card.Find<UiRect>()!;
        var size = rect.Size;
        rect.Anchor = new(0.5f);
        rect.Pivot = new(0.5f);
        rect.Size = size;
        rect.AnchoredPosition = Vector2.Zero;
    }
}
