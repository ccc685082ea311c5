namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>What a price is paid with. The numbers stand in save files.</summary>
public enum CostType
{
    /// <summary>The wallet, in the currency of the price. This, not <see cref="CurrencyMoney"/>, is what buy zones take.</summary>
    [AlsoReadAs("money")] Currency,

    Rewarded,
    Both,
    Iap,
    [AlsoReadAs("diamond")] CurrencyDiamond,
    Time,
    Ticket,
    Other,
    CurrencyMoney,
    Free,
    NotForSale,
}
