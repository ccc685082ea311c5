namespace Quenvar.Monetisation;

/// <summary>What analytics hears of packs that dress the player.</summary>
public static class BundleReports
{
    extension(AnalyticsManager analytics)
    {
        /// <summary>Reports the purchase of a pack for something that the player had seen in the wardrobe.</summary>
        public void SendItemPremiumInventoryEvent2(BundleType bundle)
        {
            string name = $"inventory_button:{bundle}:offer:iap:buy".ToLowerInvariant();
            analytics.SendClearly(name, name.Replace(':', '_').AbInventoryEvent());
        }

        /// <summary>Whether a pack of the shop holds something of the wardrobe.</summary>
        public static bool IsBundleTypeIdMatch(BundleType bundle, string id) =>
            Array.Exists(Products.Offers, offer => offer.Pack == bundle && offer.SellsWardrobeItem(id));
    }
}
