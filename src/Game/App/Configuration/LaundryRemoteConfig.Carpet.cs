using ZandrelSDK.Core.Utilities.Converters;

namespace PlovikStudio.RemoteConfigs;

// The carpet shop, its couches and the map in between.
public partial class LaundryRemoteConfig
{
    /// <summary>What opens the carpet room.</summary>
    [JsonPropertyName("carpet_room_opening_condition_container"), JsonConverter(typeof(DictionaryConverter))]
    public CarpetRoomOpeningConditionContainer CarpetRoomOpeningCondition = new();

    /// <summary>The way to the carpet room is shown.</summary>
    [JsonPropertyName("has_carpet_progression")] public bool hasCarpetProgression = true;

    /// <summary>Carpet money for one piece of laundry money.</summary>
    [JsonPropertyName("carpet_money_exchange_rate")] public float carpetMoneyExchangeRate = 0.5f;

    /// <summary>Prices and values of improvements.</summary>
    [JsonPropertyName("carpet_upgrades"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<CarpetUpgradeType, CarpetRemoteUpgradeData> carpetUpgrades = DefaultCarpetUpgrades.List();

    /// <summary>Carpets that a customer brings.</summary>
    [JsonPropertyName("carpet_customer_stack_capacity")] public int carpetCustomerStackCapacity = 1;

    /// <summary>Worth of one piece of carpet money.</summary>
    [JsonPropertyName("carpet_money_value")] public int carpetMoneyValue = 5;

    /// <summary>Pieces of money for a carpet, by what was done to it.</summary>
    [JsonPropertyName("money_count_per_carpet")] public int moneyCountPerCarpet = 10;
    [JsonPropertyName("money_count_per_vip_carpet")] public int moneyCountPerVipCarpet = 10;
    [JsonPropertyName("money_count_per_repair_carpet")] public int moneyCountPerRepairCarpet = 10;
    [JsonPropertyName("money_count_per_bug_carpet")] public int moneyCountPerBugCarpet = 10;

    /// <summary>Pieces of money that a self-service machine drops, and the worth of each.</summary>
    [JsonPropertyName("money_count_per_self_carpet")] public int moneyCountPerSelfCarpet = 10;
    [JsonPropertyName("money_value_in_self_carpet_machines")] public int moneyValueInSelfCarpetMachines = 5;

    /// <summary>Speed of a self-service machine that was never improved.</summary>
    [JsonPropertyName("self_carpet_default_speed")] public float selfCarpetDefaultSpeed = 0.25f;

    /// <summary>How much of a carpet may be left over when it is foamed, rinsed, mended and painted.</summary>
    [JsonPropertyName("carpet_foam_interval_to_complete")] public float carpetFoamIntervalToComplete = 0.05f;
    [JsonPropertyName("carpet_water_clean_interval_to_complete")] public float carpetWaterCleanIntervalToComplete = 0.05f;
    [JsonPropertyName("carpet_repair_interval_to_complete")] public float carpetRepairIntervalToComplete = 0.01f;
    [JsonPropertyName("carpet_paint_clean_interval_to_complete")] public float carpetPaintCleanIntervalToComplete = 0.01f;

    /// <summary>Seconds between two dabs of foam.</summary>
    [JsonPropertyName("foam_hit_cool_down")] public float foamHitCoolDown = 0.1f;

    /// <summary>Greatest size of the foamer's spray.</summary>
    [JsonPropertyName("foamer_machine_max_scale")] public float foamerMachineMaxScale = 1.25f;

    /// <summary>Bugs on a carpet, their size, and the seconds of spraying they take.</summary>
    [JsonPropertyName("carpet_bug_count")] public int carpetBugCount = 50;
    [JsonPropertyName("carpet_bug_size")] public float bugSize = 0.85f;
    [JsonPropertyName("carpet_spray_duration")] public float carpetSprayDuration = 6;

    /// <summary>Money for the golden carpet.</summary>
    [JsonPropertyName("golden_carpet_money")] public int goldenCarpetMoney = 150;

    /// <summary>Seconds before the first golden carpet, and between two of them.</summary>
    [JsonPropertyName("golden_carpet_show_delay")] public int goldenCarpetShowDelay = 10;
    [JsonPropertyName("golden_carpet_repeat_time")] public int goldenCarpetRepeatTime = 60;

    /// <summary>Seconds before the first money bag, and between two of them.</summary>
    [JsonPropertyName("carpet_money_show_delay")] public int carpetMoneyShowDelay = 5;
    [JsonPropertyName("carpet_money_repeat_time")] public int carpetMoneyRepeatTime = 60;

    /// <summary>Money in the bag.</summary>
    [JsonPropertyName("carpet_money_bag_earn_value")] public int carpetMoneyBagEarnValue = 150;

    /// <summary>Seconds before the first speed boost, and between two of them.</summary>
    [JsonPropertyName("carpet_speed_boost_show_delay")] public int carpetSpeedBoostShowDelay = 2;
    [JsonPropertyName("carpet_speed_boost_repeat_time")] public int carpetSpeedBoostRepeatTime = 60;

    /// <summary>Factor on speed, and the seconds it lasts.</summary>
    [JsonPropertyName("carpet_speed_boost_value")] public float carpetSpeedBoostValue = 1.5f;
    [JsonPropertyName("carpet_speed_boost_duration")] public int carpetSpeedBoostDuration = 60;

    /// <summary>Couches.</summary>
    [JsonPropertyName("couch_cleaning_configs"), JsonConverter(typeof(DictionaryConverter))]
    public CouchCleaningConfigs couchCleaningConfigs = new();

    /// <summary>There is a map to travel on.</summary>
    [JsonPropertyName("has_scene_changer")] public bool hasSceneChanger = true;

    /// <summary>The map's tutorial dims the rest of the screen.</summary>
    [JsonPropertyName("is_scene_change_tutorial_overlay")] public bool isSceneChangeTutorialOverlay;

    /// <summary>Minutes before money on the map lies there again.</summary>
    [JsonPropertyName("scene_selection_money_spawn_cool_down")] public int sceneSelectionMoneySpawnCoolDown = 1;

    /// <summary>Worth of one piece of it.</summary>
    [JsonPropertyName("scene_selection_money_value")] public int sceneSelectionMoneyValue = 1;
}
