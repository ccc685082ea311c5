namespace _Game.Scripts;

/// <summary>What a card of the car wash's shop gives.</summary>
public class CarwashOfferConfig
{
    public float duration;
    public int money;
    public int ticket;
    public int superPotion;
    public int doubleMoney;
}
