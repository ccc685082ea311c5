namespace _Game.Scripts;

/// <summary>What the button that removes ads opens.</summary>
public enum NoAdsShowingStates
{
    Default,
    Bundle,
    Shop,
}
