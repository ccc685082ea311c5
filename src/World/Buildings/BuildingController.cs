namespace _Game.Scripts;

/// <summary>Finds the buildings of a scene by the id of their kind. Filled when the scene is built; gone with it.</summary>
public sealed class BuildingController : Component
{
    public static BuildingController? instance;

    public readonly Dictionary<string, Building> buildingsPerKey = [];

    static BuildingController() => Statics.OnReset(() => instance = null);

    /// <summary>Takes in all buildings below a root. Two of the same kind are an error.</summary>
    public void GetBuildings(SceneObject root)
    {
        foreach (var building in root.FindAllInChildren<Building>(includesInactive: true))
            if (!buildingsPerKey.TryAdd(building.buildingItem.id, building))
                Log.Error($"There are two buildings with the id {building.buildingItem.id}.");
    }

    protected override void OnCreate() => instance = this;

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }
}
