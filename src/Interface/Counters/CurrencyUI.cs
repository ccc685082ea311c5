namespace _Game.Scripts;

/// <summary>Counts what the player has of one currency. Hears the wallet from its first frame on.</summary>
public class CurrencyUI : Component
{
    const float PunchScale = 1.2f, PunchSeconds = 0.2f;

    static CurrencyUI() => Statics.OnReset(() => onMoreWanted = null);

    /// <summary>Raised when the player wants to see where there is more of a currency, with the section of the shop that sells it.</summary>
    public static event Action<ShopOfferType>? onMoreWanted;

    /// <summary>Raised after a press on the counter has opened the shop.</summary>
    public readonly WiredEvent OnCurrencyButtonClicked = new();

    public Currency currency = null!;
    public CurrencyType currencyType;

    /// <summary>The text that shows the amount. Another one is written anew.</summary>
    public UiText text
    {
        get;
        set
        {
            field = value;
            _amount = null;
        }
    } = null!;

    public SceneObject icon = null!;

    int? _amount;
    bool _isPunching;

    /// <summary>Shows what the player has of the currency. The counter only moves if that changes its text.</summary>
    public void UpdateCurrencyCount()
    {
        int amount = IdleInventory.Instance.state.GetCurrencyAmountBy(currency);
        if (amount == _amount) return;
        _amount = amount;
        string shown = amount.ToKiloFormat();
        if (shown == text.Text) return;
        text.Text = shown;
        PunchMoney();
        OnCurrencyChanged();
    }

    public void PunchMoney()
    {
        if (_isPunching) return;
        _isPunching = true;
        icon.ScaleTo(PunchScale, PunchSeconds).Loops(2, LoopKind.Yoyo).OnKill(() => _isPunching = false);
    }

    /// <summary>Opens the shop at the section that sells this currency.</summary>
    public void OnButtonClicked()
    {
        if (Business.Find(PersistManager.Instance.currentScene) is { HasShop: false }) return;
        onMoreWanted.Raise(currencyType switch
        {
            CurrencyType.Diamond => ShopOfferType.DiamondOffers,
            CurrencyType.Ticket => ShopOfferType.TicketOffers,
            _ => ShopOfferType.MoneyOffers,
        });
        OnCurrencyButtonClicked.Raise();
    }

    protected virtual void OnCurrencyChanged() { }

    protected override void OnStart()
    {
        IdleInventory.Instance.events.onMoneyChange.Add(UpdateCurrencyCount);
        UpdateCurrencyCount();
    }

    protected override void OnDestroy()
    {
        IdleInventory.Instance.events.onMoneyChange.Remove(UpdateCurrencyCount);
    }
}
