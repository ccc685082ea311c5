namespace Quenvar.Town;

/// <summary>What analytics hears of the town.</summary>
public static class TownReports
{
    extension(AnalyticsManager analytics)
    {
        /// <summary>Reports what became of the player's visit to a business on the map.</summary>
        public void SendSceneSelectionEvent(string scene, EventOutcome outcome)
        {
            string name = $"map:{scene}:enter:other:{outcome}".ToLowerInvariant();
            analytics.SendClearly(name, name.Replace(':', '_'));
        }
    }
}
