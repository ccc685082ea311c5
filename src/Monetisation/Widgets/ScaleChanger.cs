namespace _Game.Scripts;

/// <summary>Another scale for an element.</summary>
public sealed record ScaleChanger(UiRect obj, Vector3 newScale);
