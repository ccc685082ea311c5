namespace Quenvar.Art;

/// <summary>A picture on show; more may be put on the ground beside it.</summary>
public sealed record ShowcaseParts(UiImage Ground, UiImage Icon);
