namespace _Game.Scripts;

/// <summary>How good a prize of the mystery box is.</summary>
public enum QualityLevel
{
    Low,
    Moderate,
    Good,
    Best,
    Premium,
}
