namespace _Game.Scripts;

/// <summary>What the button that removes advertisements opens.</summary>
public enum NoAdsShowingStates
{
    Default,
    Bundle,
    Shop,
}
