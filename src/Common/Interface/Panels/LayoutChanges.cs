namespace _Game.Scripts;

/// <summary>Another place for an element, in a variant of a layout.</summary>
public sealed record PositionChanger(UiRect obj, Vector3 newPos);

/// <summary>Another scale for an element.</summary>
public sealed record ScaleChanger(UiRect obj, Vector3 newScale);

/// <summary>Another spacing and left margin for a row or column.</summary>
public sealed record SpaceChanger(UiFlow layout, float newSpace, int newLeft);
