namespace _Game.Scripts;

/// <summary>Sells the big box. As long as there are ad breaks, it is the variant that ends them.</summary>
public sealed class PremiumPackTwoCard : StoreCard
{
    /// <summary>Flag that says that the pack ends the ad breaks, too.</summary>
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
