namespace _Game.Scripts;

/// <summary>What a shop offer is paid with.</summary>
public enum OfferCostType
{
    Diamond,
    [JsonStringEnumMemberName("iap")] RealMoney,
}
