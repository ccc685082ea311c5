namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>
/// A building that comes with another one and costs nothing. Opens it when that is bought, and on its
/// first frame if that was missed because somebody left too soon.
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
