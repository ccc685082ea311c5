using ZandrelSDK.Core.Utilities.Converters;

namespace PlovikStudio.RemoteConfigs;

// The car wash.
public partial class LaundryRemoteConfig
{
    /// <summary>Numbers of the car wash itself.</summary>
    [JsonPropertyName("car_wash_configs"), JsonConverter(typeof(DictionaryConverter))]
    public CarWashConfigs carWashConfigs = new();

    /// <summary>Car-wash money for one piece of laundry money.</summary>
    [JsonPropertyName("carwash_money_exchange_rate")] public float carwashMoneyExchangeRate = 0.4f;

    /// <summary>Prices of the first, second and later hires, by worker.</summary>
    [JsonPropertyName("carwash_hire_costs"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, int[]> hireConfigs = [];

    /// <summary>Prices of improvements, by level.</summary>
    [JsonPropertyName("carwash_upgrade_costs"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, int[]> carwashUpgradeCosts = [];

    /// <summary>Income of services, by level.</summary>
    [JsonPropertyName("carwash_income_values"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, float[]> carwashIncomeValues = [];

    /// <summary>What improvements of the player and the workers are worth, by level.</summary>
    [JsonPropertyName("carwash_player_upgrade_values"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, float[]> carwashPlayerUpgradeValues = [];

    [JsonPropertyName("carwash_worker_upgrade_values"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, float[]> carwashWorkerUpgradeValues = [];

    /// <summary>Cars through the barrier before a worker for it is offered.</summary>
    [JsonPropertyName("barrier_worker_spawn_threshold")] public int carWashBarrierSpawnThreshold = 5;

    /// <summary>Timed boosts.</summary>
    [JsonPropertyName("carwash_rewarded_configs"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, CarwashRewardedConfigs> carWashRewardedConfigs = [];

    /// <summary>Boosts that may show at once; 0 shows none.</summary>
    [JsonPropertyName("carwash_active_rewarded_limit")] public int carwashActiveRewardedLimit;

    /// <summary>Money in the case.</summary>
    [JsonPropertyName("carwash_moneycase_rewarded"), JsonConverter(typeof(DictionaryConverter))]
    public CarwashMoneycaseRewardConfigs carwashMoneycaseRewardConfigs = new();

    /// <summary>The cards of its shop.</summary>
    [JsonPropertyName("carwash_shop_offers"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, CarwashOfferConfig> carwashShopOffers = [];

    /// <summary>Keys that lie about.</summary>
    [JsonPropertyName("nitro_key_spawners"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, int> nitroClubSpawnConfigs = [];

    /// <summary>Prices of the zones that keys open.</summary>
    [JsonPropertyName("nitro_zone_cost"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, int> nitroOpeningCost = [];
}
