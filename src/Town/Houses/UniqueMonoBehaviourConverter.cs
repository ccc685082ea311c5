namespace PlovikStudio.Utilities;

/// <summary>Unlocks a building whose forerunner was unlocked, as an older record tells. Looks once, on its first frame.</summary>
public sealed class UniqueMonoBehaviourConverter : Component
{
    /// <summary>Key of the older record.</summary>
    public string controllingKey = "";

    public Building building = null!;

    protected override void OnStart()
    {
        bool wasUnlocked = IdleInventory.persistentBuildings.TryGetValue(controllingKey, out var older) && older.unlocked;
        if (wasUnlocked && !building.isUnlocked) building.UnlockBuildingWithSave();
    }
}
