/*
 * Puts the wardrobe together and returns the controller through which it is entered and left.
 * Create makes the stand in the scene and a hidden layer with the frame, the sheet and the screen,
 * has WardrobeShelfBuilder fill the sheet, and then adds panel, seller and controller. The order
 * matters: the shelves need a screen that has its sheet, the switch searches the tabs of the
 * shelves, and the controller reads the offer popup from the seller. The button on the HUD leads
 * to GoToWardrobe, the close button to GoBackFromWardrobe.
 */
namespace Quenvar.SceneBuilders;

/// <summary>
/// Builds the wardrobe: a frame with the view of the stand, and a sheet of shelves below it or beside it. Heights on the sheet count from its origin,
/// from which it reaches up by <see cref="SheetTop"/>.
/// </summary>
static class WardrobeWindowBuilder
{
    /// <summary>
    /// The paper reaches from -480 to 700, so it is 1180 high and centred on 110. Width and
    /// SheetTop have their counterparts in Width and HeaderY of WardrobeShelfBuilder and must
    /// change together with them.
    /// </summary>
    const float Width = 1080, Height = 1920, SheetTop = 700, SheetFoot = -480;

    /// <summary>
    /// Shared by the bonus labels and the switch. The switch takes a copy with another radius,
    /// which leaves this look as it is.
    /// </summary>
    static readonly BoxLook Chip = new BoxLook(Rgba.White.WithOpacity(0.94f)) { Radius = 30 }.Raised(5, 10, 0.16f);

    public static SkinChangeController Create(ButtonCorners corners, IAPShop shop)
    {
        var stand = WardrobeStandBuilder.Create();
        // Order 2 lies above the HUD at 0 and below the windows at 400, so the offer popup opens
        // over the wardrobe.
        var layer = Elements.AddLayer("Wardrobe", Windows.HudSortingOrder + 2).Object;
        layer.Active = false;
        // Place sets the centre of an element, so Height / 2 above the bottom puts the frame's
        // foot on the screen's lower edge.
        var whole = Elements.AddHolder(layer, "Frame").Place(Anchor.Bottom, 0, Height / 2, Width, Height);
        var frame = whole.Object;
        // Gets no size here; WardrobeLayout receives it as standArea. The hand and the columns of
        // part buttons hang on its edges.
        var side = Elements.AddHolder(frame, "Stand side");
        AddCounters(frame);
        var exit = Buttons.AddClose(frame).Place(Anchor.TopRight, -88, -84, 104, 108);
        var sheet = AddSheet(frame);
        var screen = layer.Add<WardrobeScreen>(it =>
        {
            it.container = sheet;
            it.basicSkinChanger = stand.Character;
            it.basicPetChanger = stand.Pet;
            it.wardrobeKingFxController = stand.KingFx;
            it.wardrobeStatsShower = AddBonusLabels(frame);
        });
        // Screen and sheet refer to each other, so one of the two links has to wait until both
        // exist.
        sheet.screen = screen;
        // Must come before AddSwitch, which searches sheet.inventoryTabs for the pets and the
        // characters and would find null in an empty list.
        WardrobeShelfBuilder.AddAll(side.Object, screen);
        ShowStand(stand, sheet, side.Object);
        layer.Add<WardrobeLayout>(it =>
        {
            it.frame = whole;
            it.standArea = side;
            it.container = sheet;
            it.character = stand.CharacterFraming;
            it.pet = stand.PetFraming;
        });
        var panel = layer.Add<SkinChangePanel>(it =>
        {
            it.container = sheet;
            it.screen = screen;
            it.exitButton = exit.Object;
            it.petHeader = AddSwitch(frame, sheet);
        });
        // The seller needs the panel, and CreateController reads panel.screen.seller, so this line
        // has to stand between the two.
        screen.seller = AddSeller(sheet.Object, panel, shop);
        var controller = CreateController(panel, stand);
        exit.onClick.Add(controller.GoBackFromWardrobe);
        HudButtonBuilder.Add(corners, ButtonType.Clothes, Icons.Shirt, "CLOTHES").Control.onClick.Add(controller.GoToWardrobe);
        return controller;
    }

    /// <summary>Lets the sheet show the stand: with its cameras, its sky and its tables, which can be turned.</summary>
    static void ShowStand(WardrobeStandParts stand, TabController sheet, SceneObject side)
    {
        sheet.characterCam = stand.CharacterFraming.Camera;
        sheet.petCam = stand.PetFraming.Camera;
        sheet.sky = stand.Sky;
        // Each of these two turns the other's table, in spite of its name.
        sheet.petRotator = stand.CharacterTable;
        sheet.characterRotator = stand.PetTable;
        // The hand is part of the interface, while the table that holds it is an object in the
        // scene. The pets' table is given none here.
        stand.CharacterTable.onboardingObj =
            Elements.AddIcon(side, Icons.Hand, 110, isSticker: true).Place(Anchor.Top, 236, -640, 110, 110).Object;
    }

