namespace PlovikStudio.Ads.InterstitialSystem;

/// <summary>Says when ad breaks come in the car wash, which has a pace of its own.</summary>
public sealed class CarwashInterstitialHandler(Building targetBuilding) : InterstitialAfterPurchaseHandler(targetBuilding)
{
    protected override float PeriodSeconds => GameManager.configs.carwashInterstitialFrequency;

    protected override float FirstDelay => GameManager.configs.firstInterDelayCarwash;
}
