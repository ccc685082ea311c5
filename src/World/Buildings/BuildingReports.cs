namespace Quenvar.World;

/// <summary>Tells analytics what became of a building. Rooms that are opened alone have no analytics.</summary>
public static class BuildingReports
{
    public static void Send(Building building, string unlockType, CostType costType, int? level, bool includeRevenue = false)
    {
        if (AnalyticsManager.Instance && SceneController.Instance)
            AnalyticsManager.Instance.SendBuildingEvent(
                SceneController.Instance.SceneEventCategory, building.buildingItem.eventID, unlockType, costType, level, includeRevenue);
    }

    /// <summary>Reports the purchase of a building without levels.</summary>
    /// <param name="means">What the building was bought with.</param>
    public static void SendUnlock(string buildingKey, string means)
    {
        if (AnalyticsManager.Instance && SceneController.Instance)
            AnalyticsManager.Instance.SendSplitEvent(SceneController.Instance.SceneEventCategory, buildingKey, "unlock", means, "no_level");
    }

    public static void SendAttribution(int eventNumber)
    {
        if (AnalyticsManager.Instance) AnalyticsManager.Instance.SendAdjustEvents(eventNumber);
    }

    /// <summary>Reports how far the dearest room is paid: each step once.</summary>
    public static void SendPaidMilestone(int amount)
    {
        var sent = PersistManager.Instance.data.adjustEvents;
        int number = amount switch
        {
            >= 70_000 when !sent.didSentNextRoom70K => Mark(ref sent.didSentNextRoom70K, 11),
            >= 50_000 and < 70_000 when !sent.didSentNextRoom50K => Mark(ref sent.didSentNextRoom50K, 10),
            >= 30_000 and < 50_000 when !sent.didSentNextRoom30K => Mark(ref sent.didSentNextRoom30K, 9),
            >= 10_000 and < 30_000 when !sent.didSentNextRoom10K => Mark(ref sent.didSentNextRoom10K, 8),
            _ => 0,
        };
        if (number == 0) return;
        PersistManager.Instance.SaveData();
        SendAttribution(number);

        static int Mark(ref bool flag, int number)
        {
            flag = true;
            return number;
        }
    }
}
