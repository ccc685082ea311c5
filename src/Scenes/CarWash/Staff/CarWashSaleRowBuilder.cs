using _Game.Scripts.CarWashSystems.UserInterfaces;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the rows in which the car wash sells workers and levels.</summary>
static class CarWashSaleRowBuilder
{
    public const float Height = 208;

    const float CountWidth = 76;

    /// <summary>Nothing of the row shows through.</summary>
    static readonly BoxLook Veil = new(Style.Card) { Radius = Style.ButtonRadius };

    /// <summary>The lock over a whole row, like that of one that can't be had yet.</summary>
    public static readonly Template<UiGroup> Lock = new("Lock", made =>
    {
        var veil = made.Add<UiImage>(image => image.Box = Veil).Fill();
        Elements.AddLabel(veil.Object, "", Icons.Padlock, Style.Heading).Row.Fill(20, 0, 20);
        return made.Add<UiGroup>();
    });

    /// <param name="list">The list that the row goes into.</param>
    /// <param name="money">Icon of the money that is paid; none if the price says so itself.</param>
    /// <param name="lockedBy">What must come before, for rows that can be locked.</param>
    public static CarwashUpgradeRect Add(SceneObject list, Picture? money, string lockedBy = "")
    {
        var (row, buy, reward) = SaleRowBuilder.Add(list, icon: null, title: "", description: " ", money, Height);
        var ticket = Buttons.AddLabelled(row.End.Object, Style.Green, "", Icons.Ticket, 50);
        ticket.Ground.Place(
            Anchor.Left, -SaleRowBuilder.AdButtonWidth / 2 - SaleRowBuilder.Gap, 0, SaleRowBuilder.AdButtonWidth, SaleRowBuilder.ButtonHeight);
        var count = Elements.AddText(row.Foot.Object, "", Style.Body.In(Style.SoftInk).Sized(29), TextAlignment.Right)
            .Place(Anchor.Right, -CountWidth / 2, 0, CountWidth, 40);
        var bar = Gauges.AddBar(row.Foot.Object, Style.Green);
        bar.Ground.Fill(0, 3, CountWidth + 8);
        var notches = Elements.AddHolder(bar.Ground.Object, "Notches");
        notches.Fill();
        var veil = Elements.AddBox(row.Card.Object, Veil, "Lock").Fill(Height, 14, 14, 14);
        veil.TakesPointer = true;
        veil.Object.Active = false;
        Elements.AddLabel(veil.Object, lockedBy, Icons.Padlock, Style.Heading).Row.Fill(20, 0, 20);
        return row.Card.Object.Add<CarwashUpgradeRect>(it =>
        {
            it.disabledImage = veil;
            it.buyButton = buy.Control;
            it.priceText = buy.Text;
            it.price = new(buy);
            it.rewardButton = reward.Control;
            it.rewardText = reward.Text;
            it.ticketButton = ticket.Control;
            it.ticketText = ticket.Text;
            it.titleText = row.Title;
            it.descriptionText = row.Description;
            it.progressText = count;
            it.progressBar = bar.Fill;
            it.buttonIcons = [buy.Icon, reward.Icon];
            it.notches = notches.Object.Add<BarNotches>();
            it.spriteImage = row.Icon;
        });
    }
}
