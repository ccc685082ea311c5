namespace Quenvar.Art;

/// <summary>An icon beside a text, to change either and to place both as one row.</summary>
public sealed record LabelParts(UiRow Row, UiImage Icon, UiText Text);
