namespace Quenvar.Art;

/// <summary>A line on a board of names, to say who it is and how many points he has.</summary>
public sealed record RankParts(UiImage Card, UiRect Circle, UiText Number, UiText Name, UiText Score);
