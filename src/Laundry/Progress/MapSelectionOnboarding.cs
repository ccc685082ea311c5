namespace _Game.Scripts.Carpet.MapSelectionOnBoarding;

/// <summary>A building whose purchase opens the carpet shop, and the condition that chooses it.</summary>
public sealed record BuildingContainer(Building building, CarpetRoomOpeningCondition carpetRoomOpeningCondition);

/// <summary>Shows the player the way to town, once, as soon as the carpet shop waits for him there. Part of the laundry.</summary>
public sealed class MapSelectionOnboarding : Component
{
    /// <summary>The buildings that can open the carpet shop, one for each condition.</summary>
    public List<BuildingContainer> buildingContainers = [];

    protected override void OnStart()
    {
        var configs = LaundryRemoteConfig.Current;
        var condition = configs.CarpetRoomOpeningCondition;
        if (!condition.hasButtonShowcase || !configs.hasSceneChanger || MiniMapSelectionOnboarding.IsDone) return;
        var building = buildingContainers.Find(container => container.carpetRoomOpeningCondition == condition.carpetRoomOpeningCondition)?.building;
        if (building == null) return;
        if (building.IsUnlocked) GameManager.StartMapOnboarding();
        else building.onUnlocked.Add(GameManager.StartMapOnboarding);
    }
}