    /// <summary>
    /// The controller gets an active object of its own at the top of the scene. Layer and stand
    /// both start inactive, so on either of them it would be off when the button on the HUD calls
    /// it.
    /// </summary>
    static SkinChangeController CreateController(SkinChangePanel panel, WardrobeStandParts stand) =>
        Scenes.Create("SkinChangeController", parent: null, made => made.Add<SkinChangeController>(it =>
        {
            it.skinChangePanel = panel;
            it.wardrobe = stand.Stand;
            it.shopOfferShower = panel.screen.seller.shopOfferShower;
            // The source sits on the controller's object, so switching the layer off does not take
            // it along.
            it.inventoryMusicHandler = new(made.Add<SoundSource>(source =>
            {
                source.Group = SoundGroup.OverlayMusic;
                source.IsLoop = true;
            }));
        }));

    /// <summary>Adds counters of the wardrobe's own, as its prices are money of the laundry in every business.</summary>
    static void AddCounters(SceneObject frame)
    {
        // The numbers are centre and width: money takes up 65 to 315 from the left, diamonds 353
        // to 603.
        Add(CurrencyType.Money, 190, 250);
        Add(CurrencyType.Diamond, 478, 250);

        void Add(CurrencyType type, float x, float width)
        {
            // First throws if the type is missing from CountedCurrencies, so a counter can be
            // added just for a currency listed there.
            var currency = Currencies.CountedCurrencies.First(counted => counted.Type == type).Currency;
            var parts = Gauges.AddCounter(frame, currency.icon!, "0");
            parts.Ground.Place(Anchor.TopLeft, x, -84, width, 80).Object.Add<CurrencyUI>(it =>
            {
                it.currency = currency;
                it.currencyType = type;
                it.text = parts.Amount;
                it.icon = parts.Icon.Object;
            });
        }
    }

    static TabController AddSheet(SceneObject frame)
    {
        // Hangs on the frame's lower right corner. In a frame of 1080 by 1920 it covers the whole;
        // in a wider one it keeps to the right and leaves the left free.
        var shelves = Elements.AddHolder(frame, "Shelves").Place(Anchor.BottomRight, -Width / 2, Height / 2, Width, Height).Object;
        // Without a height the sheet is a mere line from which its contents are measured up and
        // down. It starts at the hidden height.
        var sheet = Elements.AddHolder(shelves, "Sheet").Place(Anchor.Middle, 0, SkinChangePanel.HiddenSheetHeight, Width, 0).Object;
        var paper = Elements.AddBox(sheet, Panels.SheetLook.Raised(-8, 30, 0.3f), "Paper")
            .Place(Anchor.Middle, 0, (SheetTop + SheetFoot) / 2, Width, SheetTop - SheetFoot);
        // Keeps presses beside the cards from reaching what lies behind the paper.
        paper.TakesPointer = true;
        return sheet.Add<TabController>();
    }

    static WardrobeStatsShower AddBonusLabels(SceneObject frame)
    {
        // The labels are centred at -320, -446 and -572, a step of 126. Their places begin 30 from
        // the left and are 20 wider and 24 higher than the chip, so the mask leaves room for its
        // raised look to the right, above and below.
        const float width = 236, height = 104, gap = 22, top = 320;
        var labels = new List<WardrobeStatsContainer>();
        // Three labels, as many as there are upgrades with an icon in iconSpritesByUpgrades below.
        for (int i = 0; i < 3; i++)
        {
            // They slide in from behind the edge of their place.
            var host = Elements.AddHolder(frame, "Stat")
                .Place(Anchor.TopLeft, 30 + width / 2 + 10, -top - i * (height + gap), width + 20, height + 24).Object;
            host.Add<UiMask>();
            var chip = Elements.AddBox(host, Chip, "Chip");
            // With the pivot at the left, x = 0 puts the chip's left edge on that of its place.
            // From a pivot in the middle, half of the chip would be cut off by the mask.
            chip.Rect.Pivot = Anchor.Left;
            chip.Place(Anchor.Left, 0, 0, width, height);
            var icon = Elements.AddIcon(chip.Object, picture: null).Place(Anchor.Left, 50, 0, 76, 76);
            var text = Elements.AddText(chip.Object, "", Style.Heading.Sized(30).In(Style.Green.Lip), TextAlignment.Left, wraps: true).Fill(98, 0, 6);
            labels.Add(host.Add<WardrobeStatsContainer>(it =>
            {
                it.bg = chip;
                it.container = chip.Rect;
                it.icon = icon;
                it.text = text;
            }));
        }
        return frame.Add<WardrobeStatsShower>(it =>
        {
            it.wardrobeStatsContainers = labels;
            // Has a colour for each tab type in the Shelves table of WardrobeShelfBuilder; a shelf
            // of a new type needs one here too.
            it.bgColorsByTabType = new()
            {
                [TabType.Character] = Rgba.White, [TabType.Clothes] = Rgba.White, [TabType.Accessories] = Rgba.White,
                [TabType.Premium] = 0xFFF0B8, [TabType.Pet] = 0xEFE6FF,
            };
            it.iconSpritesByUpgrades = new()
            {
                [CharacterLevelUpgradeType.CollectCapacity] = Icons.Cloth, [CharacterLevelUpgradeType.Income] = Icons.Money,
                [CharacterLevelUpgradeType.MovementSpeed] = Icons.Shoe,
            };
        });
    }

