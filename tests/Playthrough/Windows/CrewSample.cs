/*
 * Opens a window filled with fixed sample data, without reading any state of the game. Open builds
 * the tabs and a column, then has Add put one row into it for each job. Add returns the parts of
 * its row, which is how the last one can be locked afterwards.
 */
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>Who can be hired for the car wash.</summary>
static class CrewSample
{
    static readonly Outfit Repairer = Cast.Mechanic, PaperCarrier = Cast.Worker(3).With(Accessories.Cap.In(0xFFC53D, 0x2390F2));

    public static void Open()
    {
        var body = SampleWindow.Open("CAR WASH CREW", Style.Green, 1000, 1296).Body.Object;
        var tabs = Keys.Tabs(body, Style.Blue, "HIRE", "TRAIN");
        tabs.Whole.AtHead(0, 104);
        tabs.Show(0);
        // Sits on the second tab, TRAIN; the text starts empty because Count fills in the number.
        var badge = Labels.Badge(tabs.Tabs[1].Press.Object, "");
        badge.Ground.Place(Spot.TopRight, -34, -8, 50, 50);
        badge.Count(2);
        var column = Looks.Holder(body, "Crew").AtHead(128, 1100).Object.Add<UiColumn>(it =>
        {
            it.Spacing = 18;
            it.Widths = ChildSize.Fill;
        }).Object;
        Add(column, "washer", Cast.Worker(1), "Washer", "Foams and rinses", 3, 1, PriceTag.Money("700"));
        Add(column, "repairer", Repairer, "Repairer", "Knocks out dents", 3, 0, PriceTag.Card);
        Add(column, "engineer", Cast.Engineer(2), "Engineer", "Mends the machines", 1, 0, PriceTag.Money("480"), isTooDear: true);
        var locked = Add(column, "paper carrier", PaperCarrier, "Paper carrier", "Open the toilets first", 1, 0, PriceTag.Money("550"));
        // Add has already put a price into the end of this row, so the first child there is
        // switched off before the row is locked.
        locked.End.Object.Child(0).Active = false;
        locked.Lock();
        Labels.Note(body, "More jobs come with more bays", Icons.Padlock).Row.Object.Parent!.Find<UiImage>()!.AtFoot(0, 96);
    }

    static RowParts Add(SceneObject column, string id, Outfit outfit, string title, string says, int places, int hired, PriceTag price,
        bool isTooDear = false)
    {
        var row = Entries.Row(column, Portraits.Bust($"sample {id}", outfit), title, says);
        Gauges.CountedSteps(row.Foot.Object, places).Show(hired, Style.Green);
        var key = Wares.Price(row.End.Object, price);
        key.Key.Ground.Fill();
        // The key is built with the price and then shown with it again, as only this call takes
        // isTooDear; of the four rows, just the engineer sets it.
        key.Show(price, isTooDear);
        return row;
    }
}
