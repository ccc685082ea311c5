namespace Quenvar.Art;

/// <summary>What something costs, and the colour of the button that says so.</summary>
public readonly record struct PriceTag(Tone Tone, Picture? Icon, string Text)
{
    /// <summary>The price of what is given for one rewarded ad.</summary>
    public static readonly PriceTag RewardedAd = new(Style.Blue, Icons.Video, "FREE");

    public static PriceTag Money(string amount) => new(Style.Green, Icons.Money, amount);
    public static PriceTag Diamonds(int amount) => new(Style.Purple, Icons.Diamond, $"{amount}");
    public static PriceTag Tickets(int amount) => new(Style.Green, Icons.Ticket, $"{amount}");

    /// <summary>A price in dollars.</summary>
    public static PriceTag Dollars(decimal price) => new(Style.Green, Icon: null, FormattableString.Invariant($"${price:0.00}"));

    /// <summary>The price of what is given for several rewarded ads, some of them seen already.</summary>
    public static PriceTag RewardedAds(int seen, int wanted) => RewardedAd with { Text = $"{seen}/{wanted}" };
}
