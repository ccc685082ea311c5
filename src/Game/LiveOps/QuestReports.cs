namespace _Game.Scripts;

/// <summary>What analytics hears of quests, of other things to reach, and of the buttons at the screen's rim.</summary>
public static class QuestReports
{
    static readonly string[] ShortTypes =
    [
        "clct_itm", "drp_itm", "spnd_crncy", "earn_crncy", "spnk_cstmr", "by_itm", "upgrde_itm", "opn_buildng", "get_rwr",
        "srv_cstmr", "cmplte_dly_qst", "cmplt_dly_rwr",
    ];

    extension(AnalyticsManager analytics)
    {
        /// <summary>A quest was claimed.</summary>
        public void SendQuestEvent(QuestType type, int count, string item, int level = -1, string? item2 = null)
        {
            string end = $".{count}.{item}{(level == -1 ? "" : $".{level}")}{(item2 is null ? "" : $".{item2}")}";
            analytics.SendClearly($"quest:{type}{end}", $"qst_{ShortTypes[(int)type]}{end}");
        }

        /// <summary>The reward of a day was claimed.</summary>
        public void SendDailyQuestEvent(string[] labels)
        {
            string suiteName = string.Join('_', labels);
            AnalyticsManager.CheckAbbreviation(ref suiteName);
            analytics.SendClearly(string.Join(':', labels), suiteName);
        }

        /// <summary>The button of the tournament, up to the player's taking part in it.</summary>
        public void SendTournamentEvent(EventOutcome outcome)
        {
            string name = $"{analytics.playersRoom.Current}:tournament_button:offer:other:{outcome}".ToLowerInvariant();
            analytics.SendClearly(name, name.Replace(':', '_').AbTournamentEvent());
        }

        /// <summary>A business on the map, by its word.</summary>
        public void SendSceneSelectionEvent(string scene, EventOutcome outcome)
        {
            string name = $"map:{scene}:enter:other:{outcome}".ToLowerInvariant();
            analytics.SendClearly(name, name.Replace(':', '_'));
        }

        /// <summary>Something has improved in the carpet shop.</summary>
        public void SendCarpetUpgradeEvent(CarpetUpgradeType type, CostType cost, int level)
        {
            string word = type == CarpetUpgradeType.MovementSpeed ? "speed" : $"{type}",
                name = $"carpet:you:{word}:{cost}:level_{level}".ToLowerInvariant();
            analytics.SendClearly(name, name.Replace(':', '_').AbCarpetEvent());
        }

        public void SendMapButtonEvent(EventOutcome outcome)
        {
            string result = $"{outcome}".ToLowerInvariant();
            analytics.SendClearly($"global:map_button:offer:other:{result}", $"global_mp_bttn_offer_other_{result}");
        }
    }
}
