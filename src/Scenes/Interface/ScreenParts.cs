namespace Quenvar.SceneBuilders;

/// <summary>The fader that opens a screen, and the screen's sheet, to be filled.</summary>
public sealed record ScreenParts(PanelFader Fader, SheetParts Sheet);
