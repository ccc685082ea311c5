namespace Quenvar.Art;

/// <summary>A bar of progress, to fill and to write on.</summary>
public sealed record GaugeParts(UiImage Ground, UiImage Fill, UiText Text);
