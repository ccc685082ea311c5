namespace Quenvar.Art;

/// <summary>A button of the play screen, to change its caption and show its badge.</summary>
public sealed record HudButtonParts(UiButton Control, UiImage Ground, UiImage Icon, UiText Caption, BadgeParts Badge);
