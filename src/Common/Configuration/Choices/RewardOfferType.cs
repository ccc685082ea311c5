namespace _Game.Scripts;

/// <summary>Kinds of timed offers that stand about in the world. Their written names are those of the configuration and of the activities.</summary>
public enum RewardOfferType
{
    [JsonStringEnumMemberName("hoverboard")] Hoverboard,
    [JsonStringEnumMemberName("moneybag")] MoneyBag,
    [JsonStringEnumMemberName("cashier")] Cashier,
    [JsonStringEnumMemberName("slapper")] Slapper,
    [JsonStringEnumMemberName("super_worker")] SuperWorker,
    [JsonStringEnumMemberName("broom")] Broom,
    [JsonStringEnumMemberName("carpet")] FlyingCarpet,
    [JsonStringEnumMemberName("mystery_box")] MysteryBox,
    [JsonStringEnumMemberName("carpet_money_bag")] CarpetMoneyBag,
    [JsonStringEnumMemberName("carpet_cashier")] CarpetCashier,
    [JsonStringEnumMemberName("carpet_speed_boost")] CarpetSpeedBoost,
    [JsonStringEnumMemberName("golden_carpet")] GoldenCarpet,
    [JsonStringEnumMemberName("gloves")] CapacityHand,
}
