/*
 * Builds the shop window as a list of blocks, which hold either one wide card or a row of small
 * ones, and hands it to the CarwashPurchaseController. A card is made in two steps: ShopElements
 * makes its looks, with a price of zero and mostly blank texts, and then components on it get the
 * prize and the texts to fill. Cards for real money share SetCommonFields, while those for car
 * wash money cost diamonds and are set up in AddMoney. Offers are found by string keys, which have
 * to agree with the offer settings and with the keys used for the fulfilments.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Builds the shop of the car wash.</summary>
static class CarWashShopBuilder
{
    const float ButtonHeight = 96, ShelfHeight = 396, StageHeight = 350;

    public static CarwashPurchaseController Add(SceneObject yard) => Scenes.Create("Shop", yard, made =>
    {
        var layer = Elements.AddLayer("Shop", Windows.WindowSortingOrder, made).Object;
        var panel = Elements.AddHolder(layer, "Panel");
        panel.Fill();
        Panels.AddShade(panel.Object);
        var sheet = Panels.AddSheet(panel.Object, "SHOP", Style.Yellow, ShopSheetBuilder.Width, ShopSheetBuilder.Height);
        var (list, columns) = ShopSheetBuilder.AddColumns(layer, sheet);
        // AddSection fills this while the blocks are built, and the shop gets it afterwards with
        // the rectangle for each offer type.
        var sections = new List<ScrollContainer>();
        // The order of these calls is the order of the blocks in the list. The ones made with
        // AddBlock alone have no entry in the sections, so the shop can't find them by offer type.
        AddStarterPack(AddBlock("").Object);
        AddPotions(AddBlock("POTIONS").Object);
        AddBoosterCards(AddBlock("").Object);
        AddHelpers(AddBlock("HELP").Object);
        var bigBox = AddSection(ShopOfferType.PremPackOffer, "");
        AddBigBox(bigBox);
        AddShelf(AddSection(ShopOfferType.TicketOffers, "TICKETS"), (host, i) => AddTickets(host, $"ticket_{i}"));
        AddShelf(AddSection(ShopOfferType.DiamondOffers, "DIAMONDS"), (host, i) => AddDiamonds(host, $"diamond_{i}"));
        AddShelf(AddSection(ShopOfferType.MoneyOffers, "MONEY"), (host, i) => AddMoney(host, $"money_{i}", i));
        // Every block has gone into the first column so far. The split at the big box comes after
        // the last one, so that all blocks are there to be divided.
        columns.SplitAt(bigBox);
        var shop = layer.Add<CarwashIAPShop>(it =>
        {
            it.closeButton = sheet.Close;
            it.rectTransform = sheet.Sheet.Rect;
            it.canvasGroup = panel.Object.Add<UiGroup>();
            it.content = list.Content!;
            it.scrollContainers = sections;
        });
        return made.Add<CarwashPurchaseController>(it => it.cwShopPopup = shop);

        // An empty heading leaves the heading out altogether instead of adding a blank line.
        UiColumn AddBlock(string heading)
        {
            var block = Elements.AddPart<UiColumn>(columns.first.Object, $"Block {heading}", it =>
            {
                it.Spacing = Style.Gap;
                it.Widths = ChildSize.Fill;
            });
            block.Rect.FitsHeight = true;
            if (heading != "") Labels.AddHeading(block.Object, heading);
            block.Object.Add<PurchaseRectBlock>();
            return block;
        }

        // Like AddBlock, but also records the block under its offer type. The list keeps the
        // rectangle itself, so it stays right when the layout moves the block.
        SceneObject AddSection(ShopOfferType type, string heading)
        {
            var block = AddBlock(heading);
            sections.Add(new(type, block.Rect));
            return block.Object;
        }
    });

    static void AddStarterPack(SceneObject block)
    {
        const string offerKey = "starter_pack";
        var parts = AddWideCard(block, offerKey, Style.Blue, Icons.Cashier, Icons.CarWashMoneyPile, Icons.Tickets, Icons.Washerman);
        LetSell<CarwashInAppPurchaseCard>(parts, offerKey);
        // What the barriers are is fixed text, while money and tickets start empty and are filled
        // by the handler, which reads the amounts from the prize.
        ShopElements.AddPortion(parts.Contents.Object, Icons.Cashier, "BARRIERS");
        var money = ShopElements.AddPortion(parts.Contents.Object, Icons.CarWashMoney, "").Text;
        var tickets = ShopElements.AddPortion(parts.Contents.Object, Icons.Ticket, "").Text;
        var flag = AddFlag(parts, "BEST OFFER");
        parts.Card.Object.Add<StarterPackShopCardHandler>(it =>
        {
            it.offerPrize = CarWashPackBuilder.FindPrize(offerKey);
            it.givenMoneyText = money;
            it.givenTicketText = tickets;
            it.bestOffer = flag;
        });
    }

    static void AddBoosterCards(SceneObject block)
    {
        // The same key is used for the fulfilment in CarWashOfferBuilder; if only one of them
        // changes, card and purchase no longer belong together.
        const string offerKey = "booster_card_pack";
        var parts = AddWideCard(block, offerKey, Style.Red, Icons.Potion, Icons.Star, Icons.Star);
        LetSell<CarwashInAppPurchaseCard>(parts, offerKey);
        var potions = ShopElements.AddPortion(parts.Contents.Object, Icons.Potion, "").Text;
        var tips = ShopElements.AddPortion(parts.Contents.Object, Icons.Star, "").Text;
        parts.Card.Object.Add<BoosterCardShopHandler>(it =>
        {
            it.offerPrize = CarWashPackBuilder.FindPrize(offerKey);
            it.potionCountText = potions;
            it.doubleIncomeCountText = tips;
        });
    }

    static void AddPotions(SceneObject block) => AddShelf(block, (host, i) =>
    {
        string key = $"potion_pack_{i}";
        var (parts, _) = AddSmallCard<CarwashInAppPurchaseCard>(host, key, Icons.Potion, " ");
        // Larger packs get a larger picture: the margins are 26, 12 and -2, so the third reaches a
        // little beyond its frame.
        float margin = 40 - i * 14;
        parts.Icon.Fill(margin, margin, margin, margin);
        parts.Card.Object.Add<PotionShopCardHandler>(it =>
        {
            it.offerPrize = CarWashPackBuilder.FindPrize(key);
            // The card's name line serves as the duration, which is why the card is made with a
            // blank name.
            it.durationText = parts.Name;
        });
    });

    /// <summary>
    /// Just two cards, so it fills a row itself instead of using AddShelf, which makes three.
    /// </summary>
    static void AddHelpers(SceneObject block)
    {
        var row = AddRow(block);
        var (drone, _) = AddSmallCard<CarwashInAppPurchaseCard>(row, "drone", Icons.Drone, CarWashOffers.Of("drone").Title);
        drone.Card.Object.Add<DroneShopCardHandler>(it => it.offerPrize = CarWashPackBuilder.FindPrize("drone"));
        var (gang, _) = AddSmallCard<CarwashInAppPurchaseCard>(row, "auto_gang", Icons.Helpers, "More workers");
        gang.Card.Object.Add<WorkerGangCardHandler>(it => it.offerPrize = CarWashPackBuilder.FindPrize("auto_gang"));
    }

    static void AddBigBox(SceneObject block)
    {
        const string offerKey = "premium_pack_2";
        // The heap is only a picture. What the box holds is told by the portions below, whose
        // texts the card itself fills, so no separate handler is needed.
        var parts = AddWideCard(
            block, offerKey, Style.Purple, Icons.DiamondChest, Icons.CarWashMoneyPile, Icons.Tickets, Icons.CarWashMoney, Icons.Diamonds);
        var noAdsFlag = ShopCardBuilder.AddNoAdsFlag(parts);
        var money = ShopElements.AddPortion(parts.Contents.Object, Icons.CarWashMoney, "").Text;
        var diamonds = ShopElements.AddPortion(parts.Contents.Object, Icons.Diamond, "").Text;
        var tickets = ShopElements.AddPortion(parts.Contents.Object, Icons.Ticket, "").Text;
        // Comes after the flag and the portions because the function stores them in the card.
        LetSell<PremiumPackTwoCard>(parts, offerKey, it =>
        {
            it.noAdsTransform = noAdsFlag;
            it.givenMoneyText = money;
            it.givenDiamondText = diamonds;
            it.givenTicketText = tickets;
        });
        // Nothing needs this flag later, unlike the starter pack's, which goes to its handler.
        AddFlag(parts, "ALL IN ONE");
    }

    static void AddTickets(SceneObject host, string offerKey)
    {
        // Level 1 shows a single ticket, every higher level the pile.
        var (parts, card) = AddSmallCard<TicketCard>(host, offerKey, CarWashOffers.Of(offerKey).Level > 1 ? Icons.Tickets : Icons.Ticket, " ");
        card.givenTicketText = parts.Name;
    }

    static void AddDiamonds(SceneObject host, string offerKey)
    {
        // Any level other than 1 and 2 gets the chest, so a fourth one would look like the third.
        var (parts, card) = AddSmallCard<DiamondCard>(
            host, offerKey, CarWashOffers.Of(offerKey).Level switch { 1 => Icons.Diamond, 2 => Icons.Diamonds, _ => Icons.DiamondChest }, " ");
        card.givenDiamondText = parts.Name;
    }

    /// <summary>
    /// The level comes from AddShelf and runs from 1 to 3, but heaps counts from 0, hence level -
    /// 1. The currency therefore needs at least three heaps, or the shop fails while it is built.
    /// </summary>
    static void AddMoney(SceneObject host, string offerKey, int level)
    {
        var parts = ShopElements.AddGoodsCard(host, Currencies.CarWashMoney.heaps[level - 1], " ", ButtonHeight);
        parts.ShowPrice(PriceTag.Diamonds(0));
        parts.Price.Button.Control.PauseAfterPress = SaleRowBuilder.PauseAfterPurchase;
        // A press on the card is passed on to the price button, so it goes the same way as a press
        // on the button itself.
        parts.Control.onClick.Add(() => parts.Price.Button.Control.TryPress());
        parts.Card.Object.Add<MoneyCard>(it =>
        {
            it.offerPrize = BusinessBuilder.Shared.offerPrizeSettings.Of(offerKey);
            it.price = parts.Price;
            it.givenMoneyText = parts.Name;
        });
    }

    /// <summary>
    /// Counts from 1 because the number becomes the end of the offer key, as in ticket_1 to
    /// ticket_3. Each key must exist, as there is no check for missing offers.
    /// </summary>
    static void AddShelf(SceneObject block, Action<SceneObject, int> addCard)
    {
        var row = AddRow(block);
        for (int i = 1; i <= 3; i++) addCard(row, i);
    }

    /// <summary>Adds a row of cards. They share its width, however many there are.</summary>
    static SceneObject AddRow(SceneObject block)
    {
        var row = Elements.AddPart<UiRow>(block, "Row", it =>
        {
            it.Spacing = Style.Gap;
            it.Widths = ChildSize.Fill;
            it.Heights = ChildSize.Fill;
        });
        // The cards fill the row's height, so this one number sets the height of all of them.
        row.Rect.Height = ShelfHeight;
        return row.Object;
    }

    static (GoodsParts Parts, T Card) AddSmallCard<T>(SceneObject row, string offerKey, Picture picture, string name) where T : StoreCard, new()
    {
        var parts = ShopElements.AddGoodsCard(row, picture, name, ButtonHeight);
        parts.ShowPrice(PriceTag.Dollars(0));
        parts.Control.onClick.Add(() => parts.Price.Button.Control.TryPress());
        return (parts, parts.Card.Object.Add<T>(it => SetCommonFields(it, offerKey, parts.Price, parts.HintText)));
    }

    /// <summary>Adds a card as wide as the list, with a heap of pictures at its left.</summary>
    static ShopOfferParts AddWideCard(SceneObject block, string offerKey, Tone tone, params Picture[] heap)
    {
        // The invariant form keeps the capitals the same in every system language; Turkish rules,
        // for example, would turn i into a dotted capital.
        var parts = ShopElements.AddOffer(block, CarWashOffers.Of(offerKey).Title.ToUpperInvariant(), tone, PriceTag.Dollars(0));
        ShopElements.AddHeap(parts.Stage.Object, StageHeight, heap);
        return parts;
    }

    /// <summary>Lets a wide card sell its offer.</summary>
    /// <param name="setFields">Sets the fields that only this kind of card has.</param>
    static void LetSell<T>(ShopOfferParts parts, string offerKey, Action<T>? setFields = null) where T : StoreCard, new() =>
        parts.Card.Object.Add<T>(it =>
        {
            // The common fields come first, so setFields can rely on them and has the last word.
            SetCommonFields(it, offerKey, parts.Price, parts.Owned);
            setFields?.Invoke(it);
        });

    /// <summary>
    /// Returns the object so that a handler can get hold of the flag. It hangs from the card's top
    /// left corner, 136 to the right.
    /// </summary>
    static SceneObject AddFlag(ShopOfferParts parts, string text)
    {
        var flag = Labels.AddFlag(parts.Card.Object, text, Style.Red, 34).Ground;
        flag.Rect.Anchor = Anchor.TopLeft;
        flag.Rect.AnchoredPosition = new(136, -8);
        return flag.Object;
    }

    static void SetCommonFields(StoreCard card, string offerKey, PriceButtonParts price, UiText owned)
    {
        var wait = Gauges.AddSpinner(price.Button.Ground.Object, 56);
        wait.Rect.Anchor = Anchor.Middle;
        // Moved up by half the lip's height, to sit in the middle of the button's face rather than
        // of face and lip together.
        wait.Rect.AnchoredPosition = new(0, Style.LipHeight / 2);
        card.offerPrize = BusinessBuilder.Shared.offerPrizeSettings.Of(offerKey);
        card.price = price;
        card.ownedText = owned;
        card.activityIndicator = wait.Object;
        card.uiColorDarker = card.Object.Add<UIColorDarker>(it => it.GetAllCanvasRenderers());
    }
}
