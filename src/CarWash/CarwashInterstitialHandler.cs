namespace PlovikStudio.Ads.InterstitialSystem;

/// <summary>Says when ad breaks come in the car wash, which has a pace of its own.</summary>
public sealed class CarwashInterstitialHandler(Building targetBuilding) : InterstitialAfterPurchaseHandler(targetBuilding)
{
    protected override float PeriodSeconds => LaundryRemoteConfig.Current.carwashInterstitialFrequency;

    protected override float FirstDelay => LaundryRemoteConfig.Current.firstInterDelayCarwash;
}
