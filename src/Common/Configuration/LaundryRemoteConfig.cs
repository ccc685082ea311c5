using ZandrelSDK.Core.RemoteConfig;
using Key = System.Text.Json.Serialization.JsonPropertyNameAttribute;

namespace PlovikStudio.RemoteConfigs;

/// <summary>
/// Nearly every number, switch and table of the game. Change them in src/Content/configuration.json, which names every key: the defaults below
/// never count in the game. Start-up puts a record of that file in force, then one of the fetched values, which replaces it whole. After that
/// the game only reads it; testers can change it. What single businesses need is here, too, so their records stand beside it. Limits and other
/// attributes say what a server may fill in.
/// </summary>
public class LaundryRemoteConfig : RemoteConfigData
{
    /// <summary>The configuration in force; null until start-up has read it. Where the game manager is known, his configs are the same.</summary>
    public static LaundryRemoteConfig Current = null!;

    /// <summary>True once fetched values are in force instead of those that ship with the game.</summary>
    public static bool isFetchedConfigs;

    static Action<bool, string?>? s_onInitialized;
    static bool s_isInitialized;

    /// <summary>Levels of buildings and characters by id, from keys of their own (see RemoteConfigParser).</summary>
    [JsonIgnore] public IdleRemoteItems buildings = [];
    [JsonIgnore] public IdleRemoteItems characters = [];

    static LaundryRemoteConfig() => Statics.OnReset(() =>
    {
        Current = null!;
        isFetchedConfigs = s_isInitialized = false;
        s_onInitialized = null;
    });

    /// <summary>Raised once the configuration that will stay is in force. Whoever subscribes later is called at once and not kept.</summary>
    public static event Action<bool, string?> OnRemoteConfigReady
    {
        add
        {
            if (s_isInitialized) value.Raise(first: true, null);
            else s_onInitialized += value;
        }
        remove => s_onInitialized -= value;
    }

    /// <summary>Announces that the configuration in force will stay. Called by start-up, also when nothing could be fetched.</summary>
    public static void Initialize()
    {
        s_isInitialized = true;
        s_onInitialized.Raise(first: true, null);
    }

    // The defaults from here on are for tests and for rooms that are opened alone. The game takes its values from configuration.json, the shop's
    // offers from Products and what can be worn from WardrobeTable.

    // Guidance, looks, notifications and the program itself.

    /// <summary>Arrows lead through the first minutes; otherwise the camera shows the way.</summary>
    [Key("use_arrow_onboarding")] public bool useArrowOnboarding;

    /// <summary>Which arrow the tutorials point with.</summary>
    [Key("arrow_onboarding_state")] public ArrowOnboardingState ArrowOnboardingState = ArrowOnboardingState.Default;

    /// <summary>Which tutorial hints stay: 0 all, 1 none after the tutorial, 2 the first only.</summary>
    [Key("onboarding_canvas_show_condition")] public int onboardingCanvasShowCondition;

    /// <summary>Corners of the shared buttons.</summary>
    [Key("button_positions"), JsonInText] public OrderedDictionary<ButtonType, ButtonPositionState> buttonPositions = DefaultButtonCorners.ByButton();

    /// <summary>Style of the heads-up display.</summary>
    [Key("active_ui_type"), JsonConverter(typeof(EnumConverter))] public UIType activeUIType = UIType.Default;

    /// <summary>The new models, colours and light are used.</summary>
    [Key("new_env_active")] public bool newEnvActive = true;

    /// <summary>The Halloween theme is on.</summary>
    [Key("is_halloween_active")] public bool isHalloweenActive;

    /// <summary>The joystick works unseen.</summary>
    [Key("disable_joystick_visuals")] public bool disableJoystickVisuals;

    /// <summary>The joystick reaches further.</summary>
    [Key("extend_joystick_radius")] public bool extendJoystickRadius = true;

    /// <summary>Vibration is on from the first start.</summary>
    [Key("android_haptic_enabled")] public bool androidHapticEnabled;

    /// <summary>Notifications by channel and game level.</summary>
    [Key("notification_messages"), JsonInText]
    public OrderedDictionary<string, OrderedDictionary<string, List<NotificationMessage>>> notificationMessages = [];

    /// <summary>A lost connection is shown.</summary>
    [Key("noInternetPopup")] public bool noInternetPopup = true;

    /// <summary>Mail address that the settings panel writes to.</summary>
    [Key("contact_us_mail")] public string contactUsMail = "";

    /// <summary>The player is asked for a rating.</summary>
    [Key("isAppRatingActive")] public bool isAppRatingActive = true;

    /// <summary>Seconds of play before the player is asked for a rating.</summary>
    [Key("appRatingDuration")] public long appRatingDuration = 120;

    /// <summary>What players of older versions are told.</summary>
    [Key("app_version_group"), JsonInText] public OrderedDictionary<string, AppVersionGroup> appVersions = DefaultVersions.List();

