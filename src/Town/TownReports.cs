namespace Quenvar.Town;

/// <summary>What analytics hears of the town.</summary>
public static class TownReports
{
    extension(AnalyticsManager analytics)
    {
        /// <summary>Reports that the way to a business was open to the player in town, or that he took it.</summary>
        public void SendSceneSelectionEvent(string scene, EventOutcome outcome)
        {
            string name = $"map:{scene}:enter:other:{outcome}".ToLowerInvariant();
            analytics.SendClearly(name, name.Replace(':', '_'));
        }
    }
}
