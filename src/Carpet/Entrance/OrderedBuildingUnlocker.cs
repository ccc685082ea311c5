namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>A building and the camera that shows it.</summary>
public sealed record BuildingCamMatcher(Building building, CameraShot cmCam);

/// <summary>Shows a building and then unlocks it for free, once. Called by whoever knows that this is due.</summary>
public sealed class OrderedBuildingUnlocker : Component
{
    const int CameraPriority = 30;

    public BuildingCamMatcher nextBuilding = null!;
    public CameraHandler cameras = null!;

    public void UnlockNextBuilding() => cameras.ShowObject(nextBuilding.cmCam, priority: CameraPriority, onComplete: () =>
    {
        nextBuilding.building.UnlockBuildingWithSave();
        Scenes.Destroy(this);
    });
}
