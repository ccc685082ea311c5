using ZandrelSDK;
using ZandrelSDK.Core.RemoteConfig;

namespace Quenvar.Tests;

public sealed class AnalyticsTests : GameRun
{
    readonly List<string> _sentNames = [];

    static AnalyticsManager Analytics => AnalyticsManager.Instance;

    [Fact]
    public void Events_have_the_names_that_reports_are_made_of()
    {
        StartAndWalk();
        Analytics.EventPusher.onGAEventPushed += _sentNames.Add;
        Analytics.EventPusher.onFirebaseEventPushed += _sentNames.Add;

        AssertSends(() => Analytics.SendEvent("laundry", "washing_machine_1", "produceduration", CostType.Currency, 3),
            "laundry:washing_machine_1:produceduration:money:level_3", "laundry_wsh_mch_1_pdr_mny_lvl_3");
        AssertSends(() => Analytics.SendEvent("shop", "diamond_pack_1", "offer", CostType.Iap, null, state: EventOutcome.Buy),
            "shop:diamond_pack_1:offer:iap:buy", "buy_iap_diamond_pack_1");
        AssertSends(() => Analytics.SendSplitEvent("proposal", "nc_premium_pack_no_ads", "session_start", "iap", "show"),
            "proposal:nc_premium_pack_no_ads:session_start:iap:show", "prpsl_nc_pp_na_ss_strt_iap_shw");
        AssertSends(() => Analytics.SendTutorialDoneEvent(SceneType.Carpet), "c_tutorial_done");
        AssertSends(() => Analytics.SendTabInventoryEvent(TabType.Character, EventOutcome.Click),
            "laundry:inventory_button:character:offer:click", "lnd_ib_Chr_offer_click");
        AssertSends(() => Analytics.SendTabInventoryEvent(TabType.Character, EventOutcome.Click));
        AssertSends(() => Analytics.SendTournamentEvent(EventOutcome.Success),
            "laundry:tournament_button:offer:other:success", "laundry_t_btn_offer_other_scs");

        AssertSends(() => Analytics.SendEvent("iap", "fairy_pack", "offer", CostType.Iap, null, "is_success"),
            "iap:fairy_pack:offer:iap:is_success", "iap_fairy_pack_success");
        AssertSends(() => Analytics.SendEvent("iap", "fairy_pack", "offer", CostType.Iap, null, "has_failed"),
            "iap:fairy_pack:offer:iap:has_failed", "iap_fairy_pack_fail");
        AssertSends(() => Analytics.SendEvent("iap", "fairy_pack", "offer", CostType.Iap, null, "is_open"), "iap:fairy_pack:offer:iap:is_open");
        AssertSends(() => Analytics.SendEvent("shop", "fairy_pack", "offer", CostType.Iap, null, state: EventOutcome.Buy),
            "shop:fairy_pack:offer:iap:buy", "shop_fairy_pack_offer_iap_buy");
        AssertSends(() => Analytics.SendEvent("hired", new() { ["item_name"] = "mop" }, isItemNameInKey: true), "hired:mop", "hired");

        Analytics.isJoinedToTournament = true;
        AssertSends(() => Analytics.SendClearly("a:b", "a_b"), "t25_a:b", "a_b");
        AssertSends(() => Analytics.SendEvent("rw_ad_completed"), "t25_t25:rw_ad_completed", "t25_rw_ad_completed");
        AssertSends(() => Analytics.SendBugFixEvent("x"), "bug_fix", "t25:bug_fix");
        AssertSends(() => Analytics.SendSplitEvent("a", "b", "c", "d", "e"), "a:b:c:d:e", "a_b_c_d_e");
    }

