namespace _Game.Scripts;

/// <summary>Where a shared button stands on the screen.</summary>
public enum ButtonPositionState
{
    BottomLeft,
    BottomRight,
    TopLeft,
    TopRight,
    MiddleRight,
}