    /// <summary>Events go to the maker's own service too.</summary>
    [Key("is_zandrel_active")] public bool isZandrelActive;

    /// <summary>Sessions are recorded.</summary>
    [Key("is_smart_look_active")] public bool isSmartLookActive;

    /// <summary>Events that start a recording of the screen, and how often each has to come for it.</summary>
    [Key("smart_look_conditions"), JsonInText, ReplacedWhole] public OrderedDictionary<string, int> smartLookConditions = new() { ["start"] = 1 };

    // The player and what he rides or wears on his hands.

    /// <summary>Factor on the player's speed.</summary>
    [Key("playerMoveSpeedFactor"), Limits(0.5, 2)] public float playerMoveSpeedFactor = 1;

    /// <summary>Divides the time that the player and customers need to pick up a piece.</summary>
    [Key("playerStackSpeedFactor"), Limits(0.1, 10)] public float playerStackSpeedFactor = 1;

    /// <summary>The player leaves a trail.</summary>
    [Key("hasPlayerTrails")] public bool hasPlayerTrails = true;

    /// <summary>Factor on speed while riding the hoverboard.</summary>
    [Key("hoverboardSpeedFactor"), Limits(0.5, 5)] public float hoverboardSpeedFactor = 1.5f;

    /// <summary>Seconds that a ride on the hoverboard lasts.</summary>
    [Key("hoverboardUsingDuration")] public float hoverboardUsingDuration = 120;

    /// <summary>Factor on speed while riding the broom.</summary>
    [Key("broom_speed_factor"), Limits(0.5, 5)] public float broomSpeedFactor = 1.5f;

    [Key("broom_using_duration")] public float broomUsingDuration = 120;

    /// <summary>Factor on speed while riding the flying carpet.</summary>
    [Key("carpet_speed_factor"), Limits(0.5, 5)] public float carpetSpeedFactor = 1.5f;

    /// <summary>Seconds that a ride on the flying carpet lasts.</summary>
    [Key("carpet_using_duration")] public float carpetUsingDuration = 120;

    /// <summary>Gloves that raise what the player carries are offered.</summary>
    [Key("has_gloves")] public bool hasGloves;

    /// <summary>Per cent that gloves add to what the player carries.</summary>
    [Key("glove_capacity_increase_value"), Limits(0, 1000)] public int gloveCapacityIncreaseValue = 10;

    /// <summary>Seconds between two offers of gloves.</summary>
    [Key("gloves_repeat_time")] public int glovesRepeatTime = 30;

    /// <summary>Seconds that gloves last.</summary>
    [Key("gloves_using_duration")] public int glovesUsingDuration = 30;

    // Machines, customers and money of the laundry.

    /// <summary>Seconds in which standing in a buy zone pays a whole price.</summary>
    [Key("dropZoneSpendDuration"), Limits(0.05, 10)] public float dropZoneSpendDuration = 0.2f;

    /// <summary>A building waits a moment before it offers the next one, and the staff room waits for its turn.</summary>
    [Key("is_second_machines_ordered")] public bool isSecondMachinesOrdered;

    /// <summary>How fast a machine's input grows with its level.</summary>
    [Key("machineCapacityMultiplier"), Limits(0, 100)] public int machineCapacityMultiplier = 6;

    /// <summary>Speed of a machine's conveyor, by machine level.</summary>
    [Key("wash_machine_ray_speeds"), JsonInText, NeverEmpty, Limits(0.2, 20)] public List<float> washMachineRaySpeeds = [1, 1, 1];

    /// <summary>Speed of garments on the rail.</summary>
    [Key("rail_speed"), Limits(0.5, 20)] public float railSpeed = 2;

    /// <summary>Seconds of a garment's jump onto the rail.</summary>
    [Key("rail_jump_duration"), Limits(0.01, 10)] public float railJumpDuration = 0.5f;

    /// <summary>Seconds between two garments jumping onto the rail.</summary>
    [Key("rail_jump_interval"), Limits(0.01, 10)] public float railJumpInterval = 1;

    /// <summary>Least and most that a customer brings, as a share of what the player can carry.</summary>
    [Key("customer_min_cloth_multiplier"), Limits(0, 2)] public float customerMinClothMultiplier = 0.4f;
    [Key("customer_max_cloth_multiplier"), Limits(0, 2)] public float customerMaxClothMultiplier = 0.5f;

    /// <summary>Every so many customers at the self-service machines one gets stuck and needs a push.</summary>
    [Key("eachCustomerStuckNumber")] public int eachCustomerStuckNumber = 5;

    /// <summary>Room that one piece takes on a stack.</summary>
    [Key("item_volumes"), JsonInText, Limits(1, 100)]
    public OrderedDictionary<ItemTypes, int> itemVolumes = new() { [ItemTypes.Cloth] = 1, [ItemTypes.Shoe] = 5, [ItemTypes.Bag] = 10 };

