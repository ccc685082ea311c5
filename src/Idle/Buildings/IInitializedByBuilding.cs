namespace _Game.Scripts;

/// <summary>Told by the building above it once that has loaded its own state.</summary>
public interface IInitializedByBuilding
{
    void BuildingLoaded(IBuilding building);
}
