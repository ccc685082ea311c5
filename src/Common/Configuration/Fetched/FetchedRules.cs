namespace Quenvar.Common;

/// <summary>A table that means what it lacks: a fetched one isn't laid over the shipped one, but takes its place.</summary>
[AttributeUsage(AttributeTargets.Field)]
sealed class ReplacedWholeAttribute : Attribute;

/// <summary>A list or table without which nothing works: a fetched one that is empty doesn't count.</summary>
[AttributeUsage(AttributeTargets.Field)]
sealed class NeverEmptyAttribute : Attribute;
