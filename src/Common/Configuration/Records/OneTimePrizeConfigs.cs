namespace _Game.Scripts;

/// <summary>Money that lies in town once, before the house of a business.</summary>
public class OneTimePrizeConfigs
{
    public int givenMoney = 200;
    public bool isActive;
}
