namespace Quenvar.Meta;

/// <summary>What analytics hears of quests.</summary>
public static class QuestReports
{
    static readonly string[] ShortTypes =
    [
        "clct_itm", "drp_itm", "spnd_crncy", "earn_crncy", "spnk_cstmr", "by_itm", "upgrde_itm", "opn_buildng", "get_rwr",
        "srv_cstmr", "cmplte_dly_qst", "cmplt_dly_rwr",
    ];

    extension(AnalyticsManager analytics)
    {
        /// <summary>Reports that a quest was claimed.</summary>
        public void SendQuestEvent(QuestType type, int count, string itemId, int level = -1, string? upgradeProperty = null)
        {
            string end = $".{count}.{itemId}{(level == -1 ? "" : $".{level}")}{(upgradeProperty is null ? "" : $".{upgradeProperty}")}";
            analytics.SendClearly($"quest:{type}{end}", $"qst_{ShortTypes[(int)type]}{end}");
        }

        /// <summary>Reports that the reward of a day was claimed.</summary>
        public void SendDailyQuestEvent(string[] labels)
        {
            string suiteName = string.Join('_', labels);
            AnalyticsManager.CheckAbbreviation(ref suiteName);
            analytics.SendClearly(string.Join(':', labels), suiteName);
        }
    }
}