    /// <summary>Adds the switch between both sides: the one that is looked at in yellow, and beside it the other one.</summary>
    static SceneObject AddSwitch(SceneObject frame, TabController sheet)
    {
        // Reaches from 30 to 402, so its left edge is in line with the bonus labels below it.
        var ground = Elements.AddBox(frame, Chip with { Radius = Style.PillRadius }, "Side").Place(Anchor.TopLeft, 216, -200, 372, 104);
        ground.TakesPointer = true;
        var other = Elements.AddIcon(ground.Object, picture: null).Place(Anchor.Right, -48, 0, 70, 70);
        // Leaves 92 free at the right for the picture of the other side, which is 70 wide and
        // centred 48 from the edge, and so takes up 13 to 83.
        var chosen = Elements.AddBox(ground.Object, Style.Yellow.Box with { Radius = Style.PillRadius, LipHeight = 5 }, "Chosen").Fill(8, 8, 92, 8);
        var own = Elements.AddIcon(chosen.Object, picture: null).Place(Anchor.Left, 38, 2, 62, 62);
        var text = Elements.AddText(chosen.Object, "", Style.OnButton.Sized(33).Edged(Style.Yellow.Lip)).Fill(70, 5, 12);
        var tabs = sheet.inventoryTabs;
        ground.Object.Add<PetInventoryOrganizer>(it =>
        {
            it.button = ground.Object.Add<UiButton>();
            it.headerImage = own;
            it.leftImage = other;
            it.headerButtonText = text;
            // The first pet stands for the whole side, so Pets.All must not be empty.
            it.petSprite = Pets.All[0].Portrait;
            it.characterSprite = Icons.Runner;
            it.petTab = tabs.Find(static tab => tab.tabType == TabType.Pet)!;
            it.characterTab = tabs.Find(static tab => tab.tabType == TabType.Character)!;
            // The list is made once, from the tabs present now. The pets are left out because
            // AddHeader has hidden their header.
            it.headers = [.. tabs.Where(tab => tab.tabType != TabType.Pet).Select(tab => tab.header.Object)];
        });
        return ground.Object;
    }

    static WardrobeSeller AddSeller(SceneObject sheet, SkinChangePanel panel, IAPShop shop)
    {
        var row = Elements.AddPart<UiRow>(sheet, "Buttons", it =>
        {
            it.Spacing = 40;
            it.Alignment = Anchor.Middle;
        });
        // Two buttons of 440 with 40 between them take 920 of the row's 1080.
        row.Place(Anchor.Middle, 0, 0, Width, 124);
        var offers = AddOfferPopup(shop);
        return row.Object.Add<WardrobeSeller>(it =>
        {
            it.panel = panel;
            it.shopOfferShower = offers;
            it.firstButton = AddButton("FirstPrice");
            it.secondButton = AddButton("SecondPrice");
            // A press goes from the price button to SelectButton.OnButtonClicked, joined in
            // AddButton. The event joined here leads on to the seller, to the same handler for
            // both buttons.
            it.firstButton.onButtonClicked += it.OnSelectButtonClicked;
            it.secondButton.onButtonClicked += it.OnSelectButtonClicked;
        });

        // Builds both buttons alike: each starts with the tag of a rewarded ad and has a
        // RewardedAdButton on the same object, which SelectButton holds as its ad.
        SelectButton AddButton(string name)
        {
            var price = ShopElements.AddPriceButton(row.Object, PriceTag.RewardedAd, 52);
            price.Button.Ground.Named(name).Rect.Size = new(440, 124);
            var button = price.Button.Control.Object.Add<SelectButton>(it =>
            {
                it.parts = price;
                it.ad = it.Object.Add<RewardedAdButton>(ad => ad.button = price.Button);
            });
            price.Button.Control.onClick.Add(button.OnButtonClicked);
            return button;
        }
    }

    static ShopOfferShower AddOfferPopup(IAPShop shop)
    {
        var (popup, sheet) = Windows.AddPopup("Wardrobe offer", "OFFER", Style.Purple, 1040, 620);
        return popup.Object.Add<ShopOfferShower>(it =>
        {
            it.popup = popup;
            it.shop = shop;
            // Collects the views that are in the shop at this moment, so the shop must have its
            // offers before Create is called. Inactive ones are included, as otherwise offers that
            // are hidden while this is built would be missed.
            it.shopOffers = shop.Object.FindAllInChildren<IAPOfferItemView>(includesInactive: true);
            it.parent = sheet.Body.Object;
        });
    }
}
