/*
 * Builds the shop as one long scrolling list and hands it to the IapController in SetUp. Create
 * adds the sections in the order of its calls and then splits the columns at the costume heading,
 * so moving a call moves its section. The local AddSection also records each section by its offer
 * type, and these records go to IAPShop as scrollContainers. The cards come from ShopCardBuilder;
 * the small helpers add what is particular to workers, the big box and costumes.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Builds the shop: a long list of sections, some of which can be jumped to.</summary>
static class ShopWindowBuilder
{
    /// <summary>
    /// Side of the square costume picture. Its middle is placed half of this less 8 above the foot
    /// of the stage, 432 / 2 - 8 = 208, so the picture reaches 8 below the foot.
    /// </summary>
    const float StageHeight = 432;

    /// <summary>The colours that the cards of costumes take in turn.</summary>
    static readonly Tone[] Tones = [Style.Yellow, Style.Blue, Style.Purple, Style.Red];

    /// <summary>Builds the shop with all that leads into it, and what sells the end of all ad breaks.</summary>
    public static void SetUp(IapController controller, ButtonCorners corners)
    {
        HudButtonBuilder.Add(corners, ButtonType.Shop, Icons.Cart, "SHOP").Control.Object.Add<IAPShopButton>();
        var noAdsSeller = NoAdsWindows.AddButton(corners);
        controller.IAPShop = Create();
        controller.IAPShop.iapUi = noAdsSeller;
        controller.noAdsOffers = NoAdsWindows.CreateOffer();
        controller.eventHandler = controller.Object.Add<_Game.Scripts.EventHandler>();
    }

    static IAPShop Create()
    {
        var (fader, sheet) = Windows.AddScreen("Shop", "SHOP", Style.Yellow, ShopSheetBuilder.Width, ShopSheetBuilder.Height);
        var (scroll, columns) = ShopSheetBuilder.AddColumns(fader.Object, sheet);
        // The bar looks for it by this name, so there is no other one.
        scroll.Named("ScrollArea");
        Panels.AddScrollBar(sheet.Body.Object, scroll).Object.Add<ScrollbarController>();
        var list = columns.first.Object;
        var sections = new List<ScrollContainer>();

        AddBigBox(AddSection(ShopOfferType.PremPackOffer));
        ShopCardBuilder.AddShelf(AddSection(ShopOfferType.DiamondOffers, "DIAMONDS"), "diamond_1", "diamond_2", "diamond_3");
        ShopCardBuilder.AddShelf(AddSection(ShopOfferType.TicketOffers, "TICKETS"), "ticket_1", "ticket_2", "ticket_3");
        ShopCardBuilder.AddShelf(AddSection(ShopOfferType.MoneyOffers, "MONEY"), "money_1", "money_2", "money_3");
        AddWorkers(AddPlainSection(list, "Workers", "WORKERS"));
        var costumes = Labels.AddHeading(list, "COSTUMES").Line.Object;
        // Numbers are given after the filter, so an offer without a section uses up no tone. With
        // four tones, the fifth costume has i = 4 and 4 % 4 = 0, which is the yellow of the first
        // again.
        foreach (var (i, offer) in Products.Offers.Where(static offer => offer.Section is not null).Index())
            AddCostume(AddSection(offer.Section!.Value), offer, Tones[i % Tones.Length]);
        // The heading has to be in the list already, as it marks where the split falls.
        columns.SplitAt(costumes);

        var shop = fader.Object.Add<IAPShop>(it =>
        {
            it.panelFader = fader;
            it.scrollContent = scroll.Content!;
            it.scrollContainers = sections;
        });
        // Closing is to go through the shop. With the fader's handler left on the button, one
        // click would run both.
        sheet.Close.onClick.Remove(fader.Close);
        sheet.Close.onClick.Add(shop.Close);
        return shop;

        // An offer type becomes both the object's name and the key of the record. The workers'
        // section goes straight to AddPlainSection and so has no record. Costume sections pass no
        // heading, because one heading stands above them all.
        SceneObject AddSection(ShopOfferType type, string heading = "")
        {
            var section = AddPlainSection(list, $"{type}", heading);
            sections.Add(new(type, section.Find<UiRect>()!));
            return section;
        }
    }

    static SceneObject AddPlainSection(SceneObject list, string name, string heading)
    {
        var section = Elements.AddPart<UiColumn>(list, name, it =>
        {
            it.Spacing = Style.Gap;
            it.Widths = ChildSize.Fill;
        });
        // The height follows the contents, which callers add only after this method has returned.
        section.Rect.FitsHeight = true;
        if (heading != "") Labels.AddHeading(section.Object, heading);
        return section.Object;
    }

    static void AddWorkers(SceneObject section)
    {
        var places = ShopElements.AddGrid(section, 2, 2, 460);
        var more = ShopCardBuilder.AddNamedCard<ExtraWorkerOffer>(places[0].Object, "c_extra_worker", Icons.Helpers);
        var quicker = ShopCardBuilder.AddNamedCard<WorkerBoostOffer>(places[1].Object, "nc_worker_speed", Icons.Shoe);
        // The view serves both cards at once, so it sits on their section and not on either card.
        section.Add<WorkerItemView>(it => it.iapOffers.AddRange([more, quicker]));
    }

    static void AddBigBox(SceneObject section)
    {
        var offer = ShopCardBuilder.AddBigBoxCard(section);
        var flag = Labels.AddFlag(offer.Card.Object, "ALL IN ONE", Style.Red, 34);
        flag.Ground.Rect.Anchor = Anchor.TopLeft;
        flag.Ground.Rect.AnchoredPosition = new(136, -8);
    }

    static void AddCostume(SceneObject section, ShopOffer offer, Tone tone)
    {
        // A daily offer needs the further step that adds a claim button; the pictures are made in
        // the same way for both kinds.
        if (offer.IsDaily) ShopCardBuilder.AddWideCard<IAPSubscription>(section, offer.Key, tone, FillStage, AddClaimButton);
        else ShopCardBuilder.AddWideCard<IAPBundleOffer>(section, offer.Key, tone, FillStage);

        void FillStage(SceneObject stage) => AddCostumePictures(stage, offer.MakePrize());
    }

    /// <summary>Adds the button to a card that, bought once, gives its currencies again every day.</summary>
    static void AddClaimButton(IAPSubscription card, ShopOfferParts parts)
    {
        card.amountFormat = "{0} A DAY";
        // A sibling of the price button, not a child, so hiding that button does not take this one
        // with it.
        var claim = Buttons.AddLabelled(parts.Price.Button.Ground.Object.Parent!, Style.Green, "", size: 52);
        claim.Ground.AtFoot(4, 116);
        claim.Control.Named("ClaimDaily").onClick.Add(card.OnClaimButtonClicked);
        card.claimButton = claim;
    }

    /// <summary>Puts pictures of a costume on its card. The heads look out over the card, and a pet that comes with them sits before them.</summary>
    static void AddCostumePictures(SceneObject stage, OfferPrize prize)
    {
        const float petSize = 150;
        Elements.AddIcon(stage, Portraits.MakeFullLength($"costume {prize.offerKey}", [.. prize.openedSkins.Select(PlayerSkins.Of)]))
            .Place(Anchor.Bottom, 0, StageHeight / 2 - 8, StageHeight, StageHeight);
        // Added after the heads, so it is drawn over them. Its middle lies 75 from the right rim
        // and 75 + 6 = 81 above the foot, which puts it flush with the rim. First throws if no pet
        // has the id, so a prize with hasPet needs a petId that Pets.All knows.
        if (prize.hasPet)
            Elements.AddIcon(stage, Pets.All.First(kind => kind.Id == prize.petId).Portrait)
                .Place(Anchor.BottomRight, -petSize / 2, petSize / 2 + 6, petSize, petSize);
    }
}
