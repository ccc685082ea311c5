namespace PlovikStudio.Ads.InterstitialSystem;

/// <summary>Times the advertisements in town, where the time counts at once.</summary>
public sealed class MapSceneInterstitialHandler : InterstitialHandler
{
    protected override float PeriodSeconds => LaundryRemoteConfig.Current.interstitialFrequency;

    protected override void Resolve() => SubscribeTimer();
}
