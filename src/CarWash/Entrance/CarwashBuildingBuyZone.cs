using _Game.Scripts.BuildingSystem;

namespace _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;

/// <summary>Offers the way into the car wash to whoever stands there, and goes once the building is bought. Resolved by the building.</summary>
public sealed class CarwashBuildingBuyZone : SnapZone<NonconsumableBuilding>
{
    public LaundryPurchaseProposer proposer = null!;

    NonconsumableBuilding _nonconsumableBuilding = null!;

    protected override void Resolve(NonconsumableBuilding resolver)
    {
        _nonconsumableBuilding = resolver;
        resolver.onUnlocked.Add(OnBuildingUnlocked);
    }

    protected override void OnZoneWaitComplete() => proposer.ForceShowingProposal("nc_carwash", IAPTriggerEventKeys.Zone);

    void OnBuildingUnlocked()
    {
        _nonconsumableBuilding.onUnlocked.Remove(OnBuildingUnlocked);
        TweenClosed();
    }
}
