namespace Quenvar.Common;

/// <summary>
/// Least and most of a fetched number with which the game can live. Holds for all numbers in a list, table or record, too, unless they have limits
/// of their own. A number without any goes from 0 up. None is so large that two of them are more than a whole number can hold.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
sealed class LimitsAttribute(double min, double max = 1_000_000_000) : Attribute
{
    public static readonly LimitsAttribute Usual = new(0);

    public double Min => min;
    public double Max => max;
}

/// <summary>A table that means what it lacks: a fetched one isn't laid over the shipped one, but takes its place.</summary>
[AttributeUsage(AttributeTargets.Field)]
sealed class ReplacedWholeAttribute : Attribute;

/// <summary>A list or table without which nothing works: a fetched one that is empty doesn't count.</summary>
[AttributeUsage(AttributeTargets.Field)]
sealed class NeverEmptyAttribute : Attribute;
