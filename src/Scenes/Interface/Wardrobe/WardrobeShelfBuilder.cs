/*
 * Fills the wardrobe's sheet with shelves and registers them in the screen's container, after
 * checking skins, prices and offers against each other. AddAll goes through the Shelves table; for
 * each row Add makes the parts with their slots, then the column of buttons that needs those
 * parts, and last the InventoryTab that ties them to the header. Presses on a header or a column
 * button run into that tab. The tabs end up in screen.container.inventoryTabs, so the screen must
 * have its container beforehand, and whatever searches that list must wait until AddAll is
 * through.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Builds the shelves of the wardrobe: for each a header, pages of places for its parts, and the buttons that lead to those.</summary>
static class WardrobeShelfBuilder
{
    /// <summary>
    /// SlotsPerPage must stay a multiple of ColumnCount, as AddSlot takes the column straight from
    /// the slot's number. The two rows that follow from 8 / 4 are also built into the heights in
    /// AddPart and AddSlot.
    /// </summary>
    const int ColumnCount = 4, SlotsPerPage = 8;
    /// <summary>
    /// Four cards and three gaps take 4 * 233 + 3 * 20 = 992 of the page's 1080. HeaderY equals
    /// SheetTop in WardrobeWindowBuilder, so half of a header stands out above the paper. A part is
    /// 724 high and centred on ShelfY, so it ends at 262 + 362 = 624, just below the headers' lower
    /// edge at 630.
    /// </summary>
    const float Width = 1080, CardWidth = 233, CardHeight = 322, Gap = 20, ShelfY = 262, HeaderY = 700;

    /// <summary>The shelves from the last opened to the first, with the parts of each.</summary>
    static readonly Shelf[] Shelves =
    [
        new(TabType.Pet, null, 0, SubTabType.Pets),
        new(TabType.Premium, Icons.Star, 3, SubTabType.Premium),
        new(TabType.Accessories, Icons.Crown, 2, SubTabType.Hat, SubTabType.Glasses, SubTabType.Necklace) { IsWearable = true },
        new(TabType.Clothes, Icons.Shirt, 1, SubTabType.TopCloth, SubTabType.BottomCloth, SubTabType.Shoe) { IsWearable = true },
        new(TabType.Character, Icons.Runner, 0, SubTabType.MainColor, SubTabType.SecondColor),
    ];

    /// <param name="side">The side on which the stand is seen, for the buttons beside it.</param>
    /// <param name="screen">The wardrobe that the shelves belong to.</param>
    public static void AddAll(SceneObject side, WardrobeScreen screen)
    {
        // Gaps in the tables are logged and do not keep the shelves from being built.
        CheckItems();
        var tabs = screen.container.inventoryTabs;
        foreach (var shelf in Shelves) tabs.Add(Add(side, screen, shelf));
        // Who is bought in the shop finds a place among the characters, at their end.
        var (premium, characters) = (FindFirstSlots(TabType.Premium), FindFirstSlots(TabType.Character));
        // With 3 premium places and 13 places for characters, i = 0 goes to ^3, which is index 10,
        // and i = 2 to ^1, index 12. With more premium places than character places the index
        // would be out of range.
        for (int i = 0; i < premium.Count; i++)
        {
            // Replaces the PREMIUM of AddSlot on the premium shelf; the joined places among the
            // characters keep it.
            premium[i].emptyText = "OWNED";
            screen.slotTransporters.Add(new(premium[i], characters[^(premium.Count - i)]));
        }

        // Takes a tab's first part, so MainColor must stay first on the character shelf: the extra
        // places are there. The tab must have been added already, since Find gives null otherwise
        // and the ! checks nothing.
        List<InventorySlot> FindFirstSlots(TabType type) => tabs.Find(tab => tab.tabType == type)!.tabs[0].inventorySlots;
    }

    /// <summary>Checks that nobody has forgotten a row for something: it would look as if it were still to come.</summary>
    static void CheckItems()
    {
        // Goes through the enum, so a newly added skin is reported until the wardrobe knows its
        // id. Default alone is exempt.
        foreach (var skin in Enum.GetValues<SkinTypes>())
            if (skin != SkinTypes.Default && WardrobeItems.Find(PlayerSkins.IdOf(skin)) is null)
                Log.Error($"The wardrobe lacks the skin {skin}: it needs a row in PlayerSkins, and one in WardrobeTable under the same id.");
        // The king comes with a subscription, and there is none yet.
        string king = PlayerSkins.IdOf(SkinTypes.King);
        // An item without a price gets the first message and is not looked at further. One with a
        // price needs an offerKey if its first cost is Iap; other kinds of cost pass.
        foreach (var item in WardrobeItems.All)
        {
            if (!LaundryRemoteConfig.Current.wardrobeItemCosts.TryGetValue(item.id, out var cost))
                Log.Error($"{item.id} lies in the wardrobe without a price. If it is still to come, its price is {CostType.NotForSale}.");
            else if (cost.firstCostType == CostType.Iap && item.offerKey == "" && item.id != king)
                Log.Error($"{item.id} is sold in the shop, but no row of Products.Offers sells it.");
        }
        // The loop above starts from the items and finds missing prices. This one starts from the
        // prices and finds ids without an item, such as a mistyped one.
        foreach (string id in WardrobeTable.Costs().Keys)
            if (WardrobeItems.Find(id) is null) Log.Error($"{id} has a price, but nothing in the wardrobe is called so.");
    }

    /// <summary>
    /// The shelf's holder has no height, so its parts are centred on the point at ShelfY. The
    /// InventoryTab goes on the sheet and not on the shelf's own object, so it does not go off
    /// together with the shelf.
    /// </summary>
    static InventoryTab Add(SceneObject side, WardrobeScreen screen, Shelf shelf)
    {
        var sheet = screen.container.Object;
        var shelfObject = Elements.AddHolder(sheet, $"{shelf.Tab}").Place(Anchor.Middle, 0, ShelfY, Width, 0).Object;
        var parts = shelf.Parts.Select(tab => AddPart(shelfObject, tab)).ToList();
        var column = AddColumn(side, screen, parts);
        var header = AddHeader(sheet, shelf);
        shelfObject.Active = false;
        column.Object.Active = false;
        return sheet.Add<InventoryTab>(tab =>
        {
            tab.tabType = shelf.Tab;
            tab.tabs = parts;
            tab.header = header;
            tab.scrollRect = shelfObject;
            tab.rightTabController = column;
            tab.isWearable = shelf.IsWearable;
            tab.screen = screen;
            tab.onTabClicked += screen.container.ChangeTab;
            header.button.Control.onClick.Add(tab.OnTabClicked);
            // The buttons were made before the tab, which is why their event is joined here and
            // not in AddColumn.
            foreach (var button in column.inventoryRightTabs) button.onRightTabClicked += tab.ChangeTab;
        });
    }

    /// <summary>Adds the header of a shelf. The pets have none of their own: the switch between the sides leads to them.</summary>
    static InventoryHeader AddHeader(SceneObject sheet, Shelf shelf)
    {
        const float width = 216, height = 140, columnDistance = 244;
        var button = Buttons.AddPlain(sheet, Style.White, InventoryHeader.CornerRadius, $"{shelf.Tab}Header");
        // Columns 0 to 3 are centred around 1.5 and lie at -366, -122, 122 and 366, with 28
        // between the headers. The pets share column 0 with the characters, which works because
        // their header is hidden below.
        button.Control.Place(Anchor.Middle, (shelf.Column - 1.5f) * columnDistance, HeaderY, width, height);
        Elements.AddIcon(button.Face.Object, shelf.Icon).Fill(14, 10, 14, 10);
        var padlock = Elements.AddIcon(button.Face.Object, Icons.Padlock).Place(Anchor.BottomRight, -34, 32, 56, 56).Object;
        padlock.Active = false;
        // A shelf without an icon still gets a header, so that InventoryTab.header is set for the
        // pets too.
        button.Control.Object.Active = shelf.Icon is not null;
        return button.Control.Object.Add<InventoryHeader>(it =>
        {
            it.button = button;
            it.padlock = padlock;
        });
    }

    static SubTab AddPart(SceneObject shelf, SubTabType kind)
    {
        var items = WardrobeItems.In(kind);
        // Slots may outnumber items: among the main colours the places past items.Length are for
        // the premium characters, and items holds nothing for them.
        int count = items.Length + (kind == SubTabType.MainColor ? WardrobeItems.PremiumCharacters.Length : 0);
        float height = 2 * CardHeight + Gap;
        // The part is 60 higher than the strip, 30 above and 30 below. The dots of AddPages lie in
        // the lower 30: a lit one, 24 high and centred 12 above the rim, just fits.
        var part = Elements.AddHolder(shelf, $"{kind}").Place(Anchor.Middle, 0, 0, Width, height + 60);
        var strip = Elements.AddHolder(part.Object, "Strip").Place(Anchor.Middle, 0, 0, Width, height);
        var slots = Enumerable.Range(0, count).Select(i => AddSlot(strip.Object, i)).ToList();
        // Rounds up: 8 places make one page, 9 make two, none make 0. Up to one page the part gets
        // no mask, arrows or dots.
        int pages = (count + SlotsPerPage - 1) / SlotsPerPage;
        if (pages > 1) AddPages(part, strip, pages);
        part.Object.Active = false;
        return part.Object.Add<SubTab>(it =>
        {
            it.subTabType = kind;
            it.items = items;
            it.inventorySlots = slots;
        });
    }

    static InventorySlot AddSlot(SceneObject strip, int number)
    {
        // Slot 13 is on page 1, in row 13 % 8 / 4 = 1 and column 13 % 4 = 1. That gives x = 1080 -
        // 0.5 * 253 = 953.5 and y = -0.5 * 342 = -171, as pages lie side by side and row 0 is the
        // upper one.
        int page = number / SlotsPerPage, row = number % SlotsPerPage / ColumnCount, column = number % ColumnCount;
        float x = page * Width + (column - (ColumnCount - 1) / 2f) * (CardWidth + Gap), y = (0.5f - row) * (CardHeight + Gap);
        var host = Elements.AddHolder(strip, $"Slot{number}").Place(Anchor.Middle, x, y, CardWidth, CardHeight).Object;
        var card = ShopElements.AddGoodsCard(host, picture: null);
        // The whole card is pressed, its price as well.
        card.Price.Button.Ground.TakesPointer = false;
        var slot = host.Add<InventorySlot>(it =>
        {
            it.card = card;
            it.emptyText = "PREMIUM";
        });
        card.Control.onClick.Add(slot.OnSlotClicked);
        return slot;
    }

    /// <summary>Adds arrows at the rims, and below a dot for each page.</summary>
    static void AddPages(UiRect part, UiRect strip, int pages)
    {
        const float dotSize = 18, dotDistance = 40;
        // The slots run on to the right by one Width per page; the mask hides the pages that are
        // not in view.
        part.Object.Add<UiMask>();
        var ground = part.Object.Add<UiImage>(it => it.Colour = Rgba.Clear);
        // The clear image shows nothing but takes the pointer, so presses in the gaps between
        // cards land on the part as well.
        ground.TakesPointer = true;
        float dotsY = -part.Height / 2 + 12;
        var snaps = new SnapContainer[pages];
        for (int i = 0; i < pages; i++)
        {
            // Centres the dots: three pages give -40, 0 and 40.
            float x = (i - (pages - 1) / 2f) * dotDistance;
            Elements.AddBox(part.Object, new BoxLook(Style.Line) { Radius = Style.PillRadius }, "Page")
                .Place(Anchor.Middle, x, dotsY, dotSize, dotSize);
            var lit = Elements.AddBox(part.Object, new BoxLook(Style.Yellow.Bottom) { Radius = Style.PillRadius }, "Lit")
                .Place(Anchor.Middle, x, dotsY, dotSize + 6, dotSize + 6);
            // Page i is in view when the strip is moved left by i widths, so page 2 belongs to
            // -2160. Its yellow dot is larger than the plain one below and covers it.
            snaps[i] = new(-i * Width, lit.Object, i);
        }
        var left = AddArrow(part.Object, Anchor.Left, 40, 90);
        var right = AddArrow(part.Object, Anchor.Right, -40, -90);
        var snapper = part.Object.Add<ScrollSnapper>(it =>
        {
            it.container = strip;
            it.snapContainers = snaps;
            it.leftArrow = left.Object;
            it.rightArrow = right.Object;
        });
        // The snapper holds the arrows and the arrows call the snapper, so the presses are joined
        // once both exist.
        left.onClick.Add(snapper.GoLeftTab);
        right.onClick.Add(snapper.GoRightTab);
    }

    static UiButton AddArrow(SceneObject part, Vector2 anchor, float x, float turnDegrees)
    {
        var button = Buttons.AddPlain(part, Style.Blue, 30, "Arrow");
        button.Control.Place(anchor, x, 0, 66, 104);
        Elements.AddIcon(button.Face.Object, Icons.Arrow).Place(Anchor.Middle, 0, 0, 48, 48).Rect.TurnDegrees = turnDegrees;
        return button.Control;
    }

    static InventoryRightTabController AddColumn(SceneObject side, WardrobeScreen screen, List<SubTab> parts)
    {
        // The window reaches from 190 to 810 below the upper edge. Three buttons of 132 with gaps
        // of 26 take 448 of its 620; five would take 764 and be cut off by the mask.
        const float buttonSize = 128, topMargin = 190, windowHeight = 620, width = 230;
        // Cut off at the edge, behind which it waits.
        var window = Elements.AddHolder(side, "Parts").Place(Anchor.TopRight, -width / 2, -topMargin - windowHeight / 2, width, windowHeight);
        window.Object.Add<UiMask>();
        var column = Elements.AddPart<UiColumn>(window.Object, "Column", it =>
        {
            it.Spacing = 26;
            it.Alignment = Anchor.Right;
        }).Fill();
        var buttons = parts.Select(part =>
        {
            var button = Buttons.AddPlain(column.Object, Style.White, InventoryHeader.CornerRadius, $"{part.subTabType}Button");
            button.Control.Rect.Size = new(buttonSize, buttonSize + 4);
            var icon = Elements.AddIcon(button.Face.Object, picture: null).Fill(14, 12, 14, 12);
            var (first, second) = GetSampleItems(part.subTabType);
            // Runs for the parts of each shelf in turn, so the screen's one conditioner collects
            // the icons of all of them. The icon is made without a picture and handed over with
            // both sample items.
            screen.rightPanelIconConditioner.containers.Add(new(icon, first, second));
            var tab = button.Control.Object.Add<InventoryRightTabButton>(it =>
            {
                it.subTab = part;
                it.button = button;
                it.screen = screen;
            });
            button.Control.onClick.Add(tab.OnClicked);
            return tab;
        }).ToList();
        return window.Object.Add<InventoryRightTabController>(it =>
        {
            it.inventoryRightTabs = buttons;
            it.verticalLayoutGroup = column;
        });
    }

    /// <summary>The items whose pictures lead to a part: for ordinary characters, and for those who wear no clothes.</summary>
    static (WardrobeItem First, WardrobeItem Second) GetSampleItems(SubTabType kind)
    {
        // The two ids differ for the main and second colours; the other rows name one item twice.
        // Pets, and any kind without a row, come to Dog2. The ids must be in WardrobeItems: Find
        // gives null for an unknown one, and the ! lets that through to the icon's container.
        var (first, second) = kind switch
        {
            SubTabType.MainColor => ("MainCharacter", "StickmanBlue"),
            SubTabType.SecondColor => ("MainCharacterBlack", "StickmanOrange"),
            SubTabType.Premium => ("Fairy", "Fairy"),
            SubTabType.Hat => ("KingHat", "KingHat"),
            SubTabType.Glasses => ("Sunglasses2", "Sunglasses2"),
            SubTabType.Necklace => ("Tie2", "Tie2"),
            SubTabType.TopCloth => ("Tshirt3", "Tshirt3"),
            SubTabType.BottomCloth => ("Pants1", "Pants1"),
            SubTabType.Shoe => ("Shoes2", "Shoes2"),
            _ => ("Dog2", "Dog2"),
        };
        return (WardrobeItems.Find(first)!, WardrobeItems.Find(second)!);
    }

    /// <param name="Icon">Icon on the shelf's header.</param>
    /// <param name="Column">Place of the header in its row, counted from the left.</param>
    /// <param name="Parts">Kinds of items on the shelf, each with pages of its own.</param>
    sealed record Shelf(TabType Tab, Picture? Icon, int Column, params SubTabType[] Parts)
    {
        /// <summary>
        /// False unless the row in Shelves sets it, as those of the accessories and clothes do.
        /// </summary>
        public bool IsWearable { get; init; }
    }
}
