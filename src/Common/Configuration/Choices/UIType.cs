namespace _Game.Scripts;

/// <summary>Style of the heads-up display.</summary>
public enum UIType
{
    Default,
    Square,
    Curve,
}
