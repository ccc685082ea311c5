namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>Shows a building that isn't bought yet, soon after the scene has started and as soon as no window hides it.</summary>
public sealed class BuildingShower : Component
{
    const float StartDelay = 1.5f;

    public CameraHandler cameras = null!;
    public CameraShot cam = null!;
    public Building building = null!;

    protected override void OnStart() => StartRoutine(Show());

    IEnumerator Show()
    {
        yield return Wait.Seconds(StartDelay);
        yield return Wait.Until(static () => !Ui.HasWindow);
        if (!building.persistData.unlocked) cameras.ShowObject(cam);
    }
}
