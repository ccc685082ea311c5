using ZandrelSDK.Core.Utilities.Converters;

namespace PlovikStudio.RemoteConfigs;

// Timed offers that stand about in the world.
public partial class LaundryRemoteConfig
{
    /// <summary>Seconds that an offer stays.</summary>
    [JsonPropertyName("rewarded_hide_time")] public int rewardOfferHideTime = 60;

    /// <summary>Offers that may stand about at once.</summary>
    [JsonPropertyName("maximum_rewarded_count")] public int maximumRewardedCount = 20;

    /// <summary>The order in which rides are offered.</summary>
    [JsonPropertyName("rideable_orders"), JsonConverter(typeof(StringListConverter))]
    public List<RewardOfferType> rideableOrders = [RewardOfferType.Hoverboard, RewardOfferType.Broom, RewardOfferType.FlyingCarpet];

    /// <summary>Seconds before the first ride is offered.</summary>
    [JsonPropertyName("rideable_spawn_time")] public int rideableSpawnTime = 5;

    /// <summary>Seconds between two offers of a ride.</summary>
    [JsonPropertyName("rideable_repeat_time")] public int rideableRepeatTime = 5;

    /// <summary>Seconds before the first money bag.</summary>
    [JsonPropertyName("moneyBagShowDelay")] public int moneyBagShowDelay = 30;

    /// <summary>Seconds between two money bags.</summary>
    [JsonPropertyName("moneyBagRepeatTime")] public int moneyBagRepeatTime = 30;

    /// <summary>Money in the bag, by game level.</summary>
    [JsonPropertyName("money_bag_earn_value_level_1")] public int moneyBagEarnValueLevel1 = 500;
    [JsonPropertyName("money_bag_earn_value_level_2")] public int moneyBagEarnValueLevel2 = 1000;
    [JsonPropertyName("money_bag_earn_value_level_3")] public int moneyBagEarnValueLevel3 = 2000;
    [JsonPropertyName("money_bag_earn_value_level_4")] public int moneyBagEarnValueLevel4 = 3000;

    /// <summary>All money that lies about can be collected at once.</summary>
    [JsonPropertyName("isGetAllMoneyUIShow")] public bool isGetAllMoneyUIShow;

    /// <summary>Money that must lie about for it, at first in general, then by game level.</summary>
    [JsonPropertyName("get_all_money_activation_count")] public int getAllMoneyActivationCount = 50;
    [JsonPropertyName("get_all_money_activation_count_level_1")] public int getAllMoneyActivationCountLevel1 = 50;
    [JsonPropertyName("get_all_money_activation_count_level_2")] public int getAllMoneyActivationCountLevel2 = 500;
    [JsonPropertyName("get_all_money_activation_count_level_3")] public int getAllMoneyActivationCountLevel3 = 1000;
    [JsonPropertyName("get_all_money_activation_count_level_4")] public int getAllMoneyActivationCountLevel4 = 1250;

    /// <summary>Seconds before the first mystery box.</summary>
    [JsonPropertyName("mystery_box_show_delay")] public int mysteryBoxShowDelay = 30;

    /// <summary>Seconds between two mystery boxes.</summary>
    [JsonPropertyName("mystery_box_repeat_time")] public int mysteryBoxRepeatTime = 60;

    /// <summary>The stray dog.</summary>
    [JsonPropertyName("pet_offer_configs"), JsonConverter(typeof(DictionaryConverter))]
    public PetOfferConfigs petOfferConfigs = new();

    /// <summary>How tickets pay for offers.</summary>
    [JsonPropertyName("ticket_using_state")] public TicketUsingState ticketUsingState = TicketUsingState.NonConditionalButton;

    /// <summary>Tickets that an offer costs.</summary>
    [JsonPropertyName("rewarded_ticket_cost_configs"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, RwPopupTicketCost> rewardedTicketCosts = DefaultRewards.TicketCosts();
}
