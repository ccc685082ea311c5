namespace Quenvar.Art;

/// <summary>One part of an offer with its amount.</summary>
public sealed record PortionParts(UiImage Ground, UiImage Icon, UiText Text);
