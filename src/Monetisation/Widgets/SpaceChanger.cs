namespace _Game.Scripts;

/// <summary>Another spacing and left margin for a row or column.</summary>
public sealed record SpaceChanger(UiFlow layout, float newSpace, int newLeft);
