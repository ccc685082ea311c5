namespace Quenvar.SceneBuilders;

/// <summary>A popup, to be shown, and its sheet, to be filled.</summary>
public sealed record PopupParts(Popup Popup, SheetParts Sheet);
