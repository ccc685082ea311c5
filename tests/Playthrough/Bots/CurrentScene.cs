namespace Quenvar.Playthrough;

/// <summary>Finds buildings in the scene that is open.</summary>
static class CurrentScene
{
    public static Building Find(BuildingItem item) =>
        Scenes.FindAll<Building>(includesInactive: true).Single(building => building.buildingItem == item);

    /// <summary>Opens a building as if it had been paid.</summary>
    public static void Unlock(BuildingItem item) => Find(item).UnlockBuildingWithSave();
}
