/*
 * Adds the diamond amount to the card once the base has readied product and button.
 */
namespace _Game.Scripts;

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
