namespace Quenvar.World;

/// <summary>Tells analytics what became of a building. Nothing is told of rooms that are opened alone.</summary>
public static class BuildingReports
{
    public static void Send(Building building, string unlockType, CostType costType, int? level, bool includeRevenue = false)
    {
        if (SceneController.Instance)
            AnalyticsManager.Instance.SendBuildingEvent(
                SceneController.Instance.SceneEventCategory, building.buildingItem.eventID, unlockType, costType, level, includeRevenue);
    }

    /// <summary>Reports the purchase of a building without levels.</summary>
    /// <param name="means">What the building was bought with.</param>
    public static void SendUnlock(string buildingKey, string means)
    {
        if (SceneController.Instance)
            AnalyticsManager.Instance.SendSplitEvent(SceneController.Instance.SceneEventCategory, buildingKey, "unlock", means, "no_level");
    }

    public static void SendAttribution(int eventNumber) => AnalyticsManager.Instance.SendAdjustEvents(eventNumber);

    /// <summary>Reports how far the dearest room is paid: each step once, and only the highest that is reached.</summary>
    public static void SendPaidMilestone(int amount)
    {
        var sent = PersistManager.Instance.data.adjustEvents;
        if (amount >= 70_000) SendOnce(ref sent.didSentNextRoom70K, eventNumber: 11);
        else if (amount >= 50_000) SendOnce(ref sent.didSentNextRoom50K, eventNumber: 10);
        else if (amount >= 30_000) SendOnce(ref sent.didSentNextRoom30K, eventNumber: 9);
        else if (amount >= 10_000) SendOnce(ref sent.didSentNextRoom10K, eventNumber: 8);

        static void SendOnce(ref bool isSent, int eventNumber)
        {
            if (isSent) return;
            isSent = true;
            PersistManager.Instance.SaveData();
            SendAttribution(eventNumber);
        }
    }
}
