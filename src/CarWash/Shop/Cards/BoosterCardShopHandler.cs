namespace _Game.Scripts;

/// <summary>Says on the card of the booster pack how many cards of each kind it holds.</summary>
public sealed class BoosterCardShopHandler : ShopCardHandler
{
    public UiText potionCountText = null!, doubleIncomeCountText = null!;

    public override void Resolve(IPurchaseCard card)
    {
        potionCountText.Text = $"x{offerPrize.superPotion}";
        doubleIncomeCountText.Text = $"x{offerPrize.doubleMoney}";
    }
}
