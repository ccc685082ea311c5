using System.Text.Json.Serialization;

namespace _Game.Scripts;

/// <summary>Kinds of timed offers that stand about in the world.</summary>
public enum RewardOfferType
{
    Hoverboard,
    [JsonStringEnumMemberName("moneybag")] MoneyBag,
    Cashier,
    Slapper,
    SuperWorker,
    Broom,
    [JsonStringEnumMemberName("carpet")] FlyingCarpet,
    MysteryBox,
    CarpetMoneyBag,
    CarpetCashier,
    CarpetSpeedBoost,
    GoldenCarpet,
    [JsonStringEnumMemberName("gloves")] CapacityHand,
}
