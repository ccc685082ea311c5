namespace _Game.Scripts;

/// <summary>A drone that collects money for a while. It hovers above its zone until it is claimed.</summary>
public sealed class DroneRewarded : TimedBoost, IDroneOwner
{
    public DroneRewardedZone droneRewardedZone = null!;
    public DroneRewardedPopup droneRewardedPopup = null!;
    public Drone drone = null!;

    Routine? _work;

    public override IRewardedZone RewardedZone => droneRewardedZone;
    public override RewardedPopup RewardedPopup => droneRewardedPopup;

    public override void ResolveDependencies(RewardedHandler rewardedHandler)
    {
        drone.ResolveDependencies(this, droneRewardedZone.Object);
        base.ResolveDependencies(rewardedHandler);
    }

    public override void ActivateZone()
    {
        base.ActivateZone();
        StopRoutine(_work); // it may be about to leave after its last work
        drone.ActivateZoneIdle();
    }

    public override void DeactivateZone()
    {
        if (!IsZoneActive) return;
        DeactivateJustZone();
        drone.Deactivate();
    }

    /// <summary>Closes the zone, while the drone goes on for whoever owns it now.</summary>
    public void DeactivateJustZone() => base.DeactivateZone();

    public override void ActivateEffect()
    {
        if (IsEffectActive || IsBlocked) return;
        StartCountdown(RewardedKeys.DroneKey);
        _work = drone.WorkFor(this);
        DeactivateJustZone();
    }

    /// <summary>Ends the boost. The drone notices by itself, and leaves.</summary>
    public override void FinishEffect()
    {
        if (IsEffectActive) StartPause();
    }

    /// <summary>Hands the drone over at once, even if it was about to leave. If it was at work, the boost doesn't come again by itself.</summary>
    public void ForceFinish()
    {
        StopRoutine(_work);
        if (!IsEffectActive) return;
        countdown.Stop();
        countdown.HideTimer();
    }
}
