namespace _Game.Scripts;

/// <summary>Corner of the button that removes ads.</summary>
public enum NoAdsButtonPositions
{
    BottomLeft,
    BottomRight,
    TopLeft,
    TopRight,
}