    /// <summary>Money for one piece at the shoe checkout.</summary>
    [Key("item_prices"), JsonInText] public OrderedDictionary<string, int> itemPrices = new()
    {
        ["shoe_1_dirty"] = 5, ["shoe_2_dirty"] = 5, ["shoe_3_dirty"] = 5, ["shoe_4_dirty"] = 5,
        ["chanel_dirty"] = 10, ["prada_dirty"] = 10, ["vuitton_dirty"] = 10,
    };

    /// <summary>Worth of one note.</summary>
    [Key("money_value_multiplier"), Limits(1, 1000)] public int moneyValueMultiplier = 3;

    /// <summary>Seconds in which a pile of money is collected.</summary>
    [Key("currency_storage_collect_duration"), Limits(0.05, 60)] public float currencyStorageCollectDuration = 0.5f;

    /// <summary>Shown and changed by the developer panel only.</summary>
    [Key("currencyStorageSentMaxItem")] public int currencyStorageSentMaxItem = 20;

    /// <summary>Seconds before the very first VIP of the laundry, and between two of them.</summary>
    [Key("firstVipSpawnDelay")] public float firstVipSpawnDelay = 300;
    [Key("eachVipSpawnDelay")] public float eachVipSpawnDelay = 120;

    /// <summary>What a VIP pays, by game level.</summary>
    [Key("vip_earn_value_level_1")] public float vipEarnValueLevel1 = 125;
    [Key("vip_earn_value_level_2")] public float vipEarnValueLevel2 = 500;
    [Key("vip_earn_value_level_3")] public float vipEarnValueLevel3 = 500;
    [Key("vip_earn_value_level_4")] public float vipEarnValueLevel4 = 750;

    /// <summary>Seconds before the first VIP of the shoe room.</summary>
    [Key("shoe_vip_first_spawn_delay")] public float shoeVipFirstSpawnDelay = 120;

    /// <summary>Seconds between two of them.</summary>
    [Key("shoe_each_vip_spawn_delay")] public float shoeEachVipSpawnDelay = 90;

    /// <summary>Room at the shoe checkouts, by number of shoe machines.</summary>
    [Key("shoe_checkout_capacities"), JsonInText] public ShoeCheckoutCapacities ShoeCheckoutCapacities = new();

    /// <summary>Notes that a self-service shoe machine drops for one job.</summary>
    [Key("shoe_self_earn_money_count"), Limits(0, 500)] public int shoeSelfEarnMoneyCount = 10;

    /// <summary>The shoe room has self-service machines.</summary>
    [Key("has_shoe_self_service")] public bool hasShoeSelfService = true;

    /// <summary>The dressing room can be bought.</summary>
    [Key("is_dressing_room_active")] public bool isDressingRoomActive;

    /// <summary>Date that the countdown at the next room runs to.</summary>
    [Key("next_room_date"), JsonConverter(typeof(DateConverter))] public DateTime nextRoomDate = new(2023, 4, 27, 18, 0, 0, DateTimeKind.Local);

    /// <summary>Label of the zone that buys the staff room; an empty one hides it.</summary>
    [Key("hr_drop_zone_text")] public string hrDropZoneText = "HR";

    // Hiring and helpers.

    /// <summary>Workers of one kind that can be hired before the laundry is expanded.</summary>
    [Key("conditional_worker_count")] public int conditionalWorkerCount = 3;

    /// <summary>Workers of one kind that can be hired for the shoe room before it is expanded.</summary>
    [Key("shoe_conditional_worker_count")] public int shoeConditionalWorkerCount = 5;

    /// <summary>Minutes without hiring after the first, second and later hires, by worker id; the last number holds for all that follow.</summary>
    [Key("worker_buy_cooldowns"), JsonInText] public OrderedDictionary<string, List<int>> workerBuyCoolDowns = [];

    /// <summary>Seconds before the first button that gives a worker for a rewarded ad.</summary>
    [Key("worker_button_first_show_delay")] public float workerButtonFirstShowDelay = 30;

    /// <summary>Seconds between two buttons that give a worker for a rewarded ad.</summary>
    [Key("worker_button_interval")] public float workerButtonInterval = 30;

    /// <summary>Seconds that a button which gives a worker for a rewarded ad stays.</summary>
    [Key("worker_button_reveal_duration")] public float workerButtonRevealDuration = 10;

    /// <summary>What the bought worker boost adds.</summary>
    [Key("iap_worker_configs"), JsonInText] public ExtraWorkerConfigs extraWorkerConfigs = new();

    /// <summary>The cashier can be tried once for free.</summary>
    [Key("has_cashier_demo")] public bool hasCashierDemo;

    /// <summary>Seconds that the free cashier works.</summary>
    [Key("cashier_demo_duration")] public float cashierDemoDuration = 15;

    /// <summary>Workers that must be hired before the super worker is offered.</summary>
    [Key("superWorkerShowAfterWorker")] public int superWorkerShowAfterWorker;

