namespace _Game.Scripts.Carpet;

/// <summary>A bag of money that can be had in the carpet shop.</summary>
public sealed class CarpetMoneyBag : Component
{
    /// <summary>Shows the amount on the offer; the money flies from there.</summary>
    public UiText moneyText = null!;

    public void EarnCurrency() => MenuManager.Instance.GetMoneyFloater(SceneType.Carpet).EarnCurrency(
        moneyText.Position, LaundryRemoteConfig.Current.carpetMoneyBagEarnValue, iconCount: 0, delay: 0);

    protected override void OnEnable() => moneyText.Text = $"+{Currency.Write(LaundryRemoteConfig.Current.carpetMoneyBagEarnValue)}";
}
