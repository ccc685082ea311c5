/*
 * Builds two names for each report, a readable one and a shorter one joined with underscores for
 * the analytics suite, and hands both to SendClearly. The methods extend AnalyticsManager and keep
 * no state; they differ in how they put the names together.
 */
using PlovikStudio.Managers;

namespace _Game.Scripts;

/// <summary>What analytics hears of quests and of the buttons at the screen's rim.</summary>
public static class QuestReports
{
    /// <summary>
    /// Indexed by the number of a QuestType, so the order must follow that enum; a type beyond the
    /// last entry throws.
    /// </summary>
    static readonly string[] ShortTypes =
    [
        "clct_itm", "drp_itm", "spnd_crncy", "earn_crncy", "spnk_cstmr", "by_itm", "upgrde_itm", "opn_buildng", "get_rwr", "srv_cstmr", "cmplte_dly_qst",
        "cmplt_dly_rwr",
    ];

    extension(AnalyticsManager analytics)
    {
        /// <summary>A quest was claimed.</summary>
        public void SendQuestEvent(QuestType type, int count, string item, int level = -1, string? item2 = null)
        {
            // A level of -1 and a null item2 leave no trace: count 5, item shirt, level 2 give
            // ".5.shirt.2".
            string end = $".{count}.{item}{(level == -1 ? "" : $".{level}")}{(item2 is null ? "" : $".{item2}")}";
            string suiteName = $"qst_{ShortTypes[(int)type]}{end}";
            // Only the suite name is cut, to 40 characters, so a long item can lose its end there.
            analytics.SendClearly($"quest:{type}{end}", suiteName[..Math.Min(suiteName.Length, EventPusher.LongestName)]);
        }

        /// <summary>The reward of a day was claimed.</summary>
        public void SendDailyQuestEvent(string[] labels)
        {
            string suiteName = string.Join('_', labels);
            AnalyticsManager.CheckAbbreviation(ref suiteName);
            analytics.SendClearly(string.Join(':', labels), suiteName);
        }

        public void SendHalloweenEvent(EventOutcome outcome)
        {
            string room = $"{GameManager.Instance.currentRoom}".ToLowerInvariant(), result = $"{outcome}".ToLowerInvariant();
            analytics.SendClearly($"{room}:halloween_button:halloween_button:offer:{result}", $"{room}_hlwn_btn_hlwn_btn_offer_{result}");
        }

        public void SendMapButtonEvent(EventOutcome outcome)
        {
            string result = $"{outcome}".ToLowerInvariant();
            analytics.SendClearly($"global:map_button:offer:other:{result}", $"global_mp_bttn_offer_other_{result}");
        }
    }
}