    /// <summary>Seconds before the super worker is offered for the first time.</summary>
    [Key("superWorkerShowDelay")] public int superWorkerShowDelay = 10;

    /// <summary>Seconds between two offers of the super worker.</summary>
    [Key("superWorkerRepeatTime")] public int superWorkerRepeatTime = 60;

    /// <summary>Seconds that the super worker works.</summary>
    [Key("superWorkerTimer")] public float superWorkerTimer = 20;

    /// <summary>The super worker's speed.</summary>
    [Key("superWorkerMoveSpeed"), Limits(0.5, 50)] public float superWorkerMoveSpeed = 20;

    /// <summary>The super worker drops goods into storages without waiting.</summary>
    [Key("superworker_bypass_storages")] public bool superworkerBypassStorages = true;

    // Timed offers that stand about in the world.

    /// <summary>Seconds that an offer stays.</summary>
    [Key("rewarded_hide_time")] public int rewardOfferHideTime = 60;

    /// <summary>Offers that may stand about at once.</summary>
    [Key("maximum_rewarded_count")] public int maximumRewardedCount = 20;

    /// <summary>The order in which rides are offered.</summary>
    [Key("rideable_orders"), JsonInText]
    public List<RewardOfferType> rideableOrders = [RewardOfferType.Hoverboard, RewardOfferType.Broom, RewardOfferType.FlyingCarpet];

    /// <summary>Seconds before the first ride is offered.</summary>
    [Key("rideable_spawn_time")] public int rideableSpawnTime = 5;

    /// <summary>Seconds between two offers of a ride.</summary>
    [Key("rideable_repeat_time")] public int rideableRepeatTime = 5;

    /// <summary>Seconds before the first money bag.</summary>
    [Key("moneyBagShowDelay")] public int moneyBagShowDelay = 30;

    /// <summary>Seconds between two money bags.</summary>
    [Key("moneyBagRepeatTime")] public int moneyBagRepeatTime = 30;

    /// <summary>Money in a money bag, by game level.</summary>
    [Key("money_bag_earn_value_level_1")] public int moneyBagEarnValueLevel1 = 500;
    [Key("money_bag_earn_value_level_2")] public int moneyBagEarnValueLevel2 = 1000;
    [Key("money_bag_earn_value_level_3")] public int moneyBagEarnValueLevel3 = 2000;
    [Key("money_bag_earn_value_level_4")] public int moneyBagEarnValueLevel4 = 3000;

    /// <summary>All money that lies about can be collected at once.</summary>
    [Key("isGetAllMoneyUIShow")] public bool isGetAllMoneyUIShow;

    /// <summary>Money that must lie about before all of it can be collected at once: at first in general, then by game level.</summary>
    [Key("get_all_money_activation_count")] public int getAllMoneyActivationCount = 50;
    [Key("get_all_money_activation_count_level_1")] public int getAllMoneyActivationCountLevel1 = 50;
    [Key("get_all_money_activation_count_level_2")] public int getAllMoneyActivationCountLevel2 = 500;
    [Key("get_all_money_activation_count_level_3")] public int getAllMoneyActivationCountLevel3 = 1000;
    [Key("get_all_money_activation_count_level_4")] public int getAllMoneyActivationCountLevel4 = 1250;

    /// <summary>Seconds before the first mystery box.</summary>
    [Key("mystery_box_show_delay")] public int mysteryBoxShowDelay = 30;

    /// <summary>Seconds between two mystery boxes.</summary>
    [Key("mystery_box_repeat_time")] public int mysteryBoxRepeatTime = 60;

    /// <summary>When the stray dog is offered.</summary>
    [Key("pet_offer_configs"), JsonInText] public PetOfferConfigs petOfferConfigs = new();

    /// <summary>How tickets pay for offers.</summary>
    [Key("ticket_using_state")] public TicketUsingState ticketUsingState = TicketUsingState.NonConditionalButton;

    /// <summary>Tickets that an offer costs.</summary>
    [Key("rewarded_ticket_cost_configs"), JsonInText]
    public OrderedDictionary<string, RwPopupTicketCost> rewardedTicketCosts = DefaultRewards.TicketCosts();

    // Free rewards and quests.

    /// <summary>Money for each hour away.</summary>
    [Key("rewardMoneyPerHour"), Limits(0, 1_000_000)] public int rewardMoneyPerHour = 5;

    /// <summary>Factor by which a rewarded ad raises the money for hours away.</summary>
    [Key("onboardingRewardMultiplier"), Limits(1, 100)] public int onboardingRewardMultiplier = 3;

    /// <summary>Where the daily reward shows; hidden, it sends no notification either.</summary>
    [Key("daily_reward_showing_state")] public RewardShowingStates rewardShowingState = RewardShowingStates.None;

    /// <summary>Rewards by day.</summary>
    [Key("daily_rewards"), JsonInText] public OrderedDictionary<int, DailyRewardItem> dailyRewards = DefaultRewards.DailyRewards();

