/*
 * Builds the proposer of store offers together with its three popups. Create first fills the
 * proposer's settings with the texts of the offers that the store sells, then adds a default
 * popup, one for adoption and one for the car wash map; all three refer to those same settings.
 * The default and the car wash popup share the generic Add, whose layout handler receives a line
 * template and sizes for one to three lines. The adoption popup has a fixed layout of its own and
 * shares only the buy button.
 */
using _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the windows that offer something from the store, and what opens them.</summary>
public static class ProposalWindows
{
    const float Width = 880, Height = 1300, InnerWidth = Width - 2 * Style.PanelPadding, ButtonHeight = 140, BonusHeight = 96;
    /// <summary>
    /// LinesHeight is set by hand, while the real height of the holder for the lines follows from
    /// the sheet, ButtonHeight and LinesTop. Change them together, or the lines no longer fit their
    /// room.
    /// </summary>
    const float PictureHeight = 510, LinesTop = 530, LinesHeight = 440, LineGap = 18;

    /// <summary>
    /// Describes how one line is made. The layout handler gets this as its prefab, so a line's icon
    /// and text stay empty here.
    /// </summary>
    static readonly Template<ProposalDescriptionRect> Line = new("Line", made =>
    {
        var rect = made.Add<UiRect>();
        var card = Elements.AddCard(made).Fill();
        var icon = Elements.AddIcon(made, picture: null);
        var text = Elements.AddText(made, "", Style.Heading.Sized(42), wraps: true);
        return made.Add<ProposalDescriptionRect>(line =>
        {
            line.icon = icon;
            line.description = text;
            line.rectTransform = rect;
            line.canvasRenderers = [card, icon, text];
        });
    });

    public static LaundryPurchaseProposer Create(OfferPrizeSettings prizes) => Scenes.Create("Proposals").Add<LaundryPurchaseProposer>(it =>
    {
        it.offerPrizeSettings = prizes;
        // Only offers sold by the store get an entry, each made from the offer and its prize. This
        // reads the prizes given to Create, so they have to be complete by then.
        it.proposePopUpSettings.proposalContainer =
            [.. from offer in OfferTable.All where offer.IsSoldByStore select ProposalTexts.Of(offer, prizes.Of(offer.Key))];
        it.defaultPopup = Add("Proposal", it.Object, it);
        it.petProposalPopup = AddAdoptionPopup(it);
        it.carwashMapBuyProposalPopup = Add<CarwashMapBuyProposalPopup>("Car wash proposal", it.Object, it);
    });

    /// <summary>Adds a window that takes on the words and pictures of whatever it is to propose. Its owner resolves it.</summary>
    public static ProposalPopup Add(string name, SceneObject parent, LaundryPurchaseProposer proposer) => Add<ProposalPopup>(name, parent, proposer);

    /// <summary>
    /// Serves every popup with the flexible layout. T is the component that ends up on the layer;
    /// it cannot be inferred from the arguments, so a call without a type argument goes to the
    /// public overload and yields a plain ProposalPopup.
    /// </summary>
    static T Add<T>(string name, SceneObject parent, LaundryPurchaseProposer proposer) where T : ProposalPopup, new()
    {
        var layer = Elements.AddLayer(name, Windows.WindowSortingOrder, parent).Object;
        var overlay = Windows.AddOverlay(layer);
        var sheet = Panels.AddSheet(layer, "", Style.Purple, Width, Height);
        var body = sheet.Body.Object;
        var showcase = Panels.AddShowcase(body, picture: null, size: 400);
        showcase.Ground.Place(Anchor.Top, 0, -PictureHeight / 2, InnerWidth, PictureHeight);
        var lines = Elements.AddHolder(body, "Lines");
        lines.Fill(0, ButtonHeight, 0, LinesTop);
        var (button, price, wait) = AddBuyButton(body, "Buy");
        // Comes after the ribbon, showcase and button, so that they exist when the renderers are
        // gathered. Lines are made from the template later and carry a list of their own
        // renderers.
        var darker = sheet.Sheet.Object.Add<UIColorDarker>(it => it.GetAllCanvasRenderers());
        var layout = layer.Add<ProposalLayoutHandler>(it =>
        {
            it.mapSpriteConnectors = LineIcons.Sets;
            it.headerText = sheet.Title;
            it.offerIcon = showcase.Icon;
            it.layoutParent = lines;
            it.descriptionRectPrefab = Line;
            it.buttonRect = button.Control.Rect;
            it.closeButtonRect = sheet.Close.Rect;
            it.uiColorDarker = darker;
            // The entry for one line has index 0, the one for three lines index 2.
            it.rectCountContainers = [.. Enumerable.Range(1, 3).Select(MakeLayout)];
        });
        return layer.Add<T>(popup =>
        {
            popup.Wire(overlay, sheet);
            popup.buyButton = button.Control;
            popup.costText = price;
            popup.activityIndicator = wait;
            popup.uiColorDarker = darker;
            popup.ProposalLayoutHandler = layout;
            popup.texts = proposer.proposePopUpSettings;
        });
    }

