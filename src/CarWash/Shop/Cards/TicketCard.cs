namespace _Game.Scripts;

/// <summary>The car wash shop's card that sells tickets, which pay for offers in place of ads.</summary>
public sealed class TicketCard : StoreCard
{
    public UiText givenTicketText = null!;

    public override void Resolve(CarwashIAPShop shop)
    {
        base.Resolve(shop);
        givenTicketText.Text = $"+{offerPrize.tickets}";
    }
}