    /// <summary>Where the mystery box shows.</summary>
    [Key("mystery_reward_showing_state")] public RewardShowingStates mysteryRewardShowingState = RewardShowingStates.Both;

    /// <summary>Chance of each quality of prize in the mystery box.</summary>
    [Key("mystery_box_quality_level_chances"), JsonInText, ReplacedWhole, NeverEmpty]
    public OrderedDictionary<float, QualityLevel> rewardQualityLevelChances = new()
    {
        [70] = QualityLevel.Low, [25] = QualityLevel.Moderate, [5] = QualityLevel.Good, [0.0001f] = QualityLevel.Best, [0] = QualityLevel.Premium,
    };

    /// <summary>Prizes of the mystery box.</summary>
    [Key("mystery_box_rewards"), JsonInText]
    public OrderedDictionary<QualityLevel, List<MysteryRewardItem>> mysteryRewardItems = DefaultRewards.MysteryPrizes();

    /// <summary>Prizes of the very first mystery boxes.</summary>
    [Key("cheated_mystery_items"), JsonInText] public List<MysteryRewardItem> cheatedMysteryItems = DefaultRewards.FirstMysteryPrizes();

    /// <summary>The chain of quests.</summary>
    [Key("quests"), JsonInText] public List<QuestItem> quests = DefaultQuests.Chain();

    /// <summary>Quests that a day is made of.</summary>
    [Key("daily_quests"), JsonInText] public List<QuestItem> dailyQuests = DefaultQuests.Daily();

    /// <summary>Rewards along the way through the daily quests.</summary>
    [Key("daily_quest_rewards"), JsonInText] public List<RewardItem> dailyQuestsRewards = DefaultQuests.DailyQuestRewards();

    /// <summary>Money that lies in town once, before the house of a business.</summary>
    [Key("one_time_prize_configs"), JsonInText] public OrderedDictionary<string, OneTimePrizeConfigs> oneTimePrizeConfigs = [];

    // What the wardrobe holds.

    /// <summary>Prices of all that can be worn; its keys are what the wardrobe sells.</summary>
    [Key("wardrobe_item_costs"), JsonInText] public OrderedDictionary<string, RemoteCost> wardrobeItemCosts = WardrobeTable.Costs();

    /// <summary>What wearing each thing adds.</summary>
    [Key("wardrobe_item_properties"), JsonInText]
    public OrderedDictionary<string, WardrobeItemProperties> wardrobeItemProperties = WardrobeTable.Properties();

    /// <summary>Most that everything worn adds up to.</summary>
    [Key("wardrobe_item_properties_max_values"), JsonInText]
    public WardrobeItemProperties wardrobeItemPropertiesMaxValues = DefaultBonusLimits.All();

    /// <summary>Most that everything worn by a premium character adds up to.</summary>
    [Key("premium_wardrobe_item_properties_max_values"), JsonInText]
    public WardrobeItemProperties premiumWardrobeItemPropertiesMaxValues = DefaultBonusLimits.All();

    // The shop, subscriptions and purchase proposals.

    /// <summary>The cards of the shop.</summary>
    [Key("shop_offers"), JsonInText, ReplacedWhole] public OrderedDictionary<string, OfferRemoteItem> shopOffers = [];

    /// <summary>The shop and the wardrobe in their simple form.</summary>
    [Key("has_simple_shop")] public bool hasSimpleShop = true;

    /// <summary>Subscriptions are sold.</summary>
    [Key("is_subscription_active")] public bool isSubscriptionActive = true;

    /// <summary>What a subscription grants.</summary>
    [Key("subscription_properties"), JsonInText] public SubscriptionProperties SubscriptionProperties = new();

    /// <summary>Pace of all purchase proposals.</summary>
    [Key("purchase_proposal_configs"), JsonInText] public PurchaseProposalConfigs purchaseProposalConfigs = new();

    /// <summary>Texts that replace those of a proposal, by product.</summary>
    [Key("proposal_text_configs"), JsonInText] public OrderedDictionary<string, ProposalPopupTextConfigs> proposalTextConfigs = [];

    [Key("app_open_proposals"), JsonInText] public AppOpenProposalConfigs appOpenProposalConfigs = new();

    [Key("map_open_proposals"), JsonInText] public MapOpenProposalConfigs mapOpenProposalConfigs = new();

    [Key("target_building_proposals"), JsonInText] public TargetBuildingProposalConfigs targetBuildingProposalConfigs = new();

    [Key("interstitial_proposals"), JsonInText] public InterstitialProposalConfigs interstitialProposalConfigs = new();

    [Key("worker_proposals"), JsonInText] public WorkerProposalConfigs workerProposalConfigs = new();

    [Key("rewarded_proposals"), JsonInText] public RewardedProposalConfigs rewardedProposalConfigs = new();

    // When ads come.

