namespace _Game.Scripts;

/// <summary>Another place for an element, in a variant of a layout.</summary>
public sealed record PositionChanger(UiRect obj, Vector3 newPos);
