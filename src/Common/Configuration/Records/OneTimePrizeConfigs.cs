namespace _Game.Scripts;

/// <summary>Money that lies on a map once.</summary>
public class OneTimePrizeConfigs
{
    public int givenMoney = 200;
    public bool isActive;
}
