namespace Quenvar.SceneBuilders;

/// <summary>Builds the cards of the shop. What stands on them comes from the configuration whenever they are shown.</summary>
static class ShopCardBuilder
{
    const float ButtonHeight = 96, SmallCardHeight = 396;

    /// <summary>Adds small cards side by side, each with its button, picture and amount.</summary>
    public static void AddShelf(SceneObject section, params string[] offerKeys)
    {
        var places = ShopElements.AddGrid(section, offerKeys.Length, offerKeys.Length, SmallCardHeight);
        AddView(section, [.. places.Select((holder, i) => AddSmallCard(holder.Object, offerKeys[i]))]);
    }

    /// <summary>Adds a card of something that has a name.</summary>
    public static T AddNamedCard<T>(SceneObject host, string offerKey, Picture picture) where T : IAPOffer, new() =>
        Add<T>(host, offerKey, ShopElements.AddGoodsCard(host, picture, Products.Of(offerKey).Title, ButtonHeight), it => it.dontChangeIcon = true);

    /// <summary>Adds a card as wide as the list.</summary>
    /// <param name="section">The section of the shop, which holds the card and nothing else.</param>
    /// <param name="offerKey">Key of the offer that the card sells.</param>
    /// <param name="tone">Colours of the card.</param>
    /// <param name="addPictures">Puts pictures at the card's left.</param>
    /// <param name="setFields">Sets the fields that only this kind of card has.</param>
    public static ShopOfferParts AddWideCard<T>(
        SceneObject section, string offerKey, Tone tone, Action<SceneObject> addPictures, Action<T, ShopOfferParts>? setFields = null)
        where T : IAPBundleOffer, new()
    {
        var offer = Products.Of(offerKey);
        var parts = ShopElements.AddOffer(section, offer.Title.ToUpperInvariant(), tone, PriceTag.Dollars(0));
        addPictures(parts.Stage.Object);
        var contents = parts.Contents.Object;
        var money = ShopElements.AddPortion(contents, Icons.Money, "");
        var diamonds = ShopElements.AddPortion(contents, Icons.Diamond, "");
        var tickets = ShopElements.AddPortion(contents, Icons.Ticket, "");
        var noAdsFlag = AddNoAdsFlag(parts);
        var card = parts.Card.Object.Add<T>(it =>
        {
            SetCommonFields(it, offerKey, parts.Price, parts.Owned);
            it.bigIcon = parts.Card;
            it.dontChangeIcon = true;
            it.offerItem = parts.Card.Object;
            it.currentBundleType = offer.Pack!.Value;
            it.money = money;
            it.diamonds = diamonds;
            it.tickets = tickets;
            it.noAdsIcon = noAdsFlag;
            AddPromotions(it, parts);
            setFields?.Invoke(it, parts);
        });
        parts.Price.Button.Control.onClick.Add(card.OnBuyButtonClicked);
        AddView(section, card);
        return parts;
    }

    /// <summary>Adds a flag that says that the pack ends the ad breaks, too.</summary>
    public static SceneObject AddNoAdsFlag(ShopOfferParts parts)
    {
        var flag = Labels.AddFlag(parts.Card.Object, "AND NO BREAKS", Style.Green, 30).Ground;
        flag.Rect.Anchor = Anchor.BottomLeft;
        flag.Rect.AnchoredPosition = new(flag.Rect.Width / 2 + 20, 48);
        return flag.Object;
    }

    /// <summary>Adds the card of the pack that holds something of everything.</summary>
    public static ShopOfferParts AddBigBoxCard(SceneObject section)
    {
        UiRect? heap = null;
        return AddWideCard<IAPBundleOffer>(section, "premium_pack_2", Style.Purple,
            stage => heap = ShopElements.AddHeap(stage, 350, Icons.DiamondChest, Icons.MoneyPile, Icons.Tickets, Icons.Money, Icons.Diamonds),
            (card, parts) => parts.Card.Object.Add<IAPVisualController>(it =>
            {
                it.closingObjects.Add(card.noAdsIcon);
                it.scaleChangers.Add(new(heap!, new(1.12f)));
            }));
    }

    /// <summary>Adds what the configuration may let an offer say about itself. Ours say none of it.</summary>
    static void AddPromotions(IAPBundleOffer card, ShopOfferParts parts)
    {
        var stage = parts.Stage.Object;
        var limited = Labels.AddFlag(parts.Card.Object, "LIMITED", Style.Red, 34).Ground;
        limited.Rect.Anchor = Anchor.TopRight;
        limited.Rect.AnchoredPosition = new(-110, -4);
        card.limitedOffer = limited.Object;

        var time = Labels.AddTimer(stage, "", isOnPicture: true);
        time.Ground.Place(Anchor.TopLeft, 88, -44, 150, 56);
        time.Ground.Object.Add<FakeShopCountDown>(it =>
        {
            it.bundleOffer = card;
            it.text = time.Text;
        });
        card.countDown = time.Ground.Object;

        var sold = Elements.AddText(stage, "", Style.OnWorld.Sized(34), wraps: true).Place(Anchor.Right, -70, 0, 140, 90);
        sold.Object.Add<SoldCountController>(it =>
        {
            it.bundleOffer = card;
            it.text = sold;
        });
        card.soldCount = sold.Object;

        card.discount = Elements.AddText(parts.Price.Button.Ground.Object, "", Style.OnWorld.Sized(30)).Place(Anchor.TopRight, -70, -4, 120, 40);
        for (int i = 0; i < 2; i++)
            card.descriptionTexts.Add(Elements.AddText(stage, "", Style.OnWorld.Sized(30), wraps: true).AtFoot(54 - i * 40, 40, 10));
        foreach (var promotion in new[] { card.limitedOffer, card.countDown, card.soldCount, card.discount.Object }) promotion.Active = false;
        foreach (var text in card.descriptionTexts) text.Object.Active = false;
    }

    static void AddView(SceneObject section, params IAPOffer[] offers) => section.Add<IAPOfferItemView>(it => it.iapOffers.AddRange(offers));

    static IAPMiniOffer AddSmallCard(SceneObject host, string offerKey)
    {
        var parts = ShopElements.AddGoodsCard(host, Icons.Money, " ", ButtonHeight);
        return Add<IAPMiniOffer>(host, offerKey, parts, it => it.valueText = parts.Name);
    }

    static T Add<T>(SceneObject host, string offerKey, GoodsParts parts, Action<T> setFields) where T : IAPOffer, new()
    {
        var card = host.Add<T>(it =>
        {
            SetCommonFields(it, offerKey, parts.Price, parts.HintText);
            it.bigIcon = parts.Icon;
            setFields(it);
        });
        parts.Control.Object.Add<ButtonAnimator>();
        parts.Control.PauseAfterPress = parts.Price.Button.Control.PauseAfterPress = SaleRowBuilder.PauseAfterPurchase;
        parts.Control.onClick.Add(card.OnBuyButtonClicked);
        parts.Price.Button.Control.onClick.Add(card.OnBuyButtonClicked);
        return card;
    }

    static void SetCommonFields(IAPOffer card, string offerKey, PriceButtonParts price, UiText owned)
    {
        card.offerKey = offerKey;
        card.price = price;
        price.Button.Control.Named($"Buy {offerKey}");
        card.ownedText = owned;
        var wait = Gauges.AddSpinner(price.Button.Ground.Object, 56);
        wait.Rect.Anchor = Anchor.Middle;
        wait.Rect.AnchoredPosition = new(0, Style.LipHeight / 2);
        wait.Object.Active = false;
        card.activityIndicator = wait.Object;
    }
}
