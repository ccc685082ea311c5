namespace Quenvar.Common;

/// <summary>Most that everything worn adds up to without configuration.json, which says it for the game.</summary>
static class DefaultBonusLimits
{
    const int Limit = 150;

    public static WardrobeItemProperties All() => new()
    {
        extraStackCapacityNonPercent = Limit,
        extraMovementSpeed = Limit,
        extraStackCapacity = Limit,
        extraStackSpeed = Limit,
        extraIncome = Limit,
    };
}
