namespace _Game.Scripts;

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

        /// <summary>The button of the tournament, up to the player's taking part in it.</summary>
        public void SendTournamentEvent(EventOutcome outcome)
        {
            string name = $"{analytics.playersRoom.Current}:tournament_button:offer:other:{outcome}".ToLowerInvariant();
            analytics.SendClearly(name, name.Replace(':', '_').AbTournamentEvent());
        }
    }
}
