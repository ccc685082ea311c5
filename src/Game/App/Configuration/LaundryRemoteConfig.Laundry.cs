using ZandrelSDK.Core.Utilities.Converters;

namespace PlovikStudio.RemoteConfigs;

// Machines, customers and money of the laundry.
public partial class LaundryRemoteConfig
{
    /// <summary>Seconds in which standing in a buy zone pays a whole price.</summary>
    [JsonPropertyName("dropZoneSpendDuration")] public float dropZoneSpendDuration = 0.2f;

    /// <summary>A building waits a moment before it offers the next one, and the staff room waits for its turn.</summary>
    [JsonPropertyName("is_second_machines_ordered")] public bool isSecondMachinesOrdered;

    /// <summary>How fast a machine's input grows with its level.</summary>
    [JsonPropertyName("machineCapacityMultiplier")] public int machineCapacityMultiplier = 6;

    /// <summary>Speed of a machine's conveyor, by machine level.</summary>
    [JsonPropertyName("wash_machine_ray_speeds"), JsonConverter(typeof(StringListConverter))]
    public List<float> washMachineRaySpeeds = [1, 1, 1];

    /// <summary>Speed of garments on the rail.</summary>
    [JsonPropertyName("rail_speed")] public float railSpeed = 2;

    /// <summary>Seconds of a garment's jump onto the rail.</summary>
    [JsonPropertyName("rail_jump_duration")] public float railJumpDuration = 0.5f;

    /// <summary>Seconds between two garments jumping onto the rail.</summary>
    [JsonPropertyName("rail_jump_interval")] public float railJumpInterval = 1;

    /// <summary>Least and most that a customer brings, as a share of what the player can carry.</summary>
    [JsonPropertyName("customer_min_cloth_multiplier")] public float customerMinClothMultiplier = 0.4f;
    [JsonPropertyName("customer_max_cloth_multiplier")] public float customerMaxClothMultiplier = 0.5f;

    /// <summary>Every so many customers at the self-service machines one gets stuck and needs a push.</summary>
    [JsonPropertyName("eachCustomerStuckNumber")] public int eachCustomerStuckNumber = 5;

    /// <summary>Room that one piece takes on a stack.</summary>
    [JsonPropertyName("item_volumes"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<ItemTypes, int> itemVolumes = new() { [ItemTypes.Cloth] = 1, [ItemTypes.Shoe] = 5, [ItemTypes.Bag] = 10 };

    /// <summary>Money for one piece at the shoe checkout.</summary>
    [JsonPropertyName("item_prices"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, int> itemPrices = new()
    {
        ["shoe_1_dirty"] = 5, ["shoe_2_dirty"] = 5, ["shoe_3_dirty"] = 5, ["shoe_4_dirty"] = 5,
        ["chanel_dirty"] = 10, ["prada_dirty"] = 10, ["vuitton_dirty"] = 10,
    };

    /// <summary>Worth of one piece of money.</summary>
    [JsonPropertyName("money_value_multiplier")] public int moneyValueMultiplier = 3;

    /// <summary>Seconds in which a pile of money is collected.</summary>
    [JsonPropertyName("currency_storage_collect_duration")] public float currencyStorageCollectDuration = 0.5f;

    /// <summary>Shown and changed by the developer panel only.</summary>
    [JsonPropertyName("currencyStorageSentMaxItem")] public int currencyStorageSentMaxItem = 20;

    /// <summary>Seconds before the very first special customer of the laundry, and between two of them.</summary>
    [JsonPropertyName("firstVipSpawnDelay")] public float firstVipSpawnDelay = 300;
    [JsonPropertyName("eachVipSpawnDelay")] public float eachVipSpawnDelay = 120;

    /// <summary>What a special customer pays, by game level.</summary>
    [JsonPropertyName("vip_earn_value_level_1")] public float vipEarnValueLevel1 = 125;
    [JsonPropertyName("vip_earn_value_level_2")] public float vipEarnValueLevel2 = 500;
    [JsonPropertyName("vip_earn_value_level_3")] public float vipEarnValueLevel3 = 500;
    [JsonPropertyName("vip_earn_value_level_4")] public float vipEarnValueLevel4 = 750;

    /// <summary>Seconds before the first special customer of the shoe room.</summary>
    [JsonPropertyName("shoe_vip_first_spawn_delay")] public float shoeVipFirstSpawnDelay = 120;

    /// <summary>Seconds between two of them.</summary>
    [JsonPropertyName("shoe_each_vip_spawn_delay")] public float shoeEachVipSpawnDelay = 90;

    /// <summary>Room at the shoe checkouts, by number of shoe machines.</summary>
    [JsonPropertyName("shoe_checkout_capacities"), JsonConverter(typeof(DictionaryConverter))]
    public ShoeCheckoutCapacities ShoeCheckoutCapacities = new();

    /// <summary>Pieces of money that a self-service shoe machine drops for one job.</summary>
    [JsonPropertyName("shoe_self_earn_money_count")] public int shoeSelfEarnMoneyCount = 10;

    /// <summary>The self-service shoe machines stand there.</summary>
    [JsonPropertyName("has_shoe_self_service")] public bool hasShoeSelfService = true;

    /// <summary>The dressing room can be bought.</summary>
    [JsonPropertyName("is_dressing_room_active")] public bool isDressingRoomActive;

    /// <summary>What the countdown at the next room runs to.</summary>
    [JsonPropertyName("next_room_date"), JsonConverter(typeof(DateConverter))]
    public DateTime nextRoomDate = new(2023, 4, 27, 18, 0, 0, DateTimeKind.Local);

    /// <summary>Label of the zone that buys the staff room; an empty one hides it.</summary>
    [JsonPropertyName("hr_drop_zone_text")] public string hrDropZoneText = "HR";
}
