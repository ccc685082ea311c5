using _Game.Scripts.CarWashSystems.UserInterfaces;

namespace Quenvar.Places;

/// <summary>Builds the rows in which the car wash sells workers and levels.</summary>
static class CarWashRows
{
    public const float Height = 208;

    const float CountWidth = 76;

    static readonly BoxLook Veil = new(Style.Card.Fade(0.93f)) { Radius = Style.ButtonRadius };

    /// <summary>The lock over a whole row, like that of one that can't be had yet.</summary>
    public static readonly Template<UiGroup> Lock = new("Lock", made =>
    {
        var veil = made.Add<UiImage>(image => image.Box = Veil).Fill();
        Elements.Label(veil.Object, "", Icons.Padlock, Style.Heading).Row.Fill(20, 0, 20);
        return made.Add<UiGroup>();
    });

    /// <param name="list">The list that the row goes into.</param>
    /// <param name="money">Icon of the money that is paid; none if the price says so itself.</param>
    /// <param name="lockedBy">What must come before, for rows that can be locked.</param>
    public static CarwashUpgradeRect Add(SceneObject list, Picture? money, string lockedBy = "")
    {
        var (row, buy, card) = SaleRows.Add(list, null, "", " ", money, Height);
        buy.Control.Named("Buy");
        CardWaits.Cover(card.Control);
        var ticket = Buttons.Labelled(row.End.Object, Style.Green, "", Icons.Ticket, 50);
        ticket.Ground.Place(Anchor.Left, -SaleRows.CardWidth / 2 - SaleRows.Gap, 0, SaleRows.CardWidth, SaleRows.ButtonHeight);
        var count = Elements.Text(row.Foot.Object, "", Style.Body.In(Style.SoftInk).At(29), Align.Right)
            .Place(Anchor.Right, -CountWidth / 2, 0, CountWidth, 40);
        var bar = Gauges.Bar(row.Foot.Object, Style.Green);
        bar.Ground.Fill(0, 3, CountWidth + 8);
        var notches = Elements.Holder(bar.Ground.Object, "Notches");
        notches.Fill();
        var veil = Elements.Box(row.Card.Object, Veil, "Lock").Fill(Height, 14, 14, 14);
        veil.TakesPointer = true;
        veil.Object.Active = false;
        Elements.Label(veil.Object, lockedBy, Icons.Padlock, Style.Heading).Row.Fill(20, 0, 20);
        return row.Card.Object.Add<CarwashUpgradeRect>(it =>
        {
            it.disabledImage = veil;
            it.buyButton = buy.Control;
            it.priceText = buy.Text;
            it.price = new(buy);
            it.rewardButton = card.Control;
            it.rewardText = card.Text;
            it.ticketButton = ticket.Control;
            it.ticketText = ticket.Text;
            it.titleText = row.Title;
            it.descriptionText = row.Description;
            it.progressText = count;
            it.progressBar = bar.Fill;
            it.buttonIcons = [buy.Icon, card.Icon];
            it.notches = notches.Object.Add<BarNotches>();
            it.spriteImage = row.Icon;
        });
    }
}
