namespace Quenvar.Art;

/// <summary>A short text on a coloured ground.</summary>
public sealed record BadgeParts(UiImage Ground, UiText Text);
