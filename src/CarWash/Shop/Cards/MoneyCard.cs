/*
 * Trades diamonds for money without asking the store. Resolve settles amounts and hooks up the
 * button, so it must run once, before the card is revealed. While revealed, the card follows the
 * inventory's changes to redraw its cost.
 */
namespace _Game.Scripts;

/// <summary>Sells money for diamonds.</summary>
public sealed class MoneyCard : PurchaseCard
{
    const int FlyingIconCount = 10;

    public OfferPrize offerPrize = null!;
    public PriceButtonParts price = null!;
    public UiText givenMoneyText = null!;

    /// <summary>Amount of money on the card, in laundry money, which is worth less here.</summary>
    public int givenMoney;

    public int diamondCostAmount;

    bool CanPay => IdleInventory.TotalDiamond >= diamondCostAmount;

    public override void Resolve(CarwashIAPShop shop)
    {
        // Configured amounts replace the card's own one by one: a row with only Cost keeps
        // givenMoney.
        if (LaundryRemoteConfig.Current.shopOffers.TryGetValue(offerPrize.offerKey, out var offer))
        {
            givenMoney = offer.Value ?? givenMoney;
            diamondCostAmount = offer.Cost ?? diamondCostAmount;
        }
        givenMoneyText.Text = $"+{Business.Of(SceneType.Carwash).Exchange(givenMoney)}";
        price.Button.Control.onClick.Add(Buy);
    }

    protected override void OnRevealed()
    {
        // Unsubscribing first keeps a single subscription if the card is shown again without being
        // hidden.
        IdleInventory.onMoneyChange -= ShowCost;
        IdleInventory.onMoneyChange += ShowCost;
        ShowCost();
    }

    protected override void OnHidden() => IdleInventory.onMoneyChange -= ShowCost;

    protected override void OnDisable() => IdleInventory.onMoneyChange -= ShowCost;

    void ShowCost() => price.Show(PriceTag.Diamonds(diamondCostAmount), isTooDear: !CanPay);

    void Buy()
    {
        // IsOpen falls before the closing tween starts, so clicks on a shrinking card spend
        // nothing.
        if (!IsOpen || !CanPay) return;
        IdleInventory.SpendMoney(diamondCostAmount, IdleInventory.Instance.idleReferences.diamondCurrency);
        MenuManager.Instance.EarnCurrency(Object, givenMoney, FlyingIconCount);
        CarwashIAPShop.PlayHaptic();
    }
}
