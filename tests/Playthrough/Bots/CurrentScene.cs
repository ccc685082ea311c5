namespace Quenvar.Playthrough;

/// <summary>The scene that is open, and its buildings.</summary>
static class CurrentScene
{
    /// <summary>Whether the player sees a scene of the game: the picture of its start has gone.</summary>
    public static bool IsShown => SceneController.Instance && !Scenes.FindByName("SplashPicture");

    public static Building Find(BuildingItem item) =>
        Scenes.FindAll<Building>(includesInactive: true).Single(building => building.buildingItem == item);

    /// <summary>Opens buildings, one after the other, as if they had been paid.</summary>
    public static void Unlock(params BuildingItem[] items)
    {
        foreach (var item in items) Find(item).UnlockBuildingWithSave();
    }

    /// <summary>Opens all buildings that are there. More come on offer with every room.</summary>
    public static void UnlockAll()
    {
        foreach (var building in Scenes.FindAll<Building>().Where(building => !building.IsUnlocked).ToList()) building.UnlockBuildingWithSave();
    }
}
