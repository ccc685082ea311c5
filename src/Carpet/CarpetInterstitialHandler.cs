namespace PlovikStudio.Ads.InterstitialSystem;

/// <summary>Says when ad breaks come in the carpet shop, which has a pace of its own.</summary>
public sealed class CarpetInterstitialHandler(Building targetBuilding) : InterstitialAfterPurchaseHandler(targetBuilding)
{
    protected override float PeriodSeconds => LaundryRemoteConfig.Current.carpetInterstitialFrequency;

    protected override float FirstDelay => LaundryRemoteConfig.Current.firstInterDelayCarpet;
}
