using _Game.Scripts.BuildingSystem;

namespace _Game.Scripts.CarWashSystems.CarwashUpgradeSystem;

/// <summary>
/// The corner where staff is hired and tools get better. Sits below the building that sells it, which tells it once that it has loaded; by then both
/// zones are wired. They show once it is bought.
/// </summary>
public sealed class CarwashUpgradeBuilding : Component, IInitializedByBuilding, IUniqueKeyContainer, IHasLockGroup
{
    public string uniqueID = "";
    public PlayerUpgradePopup playerUpgradePopup = null!;
    public PlayerUpgradeZone playerUpgradeZone = null!;
    public CarwashHrZone carwashHrZone = null!;

    /// <summary>Where a lock hangs until the corner can be bought.</summary>
    public SceneObject lockedTransform = null!;

    public LockGroupSettings? lockGroupSettings;

    readonly CarwashUpgradeButton _carwashUpgradeButton = new();

    public string UniqueID => uniqueID;
    public PlayerUpgradePopup PlayerUpgradePopup => playerUpgradePopup;
    public IBuilding Building { get; private set; } = null!;
    public SceneObject LockGroupTransform => lockedTransform;
    public LockGroupSettings? LockGroupSettings => lockGroupSettings;
    public LockGroup? LockGroup { get; private set; }

    public void BuildingLoaded(IBuilding building)
    {
        Building = building;
        playerUpgradeZone.SetOpen(building.IsUnlocked);
        carwashHrZone.SetOpen(building.IsUnlocked);
        if (!building.IsUnlocked) building.OnUnlocked.Add(OnBuildingUnlocked);
        _carwashUpgradeButton.Resolve(this);
        if (!building.IsUnlocked && !building.IsAvailable && lockGroupSettings is not null)
            LockGroup = LockGroup.HangFor(building, lockedTransform, lockGroupSettings);
    }

    void OnBuildingUnlocked()
    {
        Building.OnUnlocked.Remove(OnBuildingUnlocked);
        playerUpgradeZone.TweenOpen();
        carwashHrZone.TweenOpen();
    }
}
