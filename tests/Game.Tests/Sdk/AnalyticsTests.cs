/*
 * Plays the game with simulated event sinks in place of the analytics suite, the game analytics,
 * the attribution service and the session recording, and reads from their lists what each was
 * sent. BuyTickets and PlayWithVisits bring the game to the point of interest: one makes a
 * purchase, the other sends a number of "visit" events under a chosen film setting. The tests then
 * compare names and parameters.
 */
using ZandrelSDK;
using ZandrelSDK.Core.RemoteConfig;

namespace Quenvar.Tests;

/// <summary>What reaches the services that count money, and the one that films the screen.</summary>
public sealed class AnalyticsTests : GameRun
{
    /// <summary>
    /// The sinks are looked up anew on each use, so they belong to the current services even after
    /// a test has begun a second run.
    /// </summary>
    static SimulatedEventSink Suite => (SimulatedEventSink)OutsideServices.Current.Analytics!;

    static SimulatedEventSink Attribution => (SimulatedEventSink)OutsideServices.Current.Attribution!;

    static IEnumerable<string> GameEvents => NamesIn((SimulatedEventSink)OutsideServices.Current.GameAnalytics!);

    static IEnumerable<string> Films => NamesIn((SimulatedEventSink)OutsideServices.Current.SessionRecording!);

    [Fact]
    public void A_purchase_is_counted_with_its_product()
    {
        var product = BuyTickets();
        var events = ((SimulatedEventSink)OutsideServices.Current.GameAnalytics!).Events;
        var counted = events.Single(sent => sent.Name == $"business:Consumable:{product.Id}");
        // The amount is counted in hundredths: a price of 1.5 is sent as 150.
        Assert.Equal((int)(product.Price * 100), counted.Parameters!["amount"]);
        // Single also fails if the sale was sent twice.
        var sale = Assert.Single(Suite.Events, sent => sent.Name == "iap_purchased").Parameters!;
        Assert.Equal((product.Id, product.TransactionId), (sale["id"], sale["transaction_id"]));
    }

    [Fact]
    public void The_attribution_service_hears_what_a_purchase_was_worth()
    {
        var product = BuyTickets();
        // One purchase sends two events here, one under the token for purchases of any kind and
        // one under the product's own.
        Assert.Single(Attribution.Events, sent => sent.Name == "any purchase");
        var sale = Assert.Single(Attribution.Events, sent => sent.Name == "tickets").Parameters!;
        // Without this, a missing price would pass the comparison below as 0 on both sides.
        Assert.True(product.Price > 0);
        Assert.Equal(((double)product.Price, "USD", product.TransactionId), (sale["revenue"], sale["currency"], sale["transaction_id"]));
    }

    [Fact]
    public void What_each_ad_earned_is_counted()
    {
        StartAndWalk();
        AdsManager.Instance.DisplayInterstitialAd(null);
        World.Run(7); // the ad's time
        AdsManager.Instance.DisplayRewardedAd(_ => { });
        World.Run(7);
        // One for the interstitial and one for the rewarded ad.
        Assert.Equal(2, GameEvents.Count(name => name == "impression"));
        Assert.Contains("ad_event", GameEvents);
        Assert.Equal(2, NamesIn(Suite).Count(name => name == "ad_impression"));
        Assert.Equal(2, Attribution.Events.Count(sent => sent.Parameters?.ContainsKey("revenue") == true));
    }

    [Fact]
    public void Nobody_is_filmed_unless_the_configuration_says_so()
    {
        // Five visits are more than the three that would start a film, so only the switch can hold
        // it back.
        PlayWithVisits(5, isFilmingAllowed: false);
        Assert.Empty(Films);
    }

    [Fact]
    public void The_screen_is_filmed_from_the_event_on_that_the_configuration_names_over_several_days()
    {
        PlayWithVisits(2);
        Assert.Empty(Films);
        // Ends the first day with two visits counted. On the second day the first visit is the
        // third in all and starts the film, and the fourth adds no further entry. That works only
        // if the count outlives the run.
        World.Dispose();
        PlayWithVisits(2);
        Assert.Equal(["visit"], Films);
    }

    ZandrelSDK.DataModels.IAPProduct BuyTickets()
    {
        StartAndWalk(GenerousStore);
        // The tokens give the attribution events the names that the tests look for, so they are
        // set before the purchase.
        TokenCollection.SetAdjustTokens(new()
        {
            [TokenCollection.GlobalPurchase] = new() { Value = "any purchase" },
            [IAPProducts.TicketPack1] = new() { Value = "tickets" },
        });
        IAPManager.Instance.Purchase(IAPProducts.TicketPack1, "shop", IAPTriggerEventKeys.Offer, null);
        // The purchase is not over when the call returns. The event with the product's own token
        // is taken as the sign that it has been reported.
        World.WaitUntil(() => Attribution.Events.Any(sent => sent.Name == "tickets"), 5);
        return Zandrel.IAPAdapter!.GetProduct(IAPProducts.TicketPack1)!;
    }

    /// <summary>The third one starts the film.</summary>
    void PlayWithVisits(int count, bool isFilmingAllowed = true)
    {
        StartAndWalk();
        // The settings below are written only once the fetch is over, so that it can't replace
        // them.
        World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
        LaundryRemoteConfig.Current.isSmartLookActive = isFilmingAllowed;
        LaundryRemoteConfig.Current.smartLookConditions = new() { ["visit"] = 3 };
        for (int visit = 0; visit < count; visit++) AnalyticsManager.Instance.SendEvent("visit");
    }

    static IEnumerable<string> NamesIn(SimulatedEventSink service) => service.Events.Select(sent => sent.Name);
}
