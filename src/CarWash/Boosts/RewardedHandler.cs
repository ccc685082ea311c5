using _Game.Scripts.CarWashSystems.CarWashUtilities;

namespace _Game.Scripts;

/// <summary>
/// Wires the boosts of the car wash on the scene's first frame and keeps count of how many lie about. The controller ends them when it is left.
/// </summary>
public sealed class RewardedHandler : Component, IPopupResolver
{
    public CameraHandler cameras = null!;
    public DroneRewarded droneRewarded = null!;
    public DoubleIncomeRewarded doubleIncomeRewarded = null!;
    public MoneybagRewarded moneybagRewarded = null!;
    public PremiumMachineOfferPopup premiumMachineOfferPopup = null!;
    public PotionRewarded potionRewarded = null!;
    public RewardedSpawner rewardedSpawner = null!;
    public ConsumablePotion consumablePotion = null!;
    public NonconsumableDrone nonconsumableDrone = null!;
    public ActivityTracker activityTracker = null!;

    public RewardedSpawner RewardedSpawner => rewardedSpawner;
    public int ActiveRewardedZoneCount { get; private set; }

    /// <summary>How many boosts may lie on the floor at once.</summary>
    public int ActiveRewardedLimit { get; private set; } = 2;

    public bool IsActiveZoneLimitReached => ActiveRewardedZoneCount >= ActiveRewardedLimit;

    /// <summary>All that lies on the floor now and then.</summary>
    CarwashRewarded[] Boosts => [droneRewarded, doubleIncomeRewarded, moneybagRewarded, potionRewarded];

    public void ActivateRewardedZone() => ActiveRewardedZoneCount++;

    public void DeactivateRewardedZone() => ActiveRewardedZoneCount--;

    public void FinishEffects()
    {
        consumablePotion.FinishEffect();
        foreach (var boost in Boosts.OfType<TimedBoost>()) boost.FinishEffect();
        nonconsumableDrone.FinishEffect();
    }

    protected override void OnStart()
    {
        ActiveRewardedLimit = LaundryRemoteConfig.Current.carwashActiveRewardedLimit;
        rewardedSpawner.Resolve();
        foreach (var boost in Boosts) boost.ResolveDependencies(this);
        premiumMachineOfferPopup.ResolveDependencies(this);
        consumablePotion.Resolve();
        nonconsumableDrone.Resolve();
    }
}
