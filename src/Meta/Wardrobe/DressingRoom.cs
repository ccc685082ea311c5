namespace _Game.Scripts.BuildingSystem;

/// <summary>A changing room that comes with the building above it, if the configuration has one, and leads to the wardrobe.</summary>
public sealed class DressingRoom : Component, IInitializedByBuilding, IZoneResolver
{
    const float PopSeconds = 0.35f, FirstDelay = 0.3f, StepDelay = 0.1f;

    public bool isDressingRoomActive;
    public SceneObject dressingRoomTransform = null!;

    /// <summary>The wall that stands in place of the changing room where there is none.</summary>
    public SceneObject defaultWall = null!;

    /// <summary>Objects that bar the way while the changing room is closed.</summary>
    public List<SceneObject> blockingTransforms = [];

    /// <summary>Parts of the room that pop up one after the other.</summary>
    public List<SceneObject> tweenTransforms = [];

    public DressingRoomZone dressingRoomZone = null!;

    IBuilding? _building;

    public void BuildingLoaded(IBuilding building)
    {
        isDressingRoomActive = LaundryRemoteConfig.Current.isDressingRoomActive;
        dressingRoomZone.ResolveDependencies(this);
        bool isOpen = isDressingRoomActive && building.IsUnlocked;
        Show(isOpen);
        if (isOpen) SetBlockingTransforms(false);
        if (!isDressingRoomActive || isOpen) return;
        _building = building;
        building.OnUnlocked.Add(TweenDressingRoom);
    }

    public void TweenDressingRoom()
    {
        if (_building.IsAlive()) _building.OnUnlocked.Remove(TweenDressingRoom);
        Show(true);
        dressingRoomTransform.ScaleTo(1, PopSeconds).From(Vector3.Zero).Ease(Ease.Linear);
        for (int i = 0; i < tweenTransforms.Count; i++)
            tweenTransforms[i].ScaleTo(1, PopSeconds).From(Vector3.Zero).Ease(Ease.OutBack).Delay(FirstDelay + StepDelay * i);
        SetBlockingTransforms(false);
    }

    public void SetBlockingTransforms(bool isActive)
    {
        foreach (var blocking in blockingTransforms) blocking.Active = isActive;
    }

    public void OpenPopup()
    {
        SkinChangeController.Instance.GoToWardrobe();
    }

    void Show(bool isOpen)
    {
        dressingRoomTransform.Active = isOpen;
        dressingRoomZone.Object.Active = isOpen;
        defaultWall.Active = !isOpen;
    }
}
