namespace _Game.Scripts;

/// <summary>What a click on a select button does.</summary>
public enum SelectButtonState { Buy, Progress, Equip, DeEquip, Shop }

/// <summary>One of the two buttons below the wardrobe's shelf: a price, or what can be done with what is owned. Laid out by the seller.</summary>
public sealed class SelectButton : Component
{
    public PriceButtonParts parts = null!;

    /// <summary>Rules the button while it asks for a rewarded ad.</summary>
    public RewardedAdButton ad = null!;

    public CostType costType;
    public int value;
    public SelectButtonState selectButtonState;

    public event Action<SelectButton>? onButtonClicked;

    /// <summary>The currency in which a price is paid at once; null for all that can't be.</summary>
    public static Currency? CurrencyOf(CostType type) => type switch
    {
        CostType.CurrencyMoney => IdleInventory.Instance.idleReferences.moneyCurrency,
        CostType.CurrencyDiamond => IdleInventory.Instance.idleReferences.diamondCurrency,
        CostType.Ticket => IdleInventory.Instance.idleReferences.ticketCurrency,
        _ => null,
    };

    public static bool CanPay(CostType type, int amount) => CurrencyOf(type) is { } currency && IdleInventory.CanBuy(currency, amount);

    /// <summary>How a price looks on the button.</summary>
    public static PriceTag Tag(CostType type, int amount, int paid) => type switch
    {
        CostType.CurrencyMoney => PriceTag.Money(amount.ToKiloFormat()),
        CostType.CurrencyDiamond => PriceTag.Diamonds(amount),
        CostType.Ticket => PriceTag.Tickets(amount),
        CostType.Rewarded => PriceTag.RewardedAds(paid, amount),
        CostType.Iap => new(Style.Yellow, null, "OFFER"),
        CostType.NotForSale => new(Style.Stone, null, "SOON"),
        _ => new(Style.Green, null, $"{amount}"),
    };

    public void OnButtonClicked() => onButtonClicked.Raise(this);

    /// <param name="type">What the price is paid with.</param>
    /// <param name="cost">The whole price.</param>
    /// <param name="current">How much of the price has been paid, where that happens bit by bit.</param>
    public void ShowCost(CostType type, int cost, int current)
    {
        Object.Active = true;
        costType = type;
        value = cost;
        selectButtonState = type switch
        {
            CostType.Rewarded when current < cost => SelectButtonState.Progress,
            CostType.Iap => SelectButtonState.Shop,
            _ => SelectButtonState.Buy,
        };
        bool canBuy = selectButtonState != SelectButtonState.Buy || CanPay(type, cost);
        parts.Show(Tag(type, cost, current), isTooDear: !canBuy);
        parts.Button.Control.IsInteractable = canBuy;
        ad.Enabled = selectButtonState == SelectButtonState.Progress;
    }

    /// <summary>Shows something else than a price. There is nothing to press on what can't be bought yet.</summary>
    public void ShowAction(string caption, SelectButtonState state)
    {
        Object.Active = true;
        selectButtonState = state;
        ad.Enabled = false;
        var tone = state switch
        {
            SelectButtonState.Buy => Style.Stone,
            SelectButtonState.DeEquip => Style.Blue,
            SelectButtonState.Shop => Style.Yellow,
            _ => Style.Green,
        };
        parts.Show(new(tone, null, caption));
        parts.Button.Control.IsInteractable = state != SelectButtonState.Buy;
    }
}
