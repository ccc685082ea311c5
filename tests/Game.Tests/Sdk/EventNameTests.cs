/*
 * Checks the names under which AnalyticsManager sends its events, without running the game. The
 * constructor creates the manager in a headless world and gathers what both of its channels push
 * into one list. The tables of cases pair a call with the names it has to produce, outside and
 * inside a tournament. The remaining tests look at repetition and at the length limit, partly by
 * building names directly without sending them.
 */
using ZandrelSDK;

namespace Quenvar.Tests;

/// <summary>The names that reports are made of: each event has one for design events and mostly a shorter one for the analytics suite.</summary>
public sealed class EventNameTests : IDisposable
{
    readonly HeadlessWorld _world = new();
    readonly AnalyticsManager _analytics;
    readonly List<string> _sent = [];

    public EventNameTests()
    {
        // The id shows up in the expected names of the tournament cases as "t25".
        LaundryRemoteConfig.Current = new() { tournamentId = 25 };
        _analytics = Scenes.Create("Analytics").Add<AnalyticsManager>();
        // Both channels write to the same list, so an event with two names adds two entries, and
        // the list alone doesn't tell which channel an entry came from.
        _analytics.EventPusher.onGAEventPushed += _sent.Add;
        _analytics.EventPusher.onFirebaseEventPushed += _sent.Add;
    }

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// Each row holds the call, the name for design events and the name for the suite; an empty one
    /// means that nothing is sent there. In the first row CostType.Currency becomes "money" and
    /// level 3 becomes "level_3" in the long name, while the suite's name shortens the words and
    /// ends in "mny_lvl_3". Some events have a wording of their own for the suite, such as the
    /// success or failure of a purchase.
    /// </summary>
    public static TheoryData<Action<AnalyticsManager>, string, string> Events => new()
    {
        {
            it => it.SendEvent("laundry", "washing_machine_1", "produceduration", CostType.Currency, 3),
            "laundry:washing_machine_1:produceduration:money:level_3", "laundry_wsh_mch_1_pdr_mny_lvl_3"
        },
        {
            it => it.SendEvent("shop", "diamond_pack_1", "offer", CostType.Iap, null, state: EventOutcome.Buy),
            "shop:diamond_pack_1:offer:iap:buy", "buy_iap_diamond_pack_1"
        },
        {
            it => it.SendEvent("shop", "fairy_pack", "offer", CostType.Iap, null, state: EventOutcome.Buy),
            "shop:fairy_pack:offer:iap:buy", "shop_fairy_pack_offer_iap_buy"
        },
        {
            it => it.SendEvent("iap", "fairy_pack", "offer", CostType.Iap, null, "is_success"),
            "iap:fairy_pack:offer:iap:is_success", "iap_fairy_pack_success"
        },
        {
            it => it.SendEvent("iap", "fairy_pack", "offer", CostType.Iap, null, "has_failed"),
            "iap:fairy_pack:offer:iap:has_failed", "iap_fairy_pack_fail"
        },
        { it => it.SendEvent("iap", "fairy_pack", "offer", CostType.Iap, null, "is_open"), "iap:fairy_pack:offer:iap:is_open", "" },
        {
            it => it.SendSplitEvent("proposal", "nc_premium_pack_no_ads", "session_start", "iap", "show"),
            "proposal:nc_premium_pack_no_ads:session_start:iap:show", "prpsl_nc_pp_na_ss_strt_iap_shw"
        },
        { it => it.SendEvent("hired", new() { ["item_name"] = "mop" }, isItemNameInKey: true), "hired:mop", "hired" },
        {
            it => it.SendTabInventoryEvent(TabType.Character, EventOutcome.Click),
            "laundry:inventory_button:character:offer:click", "lnd_ib_Chr_offer_click"
        },
        {
            it => it.SendTournamentEvent(EventOutcome.Success),
            "laundry:tournament_button:offer:other:success", "laundry_t_btn_offer_other_scs"
        },
        { it => it.SendTutorialDoneEvent(SceneType.Laundry), "", "tutorial_done" },
        { it => it.SendTutorialDoneEvent(SceneType.Carpet), "", "c_tutorial_done" },
    };

