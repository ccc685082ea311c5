/*
 * Hands the adapters the remote config type and the product list. Splash and ZandrelExample both
 * call it right before they initialize the service layer, the latter only if that has not started
 * yet.
 */
using ZandrelSDK;
using IAPProductType = ZandrelSDK.DataModels.IAPProductType;

namespace Quenvar.Extras;

/// <summary>What the samples sell, and the record that they read. Adapters take neither once they have started.</summary>
static class SampleSetup
{
    /// <summary>
    /// The demonstration screen buys by these same ids, so they must stay equal to those in the
    /// product list below.
    /// </summary>
    public const string NoAds = "com.plovikstudio.demo.nc_noads", NoAdsBundle = "com.plovikstudio.demo.nc_noads_bundle";

    public static void SetUpAdapters()
    {
        // Either adapter may be absent; each is set up on its own, so a missing one does not hold
        // back the other.
        if (Zandrel.FirebaseAdapter.IsAlive()) Zandrel.FirebaseAdapter.SetRemoteConfigClass(typeof(ExampleRemoteConfig));
        if (Zandrel.IAPAdapter.IsAlive())
            Zandrel.IAPAdapter.SetProducts(
            [
                new("com.plovikstudio.demo.c_coin_1", IAPProductType.Consumable) { Title = "A few coins", Price = 0.99m },
                new("com.plovikstudio.demo.c_coin_2", IAPProductType.Consumable) { Title = "Many coins", Price = 2.99m },
                new("com.plovikstudio.demo.c_gem_1", IAPProductType.Consumable) { Title = "A gem", Price = 0.99m },
                new(NoAds, IAPProductType.NonConsumable, containsNoAds: true) { Title = "No breaks", Price = 2.99m },
                new(NoAdsBundle, IAPProductType.NonConsumable, containsNoAds: true) { Title = "No breaks, and more", Price = 4.99m },
            ]);
    }
}
