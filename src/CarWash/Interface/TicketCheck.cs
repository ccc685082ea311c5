namespace Quenvar.CarWash;

/// <summary>Sits on a button that takes tickets, and tells whether the player has enough of them. Follows the wallet while it is shown.</summary>
public sealed class TicketCheck : Component
{
    public PriceButtonParts button = null!;

    public int Price
    {
        get;
        set
        {
            field = value;
            TintPrice();
        }
    } = 1;

    protected override void OnEnable()
    {
        IdleInventory.onMoneyChange += TintPrice;
        TintPrice();
    }

    protected override void OnDisable() => IdleInventory.onMoneyChange -= TintPrice;

    void TintPrice() => button.SetTone(Style.Green, isTooDear: IdleInventory.TotalTicket < Price);
}
