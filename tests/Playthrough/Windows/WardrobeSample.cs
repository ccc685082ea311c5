/*
 * Builds a sample wardrobe on a layer of its own instead of in a SampleWindow: sky and rays
 * behind, and a frame of 1080 by 1920 with a live figure, counters, stats and a sheet of hats.
 * Open makes the layer and the frame, then passes the frame to the three Add methods, which hang
 * their parts on it. Nothing is read from the inventory; the states of the cards are set by hand.
 */
using Quenvar.Art;
using Quenvar.Engine;
using Quenvar.Places;

namespace Quenvar.Playthrough;

/// <summary>Somebody to dress, above a grid for one thumb with every state that a garment can be in.</summary>
static class WardrobeSample
{
    static readonly BoxLook Sky = new(0x8FDDF2, 0xC9F0F8, default),
        Chip = new BoxLook(Rgba.White.Fade(0.86f)) { Radius = Style.Pill }.Raised(5, 10, 0.16f);

    /// <summary>
    /// The portraits are made once for the class and used again at each opening. The order counts:
    /// AddSheet sets the states by index and needs at least eight hats.
    /// </summary>
    static readonly Picture[] Hats = [.. new[] { "CapHat", "CatHat1", "KingHat", "HarryHat", "CatHat2", "SailorHat", "FrankensteinHat", "PumpkinHat" }
        .Select(hat => Portraits.Of(hat, Costumes.Of(hat)))];

    public static void Open()
    {
        var layer = Looks.Layer("Sample wardrobe", Windows.ShopOrder).Object;
        // Fills the whole layer and takes the pointer, so that a tap beside the controls ends
        // here.
        Looks.Box(layer, Sky, "Sky").Fill().TakesPointer = true;
        layer.Add<StillWorld>();
        Panels.Rays(layer, 0.5f).Place(Spot.Top, 0, -560, 2600, 2600);
        var frame = Looks.Holder(layer, "Frame").Place(Spot.Bottom, 0, 960, 1080, 1920).Object;
        var stand = LiveStand.Create(frame, Cast.MainCharacter.With(Accessories.Crown), 820, 900);
        stand.Picture.Place(Spot.Top, 0, -530, 820, 900);
        AddCounters(frame);
        AddStats(frame);
        AddSheet(frame);
        Keys.Close(frame).Place(Spot.TopRight, -88, -84, 104, 108);
    }

    static void AddCounters(SceneObject frame)
    {
        Gauges.Counter(frame, Icons.Money, "12.4K").Ground.Place(Spot.TopLeft, 190, -76, 250, 80);
        Gauges.Counter(frame, Icons.Diamond, "18", canBuy: true).Ground.Place(Spot.TopLeft, 500, -76, 270, 80);
    }

    static void AddStats(SceneObject frame)
    {
        (Picture, string)[] stats = [(Icons.Shoe, "+10%"), (Icons.Cloth, "+2"), (Icons.Money, "+15%")];
        for (int i = 0; i < stats.Length; i++)
        {
            // The chips stand at -380, -496 and -612: a step of 116 with a height of 92 leaves 24
            // between them.
            var chip = Looks.Box(frame, Chip, "Stat").Place(Spot.TopLeft, 152, -380 - i * 116, 228, 92);
            Looks.Icon(chip.Object, stats[i].Item1).Place(Spot.Left, 58, 0, 76, 76);
            Looks.Text(chip.Object, stats[i].Item2, Style.Heading.At(42).In(Style.Green.Lip), Align.Left).Fill(110, 0, 16);
        }
    }

    static void AddSheet(SceneObject frame)
    {
        var look = Panels.Paper.Raised(-8, 30, 0.3f);
        var sheet = Looks.Box(frame, look, "Sheet").Place(Spot.Bottom, 0, 470, 1080, 1060).Object;
        var tabs = Keys.Tabs(sheet, Icons.Crown, Icons.Shirt, Icons.Trousers, Icons.Shoe, Icons.Backpack);
        tabs.Whole.AtHead(-72, 140, 52);
        tabs.Show(0);
        // The badge hangs on the second tab, the shirt, while the first is the one shown; so a tab
        // with news can be seen beside the chosen one.
        var badge = Labels.Badge(tabs.Tabs[1].Press.Object, "");
        badge.Ground.Place(Spot.TopRight, -10, -10, 50, 50);
        badge.Count(3);
        var column = Looks.Holder(sheet, "Hats").AtHead(104, 660, 44);
        var rows = column.Object.Add<UiColumn>(it =>
        {
            it.Spacing = Style.Gap;
            it.Widths = ChildSize.Fill;
        });
        // Four to a row, so the eight hats fill two rows.
        var places = Wares.Grid(rows.Object, Hats.Length, 4, 322);
        // ToArray builds the cards at once and a single time; the calls below then set states on
        // these same cards.
        var goods = Hats.Select((hat, i) => Wares.Card(places[i].Object, hat)).ToArray();
        goods[0].Own(isWorn: true);
        goods[1].Own();
        // This hat is both for sale and selected, and the first large key under the grid repeats
        // its price of 15 diamonds.
        goods[2].Sell(PriceTag.Diamonds(15));
        goods[2].Select(true);
        goods[3].Sell(PriceTag.Money("900"));
        // Dear by the counter above, which shows 18 diamonds: 25 is too much, while the 15 of the
        // selected hat can be paid.
        goods[4].Sell(PriceTag.Diamonds(25), isTooDear: true);
        goods[5].Sell(PriceTag.Cards(1, 2));
        goods[6].Sell(PriceTag.Tickets(2));
        goods[7].Lock("Open the carpet shop");
        // With centres 480 apart and a width of 440, the two keys leave 40 between them.
        Wares.Price(sheet, PriceTag.Diamonds(15), 52).Key.Ground.Place(Spot.Bottom, -240, 150, 440, 132);
        Wares.Price(sheet, PriceTag.Cards(0, 2), 52).Key.Ground.Place(Spot.Bottom, 240, 150, 440, 132);
    }
}
