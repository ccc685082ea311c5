using PlovikStudio.ArcadeIdleSystem.Zones.Abstracts;
using _Game.Scripts.BuildingSystem;

namespace _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;

/// <summary>Leads whoever stands there to the store, and goes once the building is bought. Resolved by the building.</summary>
public sealed class CarwashBuildingBuyZone : SnapZone<NonconsumableBuilding>
{
    NonconsumableBuilding _nonconsumableBuilding = null!;

    protected override void Resolve(NonconsumableBuilding resolver)
    {
        _nonconsumableBuilding = resolver;
        resolver.onUnlocked.Add(OnBuildingUnlocked);
    }

    protected override void OnZoneWaitComplete() => _nonconsumableBuilding.OnBuyButtonClicked();

    void OnBuildingUnlocked()
    {
        _nonconsumableBuilding.onUnlocked.Remove(OnBuildingUnlocked);
        TweenClosed();
    }
}
