/*
 * Holds the part of the remote configuration that governs the shop, subscriptions and purchase
 * proposals. Members typed as records or maps go through DictionaryConverter, because their values
 * arrive as JSON text inside a string, while the plain switches are read directly. Each
 * initialiser supplies an object or value that stands when its key is absent, so readers need no
 * separate fallback.
 */
using ZandrelSDK.Core.Utilities.Converters;

namespace PlovikStudio.RemoteConfigs;

// The shop, subscriptions and purchase proposals.
public partial class LaundryRemoteConfig
{
    /// <summary>The cards of the shop.</summary>
    [JsonPropertyName("shop_offers"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, OfferRemoteItem> shopOffers = [];

    /// <summary>The shop and the wardrobe in their simple form.</summary>
    [JsonPropertyName("has_simple_shop")] public bool hasSimpleShop = true;

    /// <summary>Subscriptions are sold.</summary>
    [JsonPropertyName("is_subscription_active")] public bool isSubscriptionActive = true;

    /// <summary>What a subscription grants.</summary>
    [JsonPropertyName("subscription_properties"), JsonConverter(typeof(DictionaryConverter))]
    public SubscriptionProperties SubscriptionProperties = new();

    /// <summary>Pace of all proposals.</summary>
    [JsonPropertyName("purchase_proposal_configs"), JsonConverter(typeof(DictionaryConverter))]
    public PurchaseProposalConfigs purchaseProposalConfigs = new();

    /// <summary>Texts that replace those of a proposal, by product.</summary>
    [JsonPropertyName("proposal_text_configs"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, ProposalPopupTextConfigs> proposalTextConfigs = [];

    /// <summary>
    /// The converter serves single records as well as maps: this key holds one object written as
    /// text.
    /// </summary>
    [JsonPropertyName("app_open_proposals"), JsonConverter(typeof(DictionaryConverter))]
    public AppOpenProposalConfigs appOpenProposalConfigs = new();

    [JsonPropertyName("map_open_proposals"), JsonConverter(typeof(DictionaryConverter))]
    public MapOpenProposalConfigs mapOpenProposalConfigs = new();

    /// <summary>
    /// Switched on by default but with an empty list, so no building leads to a proposal until the
    /// configuration names one. Each entry pairs a building id with a delay in seconds and an
    /// ordered list of proposals.
    /// </summary>
    [JsonPropertyName("target_building_proposals"), JsonConverter(typeof(DictionaryConverter))]
    public TargetBuildingProposalConfigs targetBuildingProposalConfigs = new();

    [JsonPropertyName("interstitial_proposals"), JsonConverter(typeof(DictionaryConverter))]
    public InterstitialProposalConfigs interstitialProposalConfigs = new();

    [JsonPropertyName("worker_proposals"), JsonConverter(typeof(DictionaryConverter))]
    public WorkerProposalConfigs workerProposalConfigs = new();

    /// <summary>
    /// Starts as an object rather than null, so its members can be read even when the key is
    /// missing.
    /// </summary>
    [JsonPropertyName("rewarded_proposals"), JsonConverter(typeof(DictionaryConverter))]
    public RewardedProposalConfigs rewardedProposalConfigs = new();
}
