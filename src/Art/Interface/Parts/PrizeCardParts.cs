namespace Quenvar.Art;

/// <summary>A card on the strip, to show a prize on.</summary>
public sealed record PrizeCardParts(UiImage Card, UiImage Icon, UiText Text);
