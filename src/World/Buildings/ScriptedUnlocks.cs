namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>Shows a building that isn't bought yet, soon after the scene has started and as soon as no window hides it.</summary>
public sealed class BuildingShower : Component
{
    const float Delay = 1.5f, FocusSeconds = 1.2f;
    const int Priority = 7;

    public CameraShot cam = null!;
    public Building building = null!;

    protected override void OnStart() => StartRoutine(Show());

    IEnumerator Show()
    {
        yield return Wait.Seconds(Delay);
        yield return Wait.Until(static () => !Ui.HasWindow);
        if (!building.persistData.unlocked) CameraHandler.Current.ShowObject(cam, FocusSeconds, Priority);
    }
}

/// <summary>A building and the camera that shows it.</summary>
public sealed record BuildingCamMatcher(Building building, CameraShot cmCam);

/// <summary>Shows a building and then unlocks it for free, once. The scene calls it.</summary>
public sealed class OrderedBuildingUnlocker : Component
{
    const float FocusSeconds = 1.2f;
    const int Priority = 30;

    public BuildingCamMatcher nextBuilding = null!;

    public void UnlockNextBuilding() => CameraHandler.Current.ShowObject(nextBuilding.cmCam, FocusSeconds, Priority, () =>
    {
        nextBuilding.building.UnlockBuildingWithSave();
        Scenes.Destroy(this);
    });
}

/// <summary>
/// A building that comes with another one and costs nothing. Opens it when that is bought, and on its first frame if that was missed because
/// somebody left too soon.
/// </summary>
public sealed class BuildingDepender : Component
{
    public Building source = null!, target = null!;

    protected override void OnStart()
    {
        source.onUnlocked.Add(Open);
        if (source.IsUnlocked) Open();
    }

    void Open()
    {
        if (!target.IsUnlocked) target.UnlockBuildingWithSave();
    }
}