    /// <summary>Nobody is filmed unless the configuration says so.</summary>
    [Fact]
    public void Purchases_and_ads_reach_the_services_that_count_money()
    {
        StartAndWalk(GenerousStore);
        TokenCollection.SetAdjustTokens(new()
        {
            [TokenCollection.GlobalPurchase] = new() { Value = "any purchase" },
            [IAPProducts.TicketPack1] = new() { Value = "tickets" },
        });
        IAPManager.Instance.Purchase(IAPProducts.TicketPack1, "shop", IAPTriggerEventKeys.Offer, null);
        AdsManager.Instance.DisplayInterstitialAd(null);
        World.Run(7); // the ad's time
        AdsManager.Instance.DisplayRewardedAd(_ => { });
        World.Run(7);
        Assert.Contains($"business:Consumable:{IAPProducts.TicketPack1}", NamesIn(OutsideServices.Current.GameAnalytics));
        Assert.Equal(2, NamesIn(OutsideServices.Current.GameAnalytics).Count(name => name == "impression"));
        Assert.Contains("ad_event", NamesIn(OutsideServices.Current.GameAnalytics));
        Assert.Equal(2, NamesIn(OutsideServices.Current.Analytics).Count(name => name == "ad_impression"));
        var attributed = ((SimulatedEventSink)OutsideServices.Current.Attribution!).Events;
        Assert.Single(attributed, sent => sent.Name == "any purchase");
        var sale = Assert.Single(attributed, sent => sent.Name == "tickets").Parameters!;
        var product = Zandrel.IAPAdapter!.GetProduct(IAPProducts.TicketPack1)!;
        Assert.Equal(((double)product.Price, "USD", product.TransactionId), (sale["revenue"], sale["currency"], sale["transaction_id"]));
        Assert.True(product.Price > 0);
        Assert.Contains(((SimulatedEventSink)OutsideServices.Current.Analytics!).Events, sent => sent.Name == "iap_purchased"
            && Equals(sent.Parameters!["id"], product.Id) && Equals(sent.Parameters.GetValueOrDefault("transaction_id"), product.TransactionId));
        Assert.Empty(NamesIn(OutsideServices.Current.SessionRecording));

        static IEnumerable<string> NamesIn(IEventSink? service) => ((SimulatedEventSink)service!).Events.Select(sent => sent.Name);
    }

    [Fact]
    public void The_screen_is_filmed_from_the_event_on_that_the_configuration_names_over_several_days()
    {
        foreach (string[] filmed in new string[][] { [], ["visit"] })
        {
            StartAndWalk();
            World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
            LaundryRemoteConfig.Current.isSmartLookActive = true;
            LaundryRemoteConfig.Current.smartLookConditions = new() { ["visit"] = 3 };
            for (int visit = 0; visit < 2; visit++) Analytics.SendEvent("visit");
            Assert.Equal(filmed, ((SimulatedEventSink)OutsideServices.Current.SessionRecording!).Events.Select(sent => sent.Name));
            World.Dispose();
        }
    }

    /// <summary>The analytics suite refuses longer ones, with an error in the log.</summary>
    [Fact]
    public void No_event_name_made_from_our_content_is_too_long()
    {
        Start();
        var names = from building in Buildings.All
                    let category = CategoryOf(building)
                    from name in new[]
                    {
                        Name(category, building.eventID, "unlock", building.cost.costType, null),
                        Name(category, building.eventID, "produceduration", CostType.Rewarded, 10),
                    }
                    select name;
        names = names.Concat(
            from kind in Characters.All
            from category in new[] { "laundry", "shoe" }
            from how in Enum.GetNames<CharacterLevelUpgradeType>().Append("hire").Append("offer")
            select Name(category, kind.id, how.ToLowerInvariant(), CostType.Rewarded, 10));
        Assert.DoesNotContain(names, name => name.Length > EventPusher.MaxNameCharacters);

        // Too long a name is an error in the log.
        WalkTheFirstStep();
        GameManager.Instance.currentRoom = RoomType.Shoe;
        foreach (var item in WardrobeItems.All) Analytics.SendItemInventoryEvent(item.subTabType, item, EventOutcome.No_Level);

        static string Name(string category, string id, string how, CostType cost, int? level) =>
            AnalyticsManager.ConvertToAbbreviation(category, id, how, cost, level, null, null)!;

        static string CategoryOf(BuildingItem building) =>
            building.id.EndsWith("_house") || building.id.EndsWith("_room") ? "laundry"
            : building.cost.currency == Currencies.CarWashMoney ? "car"
            : building.cost.currency == Currencies.CarpetMoney ? "carpet"
            : "laundry";
    }

    void AssertSends(Action report, params string[] names)
    {
        _sentNames.Clear();
        report();
        Assert.Equal(names.Order(), _sentNames.Order());
    }
}
