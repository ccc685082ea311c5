namespace Quenvar.Interface;

/// <summary>What analytics hears of the buttons at the screen's rim.</summary>
public static class ButtonReports
{
    extension(AnalyticsManager analytics)
    {
        public void SendMapButtonEvent(EventOutcome outcome)
        {
            string result = $"{outcome}".ToLowerInvariant();
            analytics.SendClearly($"global:map_button:offer:other:{result}", $"global_mp_bttn_offer_other_{result}");
        }

        /// <summary>Reports what became of the tournament's button, up to the player's taking part.</summary>
        public void SendTournamentEvent(EventOutcome outcome)
        {
            string name = $"{analytics.playerLocation.Current}:tournament_button:offer:other:{outcome}".ToLowerInvariant();
            analytics.SendClearly(name, name.Replace(':', '_').AbTournamentEvent());
        }
    }
}
