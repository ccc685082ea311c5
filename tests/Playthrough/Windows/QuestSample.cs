/*
 * Opens one window of quests under two headings, with progress written in by hand. The rows go
 * into a column that sets the spacing and fills the width, so they appear in the order in which
 * they are added here.
 */
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>Quests in all their states.</summary>
static class QuestSample
{
    public static void Open()
    {
        var sheet = SampleWindow.Open("QUESTS", Style.Red, 1000, 1700);
        sheet.Sheet.Rect.AnchoredPosition = new(0, -78);
        var body = sheet.Body.Object;
        var column = Looks.Holder(body, "Quests").AtHead(0, 1560).Object.Add<UiColumn>(it =>
        {
            it.Spacing = 16;
            it.Widths = ChildSize.Fill;
        }).Object;
        Labels.Heading(column, "TODAY", "8:14:07");
        // Between them the rows cover the cases: claimed (30 of 30), reached but unclaimed (1 of
        // 1), under way (41 of 60) and not begun (0 of 1).
        Entries.Quest(column, Icons.Cashier, "Serve 30 customers", Icons.Money, "150", 172).Show(30, 30, isClaimed: true);
        Entries.Quest(column, Icons.Cloth, "Collect 60 dirty clothes", Icons.Diamond, "5", 172).Show(41, 60);
        Entries.Quest(column, Icons.Money, "Spend 500 money", Icons.Ticket, "1", 172).Show(120, 500);
        Labels.Heading(column, "YOUR BUSINESS");
        Entries.Quest(column, Icons.Washer, "Open the second machine", Icons.Diamond, "10").Show(1, 1);
        Entries.Quest(column, Icons.Washerman, "Hire 2 folders", Icons.Money, "150").Show(1, 2);
        Entries.Quest(column, Icons.Star, "Earn 1000 money", Icons.Diamond, "5").Show(640, 1000);
        Entries.Quest(column, Icons.Map, "Open the carpet shop", Icons.Diamond, "15").Show(0, 1);
    }
}
