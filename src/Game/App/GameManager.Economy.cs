/*
 * Gives read-only access to the building keys and the prefabs that the businesses share.
 */
using _Game.Scripts;
using _Game.Scripts.ParticlePrefabSystem;

namespace PlovikStudio.Managers;

public sealed partial class GameManager
{
    /// <summary>
    /// Must be assigned before a building is unlocked, since SaveBuildingUnlocked reads it.
    /// </summary>
    public BuildingUniqueKeyConnection buildingUniqueKeyConnection = null!;
    public PrefabContainer prefabContainer = new();

    public BuildingUniqueKeyConnection BuildingUniqueKeyConnection => buildingUniqueKeyConnection;
    public PrefabContainer PrefabContainer => prefabContainer;
}
