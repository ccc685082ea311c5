namespace _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;

/// <summary>
/// The way through the car wash's house. Stands below the buildings that sell it; the one in use tells it once that it has loaded. When it is
/// bought, the shutters fly off and the door appears.
/// </summary>
public sealed class CarwashSceneChangeRoom : Component, IInitializedByBuilding, IUniqueKeyContainer
{
    const float ClearSeconds = 0.65f, DoorSeconds = 0.35f;

    /// <summary>What is seen of the house until it is bought, and what is seen from then on.</summary>
    public SceneObject[] lockedTransforms = [], unlockedTransforms = [];

    public SceneObject lockedGround = null!, unlockedGround = null!;

    /// <summary>The zone at the door. Whoever has waited there goes in.</summary>
    public WaitZone _waitZone = null!;

    IBuilding _building = null!;

    public string UniqueID => "car_wash_scene_change_room";

    public void BuildingLoaded(IBuilding building)
    {
        _building = building;
        _waitZone.onZoneWaitComplete.Add(ActivateCarwashScene);
        if (building.IsUnlocked)
        {
            ActivateService();
            return;
        }
        SetServiceInactive();
        building.OnUnlocked.Add(OnSectionUnlocked);
    }

    public void ActivateService() => Show(isOpen: true);

    public void SetServiceInactive() => Show(isOpen: false);

    public void ActivateCarwashScene() => SceneManager.Instance.ChangeScene(SceneType.Carwash);

    void OnSectionUnlocked()
    {
        _building.OnUnlocked.Remove(OnSectionUnlocked);
        StartRoutine(TweenActivation());
    }

    IEnumerator TweenActivation()
    {
        SetGround(isOpen: true);
        foreach (var part in lockedTransforms) HouseOpening.FlyOff(part);
        yield return Wait.Seconds(ClearSeconds);
        foreach (var part in unlockedTransforms) HouseOpening.Rise(part);
        yield return Wait.Seconds(HouseOpening.RiseSeconds);
        var door = _waitZone.Object;
        door.Active = true;
        door.ScaleTo(1, DoorSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
    }

    void Show(bool isOpen)
    {
        SetGround(isOpen);
        _waitZone.Object.Active = isOpen;
        foreach (var part in unlockedTransforms) part.Active = isOpen;
        foreach (var part in lockedTransforms) part.Active = !isOpen;
    }

    void SetGround(bool isOpen)
    {
        lockedGround.Active = !isOpen;
        unlockedGround.Active = isOpen;
    }
}
