namespace _Game.Scripts;

/// <summary>A drone for good: once it is bought, it works in every visit. Resolved by the handler of the boosts, which also ends its work.</summary>
public sealed class NonconsumableDrone : PurchaseFulfilment, IDroneOwner
{
    const float FocusSeconds = 1.6f;
    const int ShownCameraPriority = 8;

    /// <summary>Where the drone appears, seen from the player. It stays there until there is money to fetch.</summary>
    static readonly Vector3 StartOffset = new(1.6f, 0, 0.6f);

    public DroneRewarded droneRewarded = null!;
    public Drone drone = null!;
    public PlayerMovement player = null!;

    bool _isEffectActive;
    Routine? _work;

    /// <summary>Always: the drone works until <see cref="FinishEffect"/> stops it.</summary>
    bool IDroneOwner.IsEffectActive => true;

    protected override string ActionName => $"{Name}drone action";

    public void Resolve()
    {
        ListenPurchases();
        if (offerPrize.IsOwned) ActivateEffect();
    }

    public override void OnPurchaseSucceed()
    {
        ActivateEffect();
        cameras.ShowObject(drone.DroneModel.DroneTransform, FocusSeconds, ShownCameraPriority);
    }

    public void FinishEffect()
    {
        if (!_isEffectActive) return;
        _isEffectActive = false;
        StopRoutine(_work);
        drone.Deactivate();
        droneRewarded.ActivityHandler.SetEnabled(InstanceId);
    }

    void ActivateEffect()
    {
        if (_isEffectActive) return;
        _isEffectActive = true;
        if (!droneRewarded.IsEffectActive) droneRewarded.ActivityHandler.SetDisabled(InstanceId);
        droneRewarded.ForceFinish();
        if (!drone.Object.Active) drone.Position = player.Position + StartOffset;
        _work = drone.WorkFor(this);
        if (droneRewarded.IsZoneActive) droneRewarded.DeactivateJustZone();
    }
}
