namespace _Game.Scripts;

/// <summary>A part of a building that is told by it once it has loaded its own state.</summary>
public interface IInitializedByBuilding
{
    void BuildingLoaded(IBuilding building);
}
