namespace _Game.Scripts;

/// <summary>Platforms on which an offer is shown before an interstitial.</summary>
public enum InterCondition
{
    NonePlatform,
    GooglePlay,
    AppStore,
    EveryPlatform,
}