    /// <summary>Seconds between interstitials, by business.</summary>
    [Key("interstitialFrequency"), Limits(30)] public int interstitialFrequency = 80;
    [Key("carpet_interstitial_frequency"), Limits(30)] public int carpetInterstitialFrequency = 70;
    [Key("carwash_interstitial_frequency"), Limits(30)] public float carwashInterstitialFrequency = 180;

    /// <summary>Seconds from the purchase that starts them to the first interstitial.</summary>
    [Key("carpet_first_inter_delay")] public float firstInterDelayCarpet = 90;
    [Key("carwash_first_inter_delay")] public float firstInterDelayCarwash = 90;

    /// <summary>The building whose purchase starts interstitials in the car wash.</summary>
    [Key("carwash_inter_building")] public string carwashInterBuilding = "car_washing_service_2";

    /// <summary>Seconds by which a popup puts the next interstitial off.</summary>
    [Key("interstitial_delay_time")] public float interstitialDelayTime = 10;

    /// <summary>Seconds by which the hiring popup puts the next interstitial off.</summary>
    [Key("interstitial_hr_delay_time")] public float interstitialHrDelayTime = 20;

    /// <summary>The building whose purchase starts the offers before interstitials.</summary>
    [Key("interstitial_trigger_building")] public string interstitialTriggerBuilding = "washing_machine_1";

    /// <summary>What is offered before interstitials.</summary>
    [Key("inter_container"), JsonInText] public InterContainer InterContainer = new();

    /// <summary>The break screen before an ad.</summary>
    [Key("ad_break_popup_condition"), JsonConverter(typeof(EnumConverter))]
    public AdBreakPopupCondition adBreakPopupCondition = AdBreakPopupCondition.NewPicture;

    /// <summary>Which players count as idle, and after how many seconds.</summary>
    [Key("afk_controller_container"), JsonInText] public AfkControllerContainer AfkControllerContainer = new();

    /// <summary>No banners.</summary>
    [Key("remove_banner")] public bool removeBanner = true;

    /// <summary>What the button that removes ads opens.</summary>
    [Key("no_ads_showing_state")] public NoAdsShowingStates noAdsShowingState = NoAdsShowingStates.Default;

    /// <summary>The button that removes ads waits for the end of the tutorial.</summary>
    [Key("noAdsButtonShowAfterTutorial")] public bool noAdsButtonShowAfterTutorial;

    /// <summary>Seconds before the button that removes ads shows.</summary>
    [Key("noAdsButtonShowDelay")] public int noAdsButtonShowDelay;

    // The carpet shop, its couches and the town in between.

    /// <summary>What opens the carpet room.</summary>
    [Key("carpet_room_opening_condition_container"), JsonInText] public CarpetRoomOpeningConditionContainer CarpetRoomOpeningCondition = new();

    /// <summary>The way to the carpet room is shown.</summary>
    [Key("has_carpet_progression")] public bool hasCarpetProgression = true;

    /// <summary>What a unit of laundry money is worth in carpet money.</summary>
    [Key("carpet_money_exchange_rate"), Limits(0, 100)] public float carpetMoneyExchangeRate = 0.5f;

    /// <summary>Prices and values of the carpet shop's improvements.</summary>
    [Key("carpet_upgrades"), JsonInText]
    public OrderedDictionary<CarpetUpgradeType, CarpetRemoteUpgradeData> carpetUpgrades = DefaultCarpetUpgrades.List();

    /// <summary>Carpets that a customer brings. With more the counter would fill up with those of others.</summary>
    [Key("carpet_customer_stack_capacity"), Limits(1, 3)] public int carpetCustomerStackCapacity = 1;

    /// <summary>Worth of one note of carpet money.</summary>
    [Key("carpet_money_value"), Limits(1, 1000)] public int carpetMoneyValue = 5;

    /// <summary>Notes for a carpet, by what was done to it.</summary>
    [Key("money_count_per_carpet"), Limits(1, 500)] public int moneyCountPerCarpet = 10;
    [Key("money_count_per_vip_carpet"), Limits(1, 500)] public int moneyCountPerVipCarpet = 10;
    [Key("money_count_per_repair_carpet"), Limits(1, 500)] public int moneyCountPerRepairCarpet = 10;
    [Key("money_count_per_bug_carpet"), Limits(1, 500)] public int moneyCountPerBugCarpet = 10;

    /// <summary>Notes that a self-service carpet machine drops, and the worth of each.</summary>
    [Key("money_count_per_self_carpet"), Limits(1, 500)] public int moneyCountPerSelfCarpet = 10;
    [Key("money_value_in_self_carpet_machines"), Limits(1, 1000)] public int moneyValueInSelfCarpetMachines = 5;

    /// <summary>Speed of a self-service carpet machine that was never improved.</summary>
    [Key("self_carpet_default_speed"), Limits(0.01, 10)] public float selfCarpetDefaultSpeed = 0.25f;

