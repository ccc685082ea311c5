namespace Quenvar.Art;

/// <summary>A counter for one currency, to write the amount on.</summary>
public sealed record CurrencyCounterParts(UiImage Ground, UiImage Icon, UiText Amount);
