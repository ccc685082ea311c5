namespace PlovikStudio.Ads.InterstitialSystem;

/// <summary>Lets the player learn the laundry and buy a certain building before the time to the first ad begins to run.</summary>
public sealed class LaundryInterstitialHandler(Building targetBuilding) : InterstitialAfterPurchaseHandler(targetBuilding)
{
    protected override float PeriodSeconds => LaundryRemoteConfig.Current.interstitialFrequency;

    protected override float FirstDelay => 4.2f;

    protected override void Tick()
    {
        if (PersistManager.Instance.IsOnboardingDone) base.Tick();
    }
}