    /// <summary>How much of a carpet may be left over when it is foamed, rinsed, mended and painted.</summary>
    [Key("carpet_foam_interval_to_complete")] public float carpetFoamIntervalToComplete = 0.05f;
    [Key("carpet_water_clean_interval_to_complete")] public float carpetWaterCleanIntervalToComplete = 0.05f;
    [Key("carpet_repair_interval_to_complete")] public float carpetRepairIntervalToComplete = 0.01f;
    [Key("carpet_paint_clean_interval_to_complete")] public float carpetPaintCleanIntervalToComplete = 0.01f;

    /// <summary>Seconds between two dabs of foam.</summary>
    [Key("foam_hit_cool_down"), Limits(0, 1)] public float foamHitCoolDown = 0.1f;

    /// <summary>Greatest size of the foamer's spray.</summary>
    [Key("foamer_machine_max_scale"), Limits(0.1, 10)] public float foamerMachineMaxScale = 1.25f;

    /// <summary>Bugs on a carpet, their size, and the seconds of spraying they take.</summary>
    [Key("carpet_bug_count"), Limits(1)] public int carpetBugCount = 50;
    [Key("carpet_bug_size"), Limits(0.1, 5)] public float bugSize = 0.85f;
    [Key("carpet_spray_duration"), Limits(0.1, 60)] public float carpetSprayDuration = 6;

    /// <summary>Money for the golden carpet.</summary>
    [Key("golden_carpet_money")] public int goldenCarpetMoney = 150;

    /// <summary>Seconds before the first golden carpet, and between two of them.</summary>
    [Key("golden_carpet_show_delay")] public int goldenCarpetShowDelay = 10;
    [Key("golden_carpet_repeat_time")] public int goldenCarpetRepeatTime = 60;

    /// <summary>Seconds before the first money bag of the carpet shop, and between two of them.</summary>
    [Key("carpet_money_show_delay")] public int carpetMoneyShowDelay = 5;
    [Key("carpet_money_repeat_time")] public int carpetMoneyRepeatTime = 60;

    /// <summary>Money in a money bag of the carpet shop.</summary>
    [Key("carpet_money_bag_earn_value")] public int carpetMoneyBagEarnValue = 150;

    /// <summary>Seconds before the first speed boost of the carpet shop, and between two of them.</summary>
    [Key("carpet_speed_boost_show_delay")] public int carpetSpeedBoostShowDelay = 2;
    [Key("carpet_speed_boost_repeat_time")] public int carpetSpeedBoostRepeatTime = 60;

    /// <summary>Factor on the player's speed during a boost of the carpet shop, and the seconds it lasts.</summary>
    [Key("carpet_speed_boost_value"), Limits(0.1, 10)] public float carpetSpeedBoostValue = 1.5f;
    [Key("carpet_speed_boost_duration")] public int carpetSpeedBoostDuration = 60;

    /// <summary>How couches are cleaned and paid.</summary>
    [Key("couch_cleaning_configs"), JsonInText] public CouchCleaningConfigs couchCleaningConfigs = new();

    /// <summary>The player can go to the town, and from there to other businesses.</summary>
    [Key("has_scene_changer")] public bool hasSceneChanger = true;

    /// <summary>The town's tutorial dims the rest of the screen.</summary>
    [Key("is_scene_change_tutorial_overlay")] public bool isSceneChangeTutorialOverlay;

    /// <summary>Minutes before money in town lies there again.</summary>
    [Key("scene_selection_money_spawn_cool_down")] public int sceneSelectionMoneySpawnCoolDown = 1;

    /// <summary>Worth of one note that lies in town.</summary>
    [Key("scene_selection_money_value")] public int sceneSelectionMoneyValue = 1;

    // The car wash.

    /// <summary>Numbers of the car wash itself.</summary>
    [Key("car_wash_configs"), JsonInText] public CarWashConfigs carWashConfigs = new();

    /// <summary>What a unit of laundry money is worth in car-wash money.</summary>
    [Key("carwash_money_exchange_rate"), Limits(0, 100)] public float carwashMoneyExchangeRate = 0.4f;

    /// <summary>Prices of the first, second and later hires, by worker.</summary>
    [Key("carwash_hire_costs"), JsonInText] public OrderedDictionary<string, int[]> hireConfigs = [];

    /// <summary>Prices of improvements, by level.</summary>
    [Key("carwash_upgrade_costs"), JsonInText] public OrderedDictionary<string, int[]> carwashUpgradeCosts = [];

    /// <summary>Income of services, by level.</summary>
    [Key("carwash_income_values"), JsonInText, Limits(0, 100_000)] public OrderedDictionary<string, float[]> carwashIncomeValues = [];

    /// <summary>What improvements of the player and the workers are worth, by level.</summary>
    [Key("carwash_player_upgrade_values"), JsonInText, Limits(0.1, 50)] public OrderedDictionary<string, float[]> carwashPlayerUpgradeValues = [];

