namespace _Game.Scripts;

/// <summary>What a subscription grants.</summary>
public class SubscriptionProperties
{
    /// <summary>Bonuses of the subscriber's character.</summary>
    public WardrobeItemProperties? givenCharacterProperties = new()
    {
        extraMovementSpeed = 100,
        extraStackCapacity = 100,
        extraStackSpeed = 100,
        extraIncome = 100,
    };
}
