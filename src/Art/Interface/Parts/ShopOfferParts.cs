namespace Quenvar.Art;

/// <summary>A wide offer: pictures go onto the stage.</summary>
public sealed record ShopOfferParts(UiImage Card, UiRect Stage, UiText Title, UiRow Contents, PriceButtonParts Price, UiText Owned);
