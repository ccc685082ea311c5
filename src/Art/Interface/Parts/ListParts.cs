namespace Quenvar.Art;

/// <summary>A list that scrolls: its entries go below the column.</summary>
public sealed record ListParts(UiScroll Scroll, UiColumn Column);
