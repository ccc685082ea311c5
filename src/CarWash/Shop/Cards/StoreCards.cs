namespace _Game.Scripts;

/// <summary>Sells something that only the car wash has. Its handler knows what is special about it.</summary>
public sealed class CarwashInAppPurchaseCard : StoreCard
{
    IShopCardHandler? _shopCardHandler;

    public override bool CanReveal => !_shopCardHandler.IsAlive() || _shopCardHandler.CanReveal;

    public override void Resolve(CarwashIAPShop shop)
    {
        base.Resolve(shop);
        _shopCardHandler = Find<IShopCardHandler>();
        if (_shopCardHandler.IsAlive()) _shopCardHandler.Resolve(this);
    }

    /// <summary>What it brings about is to be seen outside.</summary>
    protected override void Grant()
    {
        Shop.Close();
        base.Grant();
    }

    protected override void OnRevealed()
    {
        base.OnRevealed();
        if (_shopCardHandler.IsAlive()) _shopCardHandler.OnCardRevealed();
    }
}

/// <summary>Sells tickets.</summary>
public sealed class TicketCard : StoreCard
{
    public UiText givenTicketText = null!;

    public override void Resolve(CarwashIAPShop shop)
    {
        base.Resolve(shop);
        givenTicketText.Text = $"+{offerPrize.tickets}";
    }
}

/// <summary>Sells diamonds.</summary>
public sealed class DiamondCard : StoreCard
{
    public UiText givenDiamondText = null!;

    public override void Resolve(CarwashIAPShop shop)
    {
        base.Resolve(shop);
        givenDiamondText.Text = $"+{offerPrize.diamonds}";
    }
}

/// <summary>The big box: as long as there are breaks, the variant that ends them.</summary>
public sealed class PremiumPackTwoCard : StoreCard
{
    /// <summary>Says that the breaks end, too.</summary>
    public SceneObject noAdsTransform = null!;

    public UiText givenMoneyText = null!, givenDiamondText = null!, givenTicketText = null!;

    public override void Resolve(CarwashIAPShop shop)
    {
        base.Resolve(shop);
        givenMoneyText.Text = $"{offerPrize.laundryMoney}";
        givenDiamondText.Text = $"{offerPrize.diamonds}";
        givenTicketText.Text = $"{offerPrize.tickets}";
    }

    protected override void OnRevealed()
    {
        bool isAdsOff = AdsManager.Instance.IsAdsOff;
        noAdsTransform.Active = !isAdsOff;
        SelectProduct(isAdsOff ? offerPrize.basicProductContainer! : offerPrize.noAdsProductContainer!);
        base.OnRevealed();
    }

    protected override void Grant()
    {
        base.Grant();
        Shop.Close();
    }
}
