namespace Quenvar.Art;

/// <summary>A window's sheet: contents go below Body.</summary>
public sealed record SheetParts(UiImage Sheet, UiRect Body, UiRect Ribbon, UiText Title, UiButton Close, SheetEnlarger Enlarger);
