namespace _Game.Scripts;

/// <summary>Where in town the player comes out of a business.</summary>
public sealed record BuildingSpawnPoints(string buildingKey, SceneType sceneType, SceneObject spawnPoint);

/// <summary>Wires the town, which leads from one business to the next.</summary>
public sealed class MapSelectionSceneController : SceneController
{
    /// <summary>Where the player comes out of each business. At least one; the last one also serves businesses that have none.</summary>
    public List<BuildingSpawnPoints> mapBuildingKeys = [];

    static SceneChangeButton MapButton => GlobalButtonController.Instance.SceneChangeButton;

    /// <summary>The place before the house of the business that the player has left.</summary>
    public override Vector3 GetSpawnPoint()
    {
        var left = SceneManager.Instance.LastActiveScene;
        var house = mapBuildingKeys.FindLast(building => building.sceneType == left) ?? mapBuildingKeys[^1];
        return house.spawnPoint.Position;
    }

    protected override void Resolve()
    {
        new NullUpgradeButton().Resolve();
        MapButton.activityHandler.SetDisabled(InstanceId);
        SceneManager.WhenLeft(_ => MapButton.activityHandler.SetEnabled(InstanceId));
    }
}
