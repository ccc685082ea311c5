namespace Quenvar.Art;

/// <summary>An entry of a list: a strip may go into Foot, buttons into End.</summary>
public sealed record RowParts(UiImage Card, UiImage Plate, UiImage Icon, UiText Title, UiText Description, UiRect Foot, UiRect End);
