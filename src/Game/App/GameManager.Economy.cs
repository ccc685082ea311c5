using _Game.Scripts;
using _Game.Scripts.ParticlePrefabSystem;

namespace PlovikStudio.Managers;

public sealed partial class GameManager
{
    public BuildingUniqueKeyConnection buildingUniqueKeyConnection = null!;
    public PrefabContainer prefabContainer = new();

    public BuildingUniqueKeyConnection BuildingUniqueKeyConnection => buildingUniqueKeyConnection;
    public PrefabContainer PrefabContainer => prefabContainer;

    /// <summary>Notes it where it can be asked for while the building's scene is away.</summary>
    void SaveBuildingUnlocked(IBuilding building) => activityTracker.Save($"building_{building.BuildingKey}_unlocked", true);
}
