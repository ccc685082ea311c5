namespace PlovikStudio.ArcadeIdleSystem.Zones;

/// <summary>Says what has to be bought first, from the moment on in which its place can be seen until that is done.</summary>
public sealed class CompleteOthersZone : MockupZone
{
    /// <summary>The building whose purchase reveals the zone.</summary>
    public Building building = null!;

    /// <summary>The building that comes on sale after all others.</summary>
    public Building lastBuilding = null!;

    protected override void SetUp()
    {
        base.SetUp();
        if (lastBuilding.IsAvailable)
        {
            Scenes.Destroy(Object);
            return;
        }
        lastBuilding.onSetAvailable.Add(() => Scenes.Destroy(Object));
        if (building.IsUnlocked) return;
        Object.Active = false;
        building.onUnlocked.Add(ScaleUp);
    }

    void ScaleUp()
    {
        building.onUnlocked.Remove(ScaleUp);
        if (!this) return;
        Object.LocalScale = Vector3.Zero;
        PopUp(Object);
    }
}