    /// <summary>Sizes for a number of lines, which share the room that there is.</summary>
    static ProposalLayoutHandler.RectCountContainer MakeLayout(int count)
    {
        // One line would get 440, but is capped at 230. Two get (440 - 18) / 2 = 211 each, three
        // get (440 - 36) / 3, about 134.7, and both fill the room exactly.
        float height = MathF.Min(230, (LinesHeight - (count - 1) * LineGap) / count), usedHeight = count * height + (count - 1) * LineGap;
        // Centre of the first line, measured down from the top. A single line leaves 210 free, so
        // it lies at 105 + 115 = 220; two lie at 105.5 and 334.5.
        float top = (LinesHeight - usedHeight) / 2 + height / 2;
        // The first pair is the buy button's place, the same 70 above the bottom that AddBuyButton
        // uses.
        return new(new(0, ButtonHeight / 2), [.. Enumerable.Range(0, count).Select(i =>
            new ProposalLayoutHandler.RectPlaceContainer(new(0, -top - i * (height + LineGap)), new(InnerWidth, height)))]);
    }

    static (PlainButtonParts Button, UiText Price, SceneObject Wait) AddBuyButton(SceneObject body, string name)
    {
        var button = Buttons.AddPlain(body, Style.Green, name: name);
        button.Control.Place(Anchor.Bottom, 0, ButtonHeight / 2, InnerWidth, ButtonHeight);
        var price = Elements.AddText(button.Face.Object, "", Style.OnButton.Sized(52).Edged(Style.Green.Lip)).Fill();
        // Covers the same face as the price, so only one of the two should be visible at a time.
        // It starts hidden.
        var wait = Elements.AddText(button.Face.Object, "...", Style.OnButton.Sized(52).Edged(Style.Green.Lip)).Fill();
        wait.Object.Active = false;
        return (button, price, wait.Object);
    }

    /// <summary>Adds the window in which the dog is adopted: the dog, what he does for whoever takes him, and the price.</summary>
    static PetProposalPopup AddAdoptionPopup(LaundryPurchaseProposer proposer)
    {
        var layer = Elements.AddLayer("Adoption", Windows.WindowSortingOrder, proposer.Object).Object;
        var overlay = Windows.AddOverlay(layer);
        var sheet = Panels.AddSheet(layer, "TAKE ME HOME?", Style.Purple, Width, 1060);
        var body = sheet.Body.Object;
        Panels.AddShowcase(body, Pets.Stray.Portrait, 420).Ground.Place(Anchor.Top, 0, -230, InnerWidth, 460);
        Elements.AddText(body, "Somebody forgot him in the rain. He would follow you wherever you go.", Style.Body.In(Style.SoftInk), wraps: true)
            .Place(Anchor.Top, 0, -525, InnerWidth - 60, 100);
        // Read once, while the window is built; a later change of the configuration does not reach
        // these chips. Without an entry for the dog there are none.
        var bonus = LaundryRemoteConfig.Current.wardrobeItemProperties.GetValueOrDefault(Pets.Stray.Id);
        // Tests for null only, so a configured zero still gets its chip. A lone chip keeps its
        // side and is not centred.
        if (bonus?.extraStackCapacityNonPercent is { } pieces) AddBonus(-1, Icons.Cloth, $"Carry {pieces} more");
        if (bonus?.extraIncome is { } share) AddBonus(1, Icons.Money, $"Earn {share}% more");
        var (button, price, wait) = AddBuyButton(body, "Adopt");
        return layer.Add<PetProposalPopup>(popup =>
        {
            popup.Wire(overlay, sheet);
            popup.buyButton = button.Control;
            popup.costText = price;
            popup.activityIndicator = wait;
            popup.texts = proposer.proposePopUpSettings;
        });

        void AddBonus(int side, Picture icon, string text)
        {
            // Each chip takes half the width less half the gap. With an inner width of 800 and a
            // gap of 20, it would be 390 wide with its centre 205 from the middle, and so span 10
            // to 400.
            var chip = Elements.AddWell(body).Place(Anchor.Top, side * (InnerWidth + Style.Gap) / 4, -645, (InnerWidth - Style.Gap) / 2, BonusHeight);
            Elements.AddIcon(chip.Object, icon).Place(Anchor.Left, 56, 0, 72, 72);
            // The icon spans 20 to 92, so a left margin of 108 keeps the text 16 away from it.
            Elements.AddText(chip.Object, text, Style.Heading.Sized(36), TextAlignment.Left).Fill(108, 0, 12);
        }
    }
}
