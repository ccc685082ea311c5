/*
 * Builds the analytics events for claimed quests and for the reward of a day, and hands each to
 * `SendClearly` in a long and a short form. Rows reach it through `QuestUI.SendEvent`, which
 * passes the quest's place in the list as the level.
 */
namespace Quenvar.Meta;

/// <summary>What analytics hears of quests.</summary>
public static class QuestReports
{
    extension(AnalyticsManager analytics)
    {
        /// <summary>Reports that a quest was claimed.</summary>
        public void SendQuestEvent(QuestType type, int count, string itemId, int level = -1, string? upgradeProperty = null)
        {
            // Both names share this end: count 2, item "cashier" and level 5 give ".2.cashier.5",
            // so "quest:BuyItem.2.cashier.5" and "qst_by_itm.2.cashier.5". A level of -1 or a null
            // property leaves out its dot as well.
            string end = $".{count}.{itemId}{(level == -1 ? "" : $".{level}")}{(upgradeProperty is null ? "" : $".{upgradeProperty}")}";
            analytics.SendClearly($"quest:{type}{end}", $"qst_{ShortNameOf(type)}{end}");
        }

        /// <summary>Reports that the reward of a day was claimed.</summary>
        public void SendDailyQuestEvent(string[] labels)
        {
            string suiteName = string.Join('_', labels);
            // Works on the name by reference, so it must come before the send; the long form is
            // joined anew from the labels.
            AnalyticsManager.CheckAbbreviation(ref suiteName);
            analytics.SendClearly(string.Join(':', labels), suiteName);
        }
    }

#pragma warning disable CS8524 // A kind that is forgotten here doesn't compile; one without a name there isn't.
    /// <summary>
    /// Without a default arm, a number outside the named kinds throws at run time.
    /// </summary>
    static string ShortNameOf(QuestType type) => type switch
    {
        QuestType.CollectItem => "clct_itm",
        QuestType.DropItem => "drp_itm",
        QuestType.SpendCurrency => "spnd_crncy",
        QuestType.EarnCurrency => "earn_crncy",
        QuestType.SpankStuckCustomer => "spnk_cstmr",
        QuestType.BuyItem => "by_itm",
        QuestType.UpgradeItem => "upgrde_itm",
        QuestType.OpenBuilding => "opn_buildng",
        QuestType.GetRewarded => "get_rwr",
        QuestType.ServeCustomer => "srv_cstmr",
        QuestType.CompleteDailyQuest => "cmplte_dly_qst",
        QuestType.CompleteDailyReward => "cmplt_dly_rwr",
    };
#pragma warning restore CS8524
}
