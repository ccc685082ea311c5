namespace _Game.Scripts;

/// <summary>Says how many cards of each kind there are.</summary>
public sealed class BoosterCardShopHandler : ShopCardHandler
{
    public UiText potionCountText = null!, doubleIncomeCountText = null!;

    public override void Resolve(IPurchaseCard card)
    {
        potionCountText.Text = $"x{offerPrize.superPotion}";
        doubleIncomeCountText.Text = $"x{offerPrize.doubleMoney}";
    }
}
