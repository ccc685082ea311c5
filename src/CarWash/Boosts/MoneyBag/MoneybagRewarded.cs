namespace _Game.Scripts;

/// <summary>A bag of money that bursts once its popup is gone. It holds more with every listed building that is bought.</summary>
public sealed class MoneybagRewarded : CarwashRewarded
{
    public MoneybagRewardedZone moneybagRewardedZone = null!;
    public MoneybagRewardedPopup moneybagRewardedPopup = null!;
    public MoneybagBurst burst = null!;

    int[] _rewardValues = [100, 200, 300, 400, 500];
    string[] _targetBuildingKeys = [];
    int _currentLevel;

    public override IRewardedZone RewardedZone => moneybagRewardedZone;
    public override RewardedPopup RewardedPopup => moneybagRewardedPopup;
    public int RewardValue => _rewardValues[Math.Clamp(_currentLevel, 0, _rewardValues.Length - 1)];

    public override void ResolveDependencies(RewardedHandler rewardedHandler)
    {
        ApplyRemoteConfig();
        base.ResolveDependencies(rewardedHandler);
        _currentLevel = _targetBuildingKeys.Count(BuildingUniqueKeyConnection.IsBuildingUnlocked);
        BuildingEvents.onBuildingUnlocked += OnBuildingUnlock;
    }

    public override void OpenPopup()
    {
        if (burst.IsExploding) return;
        base.OpenPopup();
        moneybagRewardedPopup.SetMoneyText(RewardValue);
    }

    /// <summary>Gives the money to the player. The bag bursts as soon as it can be seen.</summary>
    public override void ActivateEffect()
    {
        RewardedHandler.activityTracker.RecordRewarded(RewardedKeys.MoneyCaseKey, 1);
        ZoneRevealer.canCountToUnreveal = false;
        burst.Promise(RewardValue);
        // The player may have walked away while the ad was shown.
        if (moneybagRewardedPopup.popupRect.Object.Active) moneybagRewardedPopup.onClosingCompleted += FinishEffect;
        else FinishEffect();
    }

    /// <summary>Lets the bag burst, once its popup has gone.</summary>
    public override void FinishEffect()
    {
        moneybagRewardedPopup.onClosingCompleted -= FinishEffect;
        burst.Explode(() =>
        {
            ZoneRevealer.canCountToUnreveal = true;
            DeactivateZone();
            ZoneRevealer.StartZoneRevealTimer();
        });
    }

    protected override void OnDestroy() => BuildingEvents.onBuildingUnlocked -= OnBuildingUnlock;

    void ApplyRemoteConfig()
    {
        var configs = LaundryRemoteConfig.Current.carwashMoneycaseRewardConfigs;
        if (configs.targetBuildingKeys is { Length: > 0 } keys) _targetBuildingKeys = keys;
        if (configs.rewardValues is { Length: > 0 } values) _rewardValues = values;
    }

    void OnBuildingUnlock(IBuilding building)
    {
        if (_targetBuildingKeys.Contains(building.BuildingKey)) _currentLevel++;
    }
}