    [Theory, MemberData(nameof(Events))]
    public void An_event_has_the_names_that_reports_are_made_of(Action<AnalyticsManager> report, string name, string suiteName)
    {
        report(_analytics);
        AssertSent(name, suiteName);
    }

    /// <summary>
    /// The tournament is not told in the same way everywhere. SendClearly marks only the design
    /// name, SendEvent marks both and the design name twice, and SendSplitEvent marks neither.
    /// </summary>
    public static TheoryData<Action<AnalyticsManager>, string, string> TournamentEvents => new()
    {
        { it => it.SendClearly("a:b", "a_b"), "t25_a:b", "a_b" },
        { it => it.SendEvent("rw_ad_completed"), "t25_t25:rw_ad_completed", "t25_rw_ad_completed" },
        { it => it.SendBugFixEvent("x"), "t25:bug_fix", "bug_fix" },
        { it => it.SendSplitEvent("a", "b", "c", "d", "e"), "a:b:c:d:e", "a_b_c_d_e" },
    };

    [Theory, MemberData(nameof(TournamentEvents))]
    public void While_the_player_is_in_a_tournament_most_names_tell_which(Action<AnalyticsManager> report, string name, string suiteName)
    {
        // Set before the call, since the names are made while the event is sent.
        _analytics.isJoinedToTournament = true;
        report(_analytics);
        AssertSent(name, suiteName);
    }

    [Fact]
    public void A_shelf_of_the_wardrobe_that_is_opened_again_is_told_once()
    {
        // The same shelf is clicked three times, but only the first click may be sent.
        for (int i = 0; i < 3; i++) _analytics.SendTabInventoryEvent(TabType.Character, EventOutcome.Click);
        Assert.Equal(2, _sent.Count); // under both names
    }

    /// <summary>The analytics suite refuses longer ones.</summary>
    [Fact]
    public void No_event_of_a_building_or_a_worker_has_too_long_a_name()
    {
        // Nothing is sent here: the suite's names are built for each building, once for its
        // unlocking without a level and once for its production at level 10, whose two digits make
        // the name longer.
        var buildings =
            from building in Buildings.All
            let category = CategoryOf(building)
            from name in new[]
            {
                Name(category, building.eventID, "unlock", building.cost.costType, null),
                Name(category, building.eventID, "produceduration", CostType.Rewarded, 10),
            }
            select name;
        // Each kind of worker is combined with two categories and with every way of upgrading,
        // plus hiring and offering.
        var workers =
            from kind in Characters.All
            from category in new[] { "laundry", "shoe" }
            from how in Enum.GetNames<CharacterLevelUpgradeType>().Append("hire").Append("offer")
            select Name(category, kind.id, how.ToLowerInvariant(), CostType.Rewarded, 10);
        Assert.DoesNotContain(buildings.Concat(workers), name => name.Length > EventPusher.MaxNameCharacters);
    }

    [Fact]
    public void No_event_of_the_wardrobe_has_too_long_a_name()
    {
        // The wardrobe's names are made from where the player is, so he is put into the shoe room
        // for all of them.
        _analytics.playerLocation.Current = RoomType.Shoe;
        foreach (var item in WardrobeItems.All) _analytics.SendItemInventoryEvent(item.subTabType, item, EventOutcome.No_Level);
        // Names with a colon are design events, to which this limit doesn't apply.
        Assert.DoesNotContain(_sent, name => !name.Contains(':') && name.Length > EventPusher.MaxNameCharacters);
    }

    /// <summary>
    /// Empty names are dropped and both sides sorted, so the order of the channels doesn't matter,
    /// but a name too many or too few fails.
    /// </summary>
    void AssertSent(params string[] names) => Assert.Equal(names.Where(name => name != "").Order(), _sent.Order());

    static string Name(string category, string id, string how, CostType cost, int? level) =>
        AnalyticsManager.ConvertToAbbreviation(category, id, how, cost, level, null, null)!;

    /// <summary>
    /// The id is looked at before the currency, so a house or room counts as laundry even if it is
    /// paid for with another business's money.
    /// </summary>
    static string CategoryOf(BuildingItem building) =>
        building.id.EndsWith("_house") || building.id.EndsWith("_room") ? "laundry"
        : building.cost.currency == Currencies.CarWashMoney ? "car"
        : building.cost.currency == Currencies.CarpetMoney ? "carpet"
        : "laundry";
}
