namespace Quenvar.Art;

/// <summary>A button and the part of it that carries contents.</summary>
public sealed record PlainButtonParts(UiButton Control, UiImage Ground, UiRect Face);
