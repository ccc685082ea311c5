using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Items;

namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>Tells analytics what became of a building. Rooms that are opened alone have no analytics.</summary>
static class BuildingReports
{
    public static void Send(Building building, string unlockType, CostType costType, int? level, bool includeRevenue = false)
    {
        if (AnalyticsManager.Instance && SceneController.Instance)
            AnalyticsManager.Instance.SendBuildingEvent(
                SceneController.Instance.SceneEventCategory, building.buildingItem.eventID, unlockType, costType, level, includeRevenue);
    }

    public static void Attribute(int eventNumber)
    {
        if (AnalyticsManager.Instance) AnalyticsManager.Instance.SendAdjustEvents(eventNumber);
    }
}
