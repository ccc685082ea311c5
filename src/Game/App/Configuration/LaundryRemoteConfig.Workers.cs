using ZandrelSDK.Core.Utilities.Converters;

namespace PlovikStudio.RemoteConfigs;

// Hiring and helpers.
public partial class LaundryRemoteConfig
{
    /// <summary>Workers of one kind that can be hired before the laundry is expanded.</summary>
    [JsonPropertyName("conditional_worker_count")] public int conditionalWorkerCount = 3;

    /// <summary>The like for the shoe room.</summary>
    [JsonPropertyName("shoe_conditional_worker_count")] public int shoeConditionalWorkerCount = 5;

    /// <summary>Minutes without hiring after the first, second and later hires, by worker id; the last entry goes on.</summary>
    [JsonPropertyName("worker_buy_cooldowns"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, List<int>> workerBuyCoolDowns = [];

    /// <summary>Seconds before the first button that gives a worker for a rewarded view.</summary>
    [JsonPropertyName("worker_button_first_show_delay")] public float workerButtonFirstShowDelay = 30;

    /// <summary>Seconds between two such buttons.</summary>
    [JsonPropertyName("worker_button_interval")] public float workerButtonInterval = 30;

    /// <summary>Seconds that such a button stays.</summary>
    [JsonPropertyName("worker_button_reveal_duration")] public float workerButtonRevealDuration = 10;

    /// <summary>What the bought worker boost adds.</summary>
    [JsonPropertyName("iap_worker_configs"), JsonConverter(typeof(DictionaryConverter))]
    public ExtraWorkerConfigs extraWorkerConfigs = new();

    /// <summary>The cashier can be tried once for free.</summary>
    [JsonPropertyName("has_cashier_demo")] public bool hasCashierDemo;

    /// <summary>Seconds that he works then.</summary>
    [JsonPropertyName("cashier_demo_duration")] public float cashierDemoDuration = 15;

    /// <summary>Workers that must be hired before the super worker is offered.</summary>
    [JsonPropertyName("superWorkerShowAfterWorker")] public int superWorkerShowAfterWorker;

    /// <summary>Seconds before the super worker is offered for the first time.</summary>
    [JsonPropertyName("superWorkerShowDelay")] public int superWorkerShowDelay = 10;

    /// <summary>Seconds between two offers of the super worker.</summary>
    [JsonPropertyName("superWorkerRepeatTime")] public int superWorkerRepeatTime = 60;

    /// <summary>Seconds that the super worker works.</summary>
    [JsonPropertyName("superWorkerTimer")] public float superWorkerTimer = 20;

    /// <summary>The super worker's speed.</summary>
    [JsonPropertyName("superWorkerMoveSpeed")] public float superWorkerMoveSpeed = 20;

    /// <summary>The super worker drops goods into storages without waiting.</summary>
    [JsonPropertyName("superworker_bypass_storages")] public bool superworkerBypassStorages = true;
}
