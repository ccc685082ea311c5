namespace _Game.Scripts;

/// <summary>Tickets that a rewarded offer costs: always the same, or by game level.</summary>
public class RwPopupTicketCost
{
    public int? amount;
    public List<int>? amountsByLevels;
}
