/*
 * Ties the offer of the first engineer to breakdowns. The base class asks IsDue when it is
 * resolved and, while listening, at each maintenance event; the hiring itself is inherited.
 */
namespace _Game.Scripts;

/// <summary>Offers somebody who mends self-service machines, once one has broken down.</summary>
public sealed class EngineerWorkerOfferZone : FirstWorkerOfferZone
{
    public AutoWashingServiceHandler autoWashingServiceHandler = null!;

    protected override string ActionName => "engineer worker offer action";
    protected override float FocusSeconds => 3.2f;

    /// <summary>
    /// With a threshold of 3, two broken machines are not enough, the third is.
    /// </summary>
    protected override bool IsDue =>
        autoWashingServiceHandler.AutoWashMaintenanceHandler.BrokenAutoServiceCount
            >= LaundryRemoteConfig.Current.carWashConfigs.engineerSpawnThreshold;

    protected override void Listen(bool isListening)
    {
        autoWashingServiceHandler.onAutoServiceNeedMaintenance -= OnChoreCameUp;
        if (isListening) autoWashingServiceHandler.onAutoServiceNeedMaintenance += OnChoreCameUp;
    }
}
