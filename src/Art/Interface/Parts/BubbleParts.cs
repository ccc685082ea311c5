namespace Quenvar.Art;

/// <summary>A speech bubble: place the whole, put contents below the face.</summary>
public sealed record BubbleParts(UiRect Whole, UiImage Face);