    [Key("carwash_worker_upgrade_values"), JsonInText, Limits(0.1, 50)] public OrderedDictionary<string, float[]> carwashWorkerUpgradeValues = [];

    /// <summary>Cars through the barrier before a worker for it is offered.</summary>
    [Key("barrier_worker_spawn_threshold")] public int carWashBarrierSpawnThreshold = 5;

    /// <summary>Timed boosts of the car wash.</summary>
    [Key("carwash_rewarded_configs"), JsonInText] public OrderedDictionary<string, CarwashRewardedConfigs> carWashRewardedConfigs = [];

    /// <summary>Timed boosts of the car wash that may show at once; 0 shows none.</summary>
    [Key("carwash_active_rewarded_limit")] public int carwashActiveRewardedLimit;

    /// <summary>Money in the car wash's money case.</summary>
    [Key("carwash_moneycase_rewarded"), JsonInText] public CarwashMoneycaseRewardConfigs carwashMoneycaseRewardConfigs = new();

    /// <summary>The cards of the car wash's shop.</summary>
    [Key("carwash_shop_offers"), JsonInText, ReplacedWhole] public OrderedDictionary<string, CarwashOfferConfig> carwashShopOffers = [];

    /// <summary>How many keys to the club each building of the car wash brings.</summary>
    [Key("nitro_key_spawners"), JsonInText] public OrderedDictionary<string, int> nitroClubSpawnConfigs = [];

    /// <summary>Prices of the zones that keys open.</summary>
    [Key("nitro_zone_cost"), JsonInText, ReplacedWhole, NeverEmpty] public OrderedDictionary<string, int> nitroOpeningCost = [];

    // Tournaments.

    /// <summary>Tournaments are on.</summary>
    [Key("is_vistrel_active")] public bool isVistrelActive;

    /// <summary>Seconds from the end of the tutorial to the introduction of tournaments.</summary>
    [Key("vistrel_first_show_delay")] public int vistrelFirstShowDelay = 3;

    /// <summary>Number of the tournament that runs.</summary>
    [Key("tournament_id")] public int tournamentId = 25;

    /// <summary>Days after its date when a tournament counts as over.</summary>
    [Key("tournament_offset_date"), Limits(0, 36_500)] public int tournamentOffsetDate = 14;

    /// <summary>Token that opens the tournament service. A setting fills it; it is never logged.</summary>
    [Key("vistrel_studio_access_token")] public string studioAccessToken = "";

    /// <summary>The tournament service learns of the player's new id.</summary>
    [Key("is_vistrel_edit_user_id_active")] public bool isVistrelEditUserIdActive = true;

    /// <summary>Seconds between two requests to the tournament service: scores, leaderboard, panel to join.</summary>
    [Key("tournament_submit_score_api_request_frequency"), Limits(1)] public int tournamentSubmitScoreApiRequestFrequency = 5;
    [Key("tournament_leaderboard_api_request_frequency"), Limits(1)] public int tournamentLeaderboardApiRequestFrequency = 4;
    [Key("tournament_join_panel_api_request_frequency"), Limits(1)] public float tournamentJoinPanelApiRequestFrequency = 1;

    // Keys that the service still sends and nothing reads.

    [Key("level_one_vip_customer_earn_value")] public float vipCustomerEarnValue = 125;
    [Key("shoe_volume")] public int shoeVolume = 5;
    [Key("shoe_vip_customer_earn_value")] public float shoeVipCustomerEarnValue = 500;
    [Key("has_shoe_expand")] public bool hasShoeExpand = true;
    [Key("has_afk_control")] public bool hasAfkControl = true;
    [Key("afk_time_duration")] public int afkTimeDuration = 1;
    [Key("noAdsButtonPositionIsTop")] public bool noAdsButtonPositionIsTop;
    [Key("no_ads_button_position")] public NoAdsButtonPositions noAdsButtonPosition = NoAdsButtonPositions.TopLeft;
    [Key("is_admob_impression_active")] public bool isAdmobImpressionActive;
    [Key("adMobNetworkName")] public string? adMobNetworkName;
    [Key("isShowConsentFlowPopup")] public bool isShowConsentFlowPopup;
    [Key("api_request_frequency")] public int apiRequestFrequency = 5;
    [Key("isStackZoomCamActive")] public bool isStackZoomCamActive;
    [Key("backgroundMusic")] public int backgroundMusic = 1;
    [Key("app_version")] public string appVersion = "2.17.1";
    [Key("app_version_message")] public string? appVersionMessage;
    [Key("app_version_update_required")] public bool appVersionUpdateRequired = true;
    [Key("app_version_force_update_required")] public bool appVersionForceUpdateRequired;
    [Key("check_requirement_after_time")] public int checkRequirementAfterTime = 10;
    [Key("has_exit_save")] public bool hasExitSave = true;
    [Key("smart_look_fps")] public int smartLookFps = 10;
}
