/*
 * Fills three sample windows with fixed contents: a list of quests, a week of presents and a
 * mystery box. Each open method gets a sheet from SampleWindow.Open and hangs headings, entries
 * and keys on its body; amounts, clocks and progress are written in by hand, not read from the
 * game. The week and the box take their pictures from the two static arrays. The box alone answers
 * a key: its strip spins on opening and again on a press.
 */
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>Quests, the presents of a week, and the strip of the mystery box.</summary>
static class GiftSamples
{
    const float SpinSeconds = 5;

    /// <summary>
    /// The order is the order of the days: index 3, 400 money, is the one that OpenWeek shows as
    /// today's and names on its claim key, so the two must be changed together.
    /// </summary>
    static readonly (Picture, string)[]
        Week =
        [
            (Icons.Money, "100"), (Icons.Ticket, "1"), (Icons.Diamond, "5"), (Icons.MoneyPile, "400"), (Icons.Tickets, "3"), (Icons.Diamonds, "15"),
            (Icons.DiamondChest, "50"),
        ],
        Prizes = [(Icons.Money, "200"), (Icons.Diamond, "5"), (Icons.Ticket, "1"), (Icons.MoneyPile, "900"), (Icons.DiamondChest, "40")];

    public static void OpenQuests()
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
        Entries.Quest(column, Icons.Cashier, "Serve 30 customers", Icons.Money, "150", 172).Show(30, 30, isClaimed: true);
        Entries.Quest(column, Icons.Cloth, "Collect 60 dirty clothes", Icons.Diamond, "5", 172).Show(41, 60);
        Entries.Quest(column, Icons.Money, "Spend 500 money", Icons.Ticket, "1", 172).Show(120, 500);
        Labels.Heading(column, "YOUR BUSINESS");
        // A goal reached but not yet claimed, unlike the first quest, which passes isClaimed.
        Entries.Quest(column, Icons.Washer, "Open the second machine", Icons.Diamond, "10").Show(1, 1);
        Entries.Quest(column, Icons.Washerman, "Hire 2 for clean clothes", Icons.Money, "150").Show(1, 2);
        Entries.Quest(column, Icons.Star, "Earn 1000 money", Icons.Diamond, "5").Show(640, 1000);
        Entries.Quest(column, Icons.Map, "Open the carpet shop", Icons.Diamond, "15").Show(0, 1);
    }

    public static void OpenWeek()
    {
        var body = SampleWindow.Open("DAILY GIFTS", Style.Red, 1000, 940).Body.Object;
        var days = Presents.Week(body, Week);
        // Days 0 to 2 are taken, day 3 is today's and later ones are still to come.
        for (int i = 0; i < days.Length; i++) days[i].Show(i < 3 ? DayState.Taken : i == 3 ? DayState.Today : DayState.Coming);
        // Swells to 1.05 and back, half a second each way, without end.
        days[3].Card.Object.ScaleTo(1.05f, 0.5f).Ease(Ease.InOutSine).Loops(Tween.Endless, LoopKind.Yoyo).Real();
        Looks.Text(body, "A new one every day. Miss a day and go on where you were.", Style.Small).AtFoot(176, 44);
        Keys.Button(body, Style.Green, "CLAIM 400", Icons.MoneyPile, 52).Ground.Place(Spot.Bottom, 0, 80, 560, 140);
    }

    public static void OpenBox()
    {
        var body = SampleWindow.Open("MYSTERY BOX", Style.Purple, 960, 1370).Body.Object;
        var show = Panels.Showcase(body, Icons.Mystery, 360);
        show.Ground.AtHead(0, 470);
        Labels.Timer(show.Ground.Object, "4:32", isOnPicture: true).Ground.Place(Spot.TopRight, -124, -52, 196, 56);
        var reel = Presents.Reel(body, Prizes);
        reel.Frame.AtHead(500, 320);
        Looks.Text(body, "One of these is in the box.", Style.Heading).AtHead(854, 56);
        var spin = Wares.Price(body, PriceTag.Card with { Text = "SPIN FOR FREE" }, 50).Key;
        spin.Ground.AtFoot(150, 130);
        Wares.Price(body, PriceTag.Tickets(1), 50).Key.Ground.AtFoot(0, 130);
        spin.Press.onClick.Add(Spin);
        Spin();

        // Can be called in the middle of a spin: the running tween is killed first, or two of them
        // would write Middle at once. The next spin then goes on from where the strip stands.
        void Spin()
        {
            Tweens.Kill(reel.Reel);
            // Rounding down before adding makes the strip stop at a whole number, wherever it was:
            // from 7.6 it goes to 7 + 23 = 30.
            float end = MathF.Floor(reel.Reel.Middle) + 23;
            Tween.To(reel.Reel, static it => it.Middle, static (it, value) => it.Middle = value, end, SpinSeconds).Ease(Ease.OutCubic).Real();
        }
    }
}
