using _Game.Scripts.Utilities;

namespace _Game.Scripts;

/// <summary>
/// Base of the boosts that appear on the floor of the car wash for a while, near the player.
/// Resolved by their handler when the scene starts; what they give is up to each.
/// </summary>
public abstract class CarwashRewarded : Component, IRewardedEffect
{
    public CarwashRewardedContainer rewardedContainer = null!;

    readonly RewardedZoneRevealer _rewardedZoneRevealer = new();
    RewardedSpawnPoint? _currentPoint;

    public abstract IRewardedZone RewardedZone { get; }
    public abstract RewardedPopup RewardedPopup { get; }
    public RewardedHandler RewardedHandler { get; private set; } = null!;
    public CarwashRewardedContainer RewardedContainer => rewardedContainer;
    public RewardedZoneRevealer ZoneRevealer => _rewardedZoneRevealer;
    public bool IsActive => rewardedContainer.isActive;

    /// <summary>Whether the boost lies on the floor.</summary>
    public bool IsZoneActive { get; private set; }

    /// <summary>Switched off by whatever gives the same for longer. The boost doesn't appear meanwhile.</summary>
    public ActivityHandler ActivityHandler { get; } = new(isActive: true);

    public bool IsBlocked => !ActivityHandler.IsActive;
    IRewardedPopup IRewardedEffect.RewardedPopup => RewardedPopup;
    public int TicketCost => 1;
    public string ClaimType { get; set; } = "";

    /// <summary>Whether the boost was claimed and still works. More of the same would be paid for nothing.</summary>
    protected virtual bool IsWorking => false;

    public virtual void ResolveDependencies(RewardedHandler rewardedHandler)
    {
        RewardedHandler = rewardedHandler;
        rewardedContainer.SetConfig();
        _rewardedZoneRevealer.Resolve(this);
        RewardedPopup.ResolveDependencies(this);
        RewardedZone.ResolveDependencies(this);
        RewardedZone.SetClosed();
    }

    /// <summary>Puts the boost on the floor where there is room, as near to the player as it can.</summary>
    public void RevealZone()
    {
        if (IsZoneActive || IsWorking) return;
        var places = RewardedHandler.RewardedSpawner.RewardedLocationHandler;
        if (!places.GetClosestAvailableRewardedPoint(rewardedContainer, out var point)) return;
        RewardedZone.SetPoint(point.Object);
        point.SetOccupied(true);
        _currentPoint = point;
        ActivateZone();
    }

    public virtual void ActivateZone()
    {
        IsZoneActive = true;
        RewardedZone.TweenOpen();
        _rewardedZoneRevealer.StartZoneUnrevealTimer();
        RewardedHandler.ActivateRewardedZone();
        CarWashReports.SendOfferShown(rewardedContainer.EventKey);
    }

    public virtual void DeactivateZone()
    {
        if (!IsZoneActive) return;
        IsZoneActive = false;
        RewardedPopup.Close();
        RewardedZone.TweenClosed();
        if (_currentPoint) _currentPoint.SetOccupied(false);
        RewardedHandler.DeactivateRewardedZone();
        _rewardedZoneRevealer.DeactivateReveal();
    }

    /// <summary>Starts what the boost does, which was paid for.</summary>
    public abstract void ActivateEffect();

    /// <summary>Ends what the boost does, if it works.</summary>
    public abstract void FinishEffect();

    /// <summary>Offers the boost to whoever stands on it, unless it was taken and just goes.</summary>
    public virtual void OpenPopup()
    {
        if (IsZoneActive) RewardedPopup.Open();
    }

    public void SendClaimedEvent() => CarWashReports.SendOfferClaimed(rewardedContainer.EventKey, ClaimType);

    public void SendSkipEvent() => CarWashReports.SendOfferSkipped(rewardedContainer.EventKey);

    public void SendPassEvent() => CarWashReports.SendOfferPassed(rewardedContainer.EventKey);
}
