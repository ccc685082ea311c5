namespace _Game.Scripts;

/// <summary>Part of a business that counts as a milestone once so many of its buildings are bought.</summary>
/// <param name="eventIdDrd">Name of the milestone's event, for the attribution service and as the preference that it was sent.</param>
/// <param name="buildings">All buildings of that part.</param>
/// <param name="countToFire">How many of them have to be bought.</param>
public sealed record EventBuildingGroup(string eventIdDrd, List<IBuilding> buildings, int countToFire);

/// <summary>
/// Tells the attribution service how much of a business is bought, each step once for an installation. Stands in the scene of the business.
/// </summary>
public sealed class AdjustEventSenderByBuildingGroup : Component
{
    public List<EventBuildingGroup> eventBuildingGroups = [];

    protected override void OnStart()
    {
        ReportReachedGroups();
        foreach (var building in eventBuildingGroups.Where(IsUnreported).SelectMany(group => group.buildings).Distinct())
            if (!building.IsUnlocked) building.OnUnlocked.Add(ReportReachedGroups);
    }

    void ReportReachedGroups()
    {
        foreach (var group in eventBuildingGroups)
        {
            if (!IsUnreported(group) || group.buildings.Count(building => building.IsUnlocked) < group.countToFire) continue;
            Preferences.SetInt(group.eventIdDrd, 1);
            Preferences.Flush();
            AnalyticsManager.Instance.SendBuildingAdjustEvent(group.eventIdDrd);
        }
    }

    static bool IsUnreported(EventBuildingGroup group) => Preferences.GetInt(group.eventIdDrd) != 1;
}
