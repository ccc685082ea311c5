namespace Quenvar.Art;

/// <summary>A section's heading, with the time left at its end.</summary>
public sealed record HeadingParts(UiRect Line, UiText Name, BadgeParts Time);
