namespace PlovikStudio.Ads.InterstitialSystem;

/// <summary>The car wash has a pace of its own.</summary>
public sealed class CarwashInterstitialHandler(Building targetBuilding) : LateInterstitialHandler(targetBuilding)
{
    protected override float Period => GameManager.configs.carwashInterstitialFrequency;

    protected override float FirstDelay => GameManager.configs.firstInterDelayCarwash;
}
