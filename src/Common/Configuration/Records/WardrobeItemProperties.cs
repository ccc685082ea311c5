namespace _Game.Scripts;

/// <summary>What wearing something adds. Bonuses are per cent except for whole items carried; a missing one (null) is not the same as 0.</summary>
public class WardrobeItemProperties
{
    [JsonConverter(typeof(WholeNumberConverter)), Limits(0, 1000)]
    public int? extraStackCapacityNonPercent;

    [Limits(0, 1000)] public float? extraMovementSpeed;
    [Limits(0, 1000)] public float? extraStackCapacity;
    [Limits(0, 1000)] public float? extraStackSpeed;
    [Limits(0, 1000)] public float? extraIncome;

    public void Clear() => ResetWardrobeItemProperties(0, 0, 0, 0, 0);

    public void ResetWardrobeItemProperties(float? movementSpeed, float? stackCapacity, float? stackSpeed, float? income, int stackCapacityNonPercent)
    {
        extraMovementSpeed = movementSpeed;
        extraStackCapacity = stackCapacity;
        extraStackSpeed = stackSpeed;
        extraIncome = income;
        extraStackCapacityNonPercent = stackCapacityNonPercent;
    }

    /// <summary>Adds the other's bonuses to these. One that only the other has stays missing: clear a total before summing up.</summary>
    public void AddProperty(WardrobeItemProperties other)
    {
        if (other.extraStackCapacityNonPercent is { } items) extraStackCapacityNonPercent += items;
        if (other.extraMovementSpeed is { } movementSpeed) extraMovementSpeed += movementSpeed;
        if (other.extraStackCapacity is { } capacity) extraStackCapacity += capacity;
        if (other.extraStackSpeed is { } stackSpeed) extraStackSpeed += stackSpeed;
        if (other.extraIncome is { } income) extraIncome += income;
    }

    /// <summary>Cuts each bonus to the most that is allowed.</summary>
    public void Limit(WardrobeItemProperties limits)
    {
        if (extraStackCapacityNonPercent > limits.extraStackCapacityNonPercent) extraStackCapacityNonPercent = limits.extraStackCapacityNonPercent;
        if (extraMovementSpeed > limits.extraMovementSpeed) extraMovementSpeed = limits.extraMovementSpeed;
        if (extraStackCapacity > limits.extraStackCapacity) extraStackCapacity = limits.extraStackCapacity;
        if (extraStackSpeed > limits.extraStackSpeed) extraStackSpeed = limits.extraStackSpeed;
        if (extraIncome > limits.extraIncome) extraIncome = limits.extraIncome;
    }
}
