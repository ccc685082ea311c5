/*
 * Turns an outcome of the Halloween button into one analytics event, named in two spellings after
 * the room where the player is.
 */
namespace Quenvar.World;

/// <summary>What analytics hears of themes.</summary>
public static class ThemeReports
{
    extension(AnalyticsManager analytics)
    {
        public void SendHalloweenEvent(EventOutcome outcome)
        {
            string room = analytics.playerLocation.NameInEvents, result = $"{outcome}".ToLowerInvariant();
            analytics.SendClearly($"{room}:halloween_button:halloween_button:offer:{result}", $"{room}_hlwn_btn_hlwn_btn_offer_{result}");
        }
    }
}
