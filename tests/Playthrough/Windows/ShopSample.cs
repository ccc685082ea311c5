/*
 * Builds a sample shop from top to bottom in one scrolling column: a wide offer, three shelves of
 * goods, two workers and two costumes. Shelf and AddCostume do the repeated work, and the order of
 * the calls in Open is the order in the list. Prices and amounts are fixed here; cards are put in
 * their states by calling Sell or Own.
 */
using _Game.Scripts;
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>Wide offers, shelves of three and a costume that turns.</summary>
static class ShopSample
{
    public static void Open()
    {
        var sheet = SampleWindow.Open("SHOP", Style.Yellow, 1024, 1650);
        sheet.Sheet.Rect.AnchoredPosition = new(0, -92);
        var column = Panels.List(sheet.Body.Object).Column;
        column.Padding = new(0, 0, 34, 14);
        var list = column.Object;

        var box = Wares.Offer(list, "BIG BOX", Style.Purple, PriceTag.Store(2.99m), (Icons.Money, "500"), (Icons.Diamond, "20"), (Icons.Ticket, "5"));
        Wares.Heap(box.Stage.Object, 350, Icons.DiamondChest, Icons.MoneyPile, Icons.Tickets, Icons.Money, Icons.Diamonds);
        var flag = Labels.Flag(box.Card.Object, "ALL IN ONE", Style.Red, 34);
        flag.Ground.Rect.Anchor = Spot.TopLeft;
        flag.Ground.Rect.AnchoredPosition = new(136, -8);

        Labels.Heading(list, "DIAMONDS");
        Shelf(list, PriceTag.Store, (Icons.Diamond, "10", 0.99m), (Icons.Diamonds, "30", 1.99m), (Icons.DiamondChest, "60", 3.99m));
        Labels.Heading(list, "TICKETS");
        Shelf(list, PriceTag.Store, (Icons.Ticket, "2", 0.99m), (Icons.Tickets, "5", 1.99m), (Icons.Tickets, "10", 2.99m));
        Labels.Heading(list, "MONEY");
        // Amounts are decimals so that one Shelf serves store prices and diamonds alike; the cast
        // back to int loses nothing with these whole numbers.
        Shelf(list, price => PriceTag.Diamonds((int)price), (Icons.Money, "200", 10), (Icons.MoneyPile, "525", 25), (Icons.MoneyPile, "1300", 600));

        Labels.Heading(list, "WORKERS");
        var workers = Wares.Grid(list, 2, 2, 460);
        Wares.Card(workers[0].Object, Portraits.Whole("sample worker", Cast.Worker(1)), "Two more hands", 96).Sell(PriceTag.Store(1.99m));
        Wares.Card(workers[1].Object, Icons.Shoe, "Quick crew", 96).Own();
        Labels.Heading(list, "COSTUMES");
        AddCostume(list, "FAIRY", Style.Blue, SkinTypes.Fairy, 3.99m, (Icons.Diamond, "3 A DAY"), (Icons.Ticket, "1 A DAY"));
        // AddCostume gives the offer back so that it can be marked as owned here; the fairy above
        // stays for sale.
        AddCostume(list, "DISCO QUEEN", Style.Purple, SkinTypes.Barbie, 3.99m, (Icons.Money, "250"), (Icons.Diamond, "5")).Own();
    }

    /// <summary>The same list, lower down.</summary>
    public static void OpenAtEnd()
    {
        Open();
        // Waits a second after opening, then looks for the scroll and sends it to its end.
        Later.Real(1, () => Scenes.FindFirst<UiScroll>()!.Progress = 1);
    }

    /// <summary>
    /// Lays the goods out three to a row, one place for each. The caller passes the function that
    /// makes a price tag out of the number, which decides the currency.
    /// </summary>
    static void Shelf(SceneObject list, Func<decimal, PriceTag> priced, params (Picture Picture, string Amount, decimal Price)[] goods)
    {
        var places = Wares.Grid(list, goods.Length, 3, 340);
        for (int i = 0; i < goods.Length; i++)
        {
            var price = priced(goods[i].Price);
            // Only diamond prices can be too dear. The limit of 340 is what SampleWindow.Show
            // hands out, so of the money shelf 10 and 25 can be paid and 600 can't; a change there
            // has to be made here too.
            Wares.Card(places[i].Object, goods[i].Picture, goods[i].Amount, 96)
                .Sell(price, isTooDear: price.Icon == Icons.Diamond && goods[i].Price > 340);
        }
    }

    /// <summary>
    /// The stand is created on the stage of the offer and placed at the same 480 by 480 that it is
    /// created with.
    /// </summary>
    static OfferParts AddCostume(SceneObject list, string title, Tone tone, SkinTypes skin, decimal price, params (Picture, string)[] contents)
    {
        var offer = Wares.Offer(list, title, tone, PriceTag.Store(price), contents);
        // The head looks out over the card.
        var stand = LiveStand.Create(offer.Stage.Object, PlayerSkins.Of(skin), 480, 480);
        stand.Picture.Place(Spot.Bottom, 0, 240, 480, 480);
        stand.Stand.Swing = 40;
        return offer;
    }
}
