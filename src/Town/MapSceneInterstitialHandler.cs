namespace PlovikStudio.Ads.InterstitialSystem;

/// <summary>On the map time counts at once.</summary>
public sealed class MapSceneInterstitialHandler : InterstitialHandler
{
    protected override float Period => GameManager.configs.interstitialFrequency;

    protected override void Resolve() => SubscribeTimer();
}
