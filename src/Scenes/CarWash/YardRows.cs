/*
 * Puts together one row of the upgrade list and hands its parts to a CarwashUpgradeRect, which
 * gets them without texts or prices. Add places the keys for buying, video and ticket at the row's
 * end, and a notched bar with a count at its foot. A veil covers the row while it is locked, and
 * Lock offers the same look as a template of its own.
 */
using _Game.Scripts.CarWashSystems.UserInterfaces;

namespace Quenvar.Places;

/// <summary>Builds the rows in which the car wash sells workers and levels.</summary>
static class YardRows
{
    public const float Height = 208;

    const float PriceWidth = 230, CardWidth = 116, KeyHeight = 122, Gap = 12, CountWidth = 76;

    static readonly BoxLook Veil = new(Style.Card.Fade(0.93f)) { Radius = Style.KeyRadius };

    /// <summary>Lies over a whole row, like the lock of one that can't be had yet.</summary>
    public static readonly Template<UiGroup> Lock = new("Lock", made =>
    {
        var veil = made.Add<UiImage>(image => image.Box = Veil).Fill();
        Looks.Label(veil.Object, "", Icons.Padlock, Style.Heading).Row.Fill(20, 0, 20);
        return made.Add<UiGroup>();
    });

    /// <param name="list">Where it goes.</param>
    /// <param name="money">What is paid with.</param>
    /// <param name="lockedBy">What must come before, for rows that can be locked.</param>
    public static CarwashUpgradeRect Add(SceneObject list, Picture? money, string lockedBy = "")
    {
        // The end is 230 + 12 + 116 = 358 wide, just enough for price key, gap and video key. The
        // ticket key isn't counted.
        var row = Entries.Row(list, null, "", " ", Height, PriceWidth + Gap + CardWidth);
        var end = row.End.Object;
        var buy = Keys.Button(end, Style.Green, "", money);
        buy.Press.Named("Buy");
        buy.Ground.Place(Spot.Right, -PriceWidth / 2, 0, PriceWidth, KeyHeight);
        var card = AddKey(Style.Blue, Icons.Video, CardWidth / 2);
        Gauges.CardCover(card.Press);
        // Lies outside the end, from -128 to -12, one gap to the left of the video key.
        var ticket = AddKey(Style.Green, Icons.Ticket, -CardWidth / 2 - Gap);
        var count = Looks.Text(row.Foot.Object, "", Style.Body.In(Style.SoftInk).At(29), Align.Right)
            .Place(Spot.Right, -CountWidth / 2, 0, CountWidth, 40);
        var bar = Gauges.Bar(row.Foot.Object, Style.Green);
        // Keeps 84 free on the right, the count's 76 and a space of 8, so that bar and number
        // don't touch.
        bar.Ground.Fill(0, 3, CountWidth + 8);
        var notches = Looks.Holder(bar.Ground.Object, "Notches");
        notches.Fill();
        var veil = Looks.Box(row.Card.Object, Veil, "Lock").Fill(Height, 14, 14, 14);
        // Catches presses, so that the keys under the veil can't be used while it shows.
        veil.TakesPointer = true;
        // Rows start unlocked; the veil is handed over as disabledImage to be switched on.
        veil.Object.Active = false;
        Looks.Label(veil.Object, lockedBy, Icons.Padlock, Style.Heading).Row.Fill(20, 0, 20);
        return row.Card.Object.Add<CarwashUpgradeRect>(it =>
        {
            it.disabledImage = veil;
            it.buyButton = buy.Press;
            it.priceText = buy.Text;
            it.price = new(buy);
            it.rewardButton = card.Press;
            it.rewardText = card.Text;
            it.ticketButton = ticket.Press;
            it.ticketText = ticket.Text;
            it.titleText = row.Title;
            it.descriptionText = row.Says;
            it.progressText = count;
            it.progressBar = bar.Fill;
            it.keyIcons = [buy.Icon, card.Icon];
            it.notches = notches.Object.Add<BarNotches>();
            it.spriteImage = row.Icon;
        });

        ButtonParts AddKey(Tone tone, Picture icon, float x)
        {
            var key = Keys.Button(end, tone, "", icon, 50);
            key.Ground.Place(Spot.Left, x, 0, CardWidth, KeyHeight);
            return key;
        }
    }
}
