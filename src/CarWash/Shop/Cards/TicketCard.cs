namespace _Game.Scripts;

/// <summary>Sells tickets.</summary>
public sealed class TicketCard : StoreCard
{
    public UiText givenTicketText = null!;

    public override void Resolve(CarwashIAPShop shop)
    {
        base.Resolve(shop);
        givenTicketText.Text = $"+{offerPrize.tickets}";
    }
}
