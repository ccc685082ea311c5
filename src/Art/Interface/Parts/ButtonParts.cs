namespace Quenvar.Art;

/// <summary>A button with its text and icon; the icon is switched off if there is none.</summary>
public sealed record ButtonParts(UiButton Control, UiImage Ground, UiImage Icon, UiText Text);
