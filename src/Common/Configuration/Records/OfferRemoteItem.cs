namespace _Game.Scripts;

/// <summary>One card of the shop: its price and what it gives.</summary>
public class OfferRemoteItem
{
    public string? OfferKey { get; set; }
    public string? ProductId { get; set; }
    public int? Cost { get; set; }

    [JsonPropertyName("cost_type"), JsonConverter(typeof(EnumConverter))]
    public OfferCostType? OfferCostType { get; set; }

    public int? Value { get; set; }

    [JsonPropertyName("value_type"), JsonConverter(typeof(EnumConverter))]
    public OfferValueType? OfferValueType { get; set; }

    /// <summary>Chooses the icon of the offer; counted from 1.</summary>
    public int OfferLevel { get; set; }

    public Bundle? Bundle { get; set; }
}
