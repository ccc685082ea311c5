/*
 * Builds the names under which analytics receives what happens in the wardrobe, as extension
 * methods on AnalyticsManager. Each public method picks three words (what, kind, outcome) and
 * passes them to the private SendInventoryEvent, which joins and sends them. Reports of outcomes
 * mostly ask WardrobeRules first and are dropped if it refuses, while those of a cost or a
 * rewarded payment go out at each call. SendInventoryPurchase combines both sorts.
 */
namespace Quenvar.Meta;

/// <summary>What analytics hears of the wardrobe.</summary>
public static class WardrobeReports
{
    extension(AnalyticsManager analytics)
    {
        /// <summary>Reports what becomes of the wardrobe's button. Most reports of the wardrobe are sent once a run.</summary>
        public void SendButtonInventoryEvent(EventOutcome? outcome = null) =>
            analytics.SendInventoryEvent("inventory_button", "offer", $"{outcome ?? EventOutcome.No_Level}");

        public void SendTabInventoryEvent(TabType tab, EventOutcome outcome)
        {
            if (analytics.WardrobeRules.TryAdmit(tab, outcome, isSkipEnding: true)) analytics.SendInventoryEvent($"{tab}", "offer", $"{outcome}");
        }

        public void SendTabInventoryEvent2(TabType tab, CostType cost) => analytics.SendInventoryEvent($"{tab}", "offer", $"{cost}");

        public void SendSubTabInventoryEvent(SubTabType subTab, EventOutcome outcome)
        {
            if (analytics.WardrobeRules.TryAdmit(subTab, outcome, isSkipEnding: true))
                analytics.SendInventoryEvent($"{subTab}", "offer", $"{outcome}");
        }

        public void SendSubTabInventoryEvent2(SubTabType subTab, CostType cost) => analytics.SendInventoryEvent($"{subTab}", "offer", $"{cost}");

        public void SendItemInventoryEvent(SubTabType subTab, WardrobeItem item, EventOutcome outcome)
        {
            // The word "item" in the key keeps this apart from the "unlock" and "premium" reports
            // of the same id, which ask the same rules. The sub-tab isn't part of the key.
            if (analytics.WardrobeRules.TryAdmit(("item", item.id), outcome)) analytics.SendInventoryEvent($"{subTab}", item.id, $"{outcome}");
        }

        public void SendItemInventoryEvent2(TabType tab, WardrobeItem item, CostType cost) =>
            analytics.SendInventoryEvent($"{tab}", item.id, $"{cost}");

        /// <summary>Reports what the player does with an item that he owns.</summary>
        public void SendItemInventoryEvent3(WardrobeItem item, EventOutcome outcome)
        {
            // No_Level goes out each time: the left side decides, and the rules are neither asked
            // nor told.
            if (outcome == EventOutcome.No_Level || analytics.WardrobeRules.TryAdmit(("unlock", item.id), outcome))
                analytics.SendInventoryEvent(item.id, "unlock", $"{outcome}");
        }

        public void SendItemPremiumInventoryEvent(WardrobeItem item, EventOutcome outcome)
        {
            if (analytics.WardrobeRules.TryAdmit(("premium", item.id), outcome, isSkipEnding: true))
                analytics.SendInventoryEvent(item.id, "offer", $"{outcome}");
        }

        /// <summary>Reports that an item was bought: of its shelf, of its part of that, and of itself.</summary>
        public void SendInventoryPurchase(TabType tab, WardrobeItem item, CostType cost)
        {
            // The three No_Level reports can be held back by the rules; the three with the cost
            // are sent for every purchase.
            analytics.SendTabInventoryEvent(tab, EventOutcome.No_Level);
            analytics.SendSubTabInventoryEvent(item.subTabType, EventOutcome.No_Level);
            analytics.SendTabInventoryEvent2(tab, cost);
            analytics.SendSubTabInventoryEvent2(item.subTabType, cost);
            analytics.SendItemInventoryEvent(item.subTabType, item, EventOutcome.No_Level);
            analytics.SendItemInventoryEvent2(tab, item, cost);
        }

        /// <summary>Reports that something was paid with rewarded ads.</summary>
        public void SendInventoryRwREvent() => analytics.SendInventoryEvent("buy", "rewarded", "no_level");

        void SendInventoryEvent(string what, string kind, string outcome)
        {
            // For a rewarded payment this gives the location followed by
            // ":inventory_button:buy:rewarded:no_level". Lowering the whole name turns enum names
            // such as No_Level into the same style, whatever the device's language.
            string name = $"{analytics.playerLocation.Current}:inventory_button:{what}:{kind}:{outcome}".ToLowerInvariant();
            // The second name has underscores for colons, as in
            // "inventory_button_buy_rewarded_no_level", before AbInventoryEvent takes it.
            analytics.SendClearly(name, name.Replace(':', '_').AbInventoryEvent());
        }
    }
}
