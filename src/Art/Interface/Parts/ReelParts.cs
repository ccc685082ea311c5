namespace Quenvar.Art;

/// <summary>A strip that runs: its cards go below the places.</summary>
public sealed record ReelParts(UiImage Frame, UiRect[] Places);
