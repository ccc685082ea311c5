namespace Quenvar.Engine;

/// <summary>
/// Least and most of a number with which the game can live. One beyond them that was fetched or saved doesn't count. For what is fetched this holds
/// in a whole list, table or record, too, unless its numbers have limits of their own, and a number without any goes from 0 up. None is so large
/// that two of them are more than a whole number can hold.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LimitsAttribute(double min, double max = 1_000_000_000) : Attribute
{
    public static readonly LimitsAttribute Usual = new(0);

    public double Min => min;
    public double Max => max;

    public bool Allow(double number) => number >= min && number <= max;
}
