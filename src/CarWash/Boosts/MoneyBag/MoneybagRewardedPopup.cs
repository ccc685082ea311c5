namespace _Game.Scripts;

/// <summary>Offers the bag of money, and says what is in it.</summary>
public sealed class MoneybagRewardedPopup : RewardedPopup
{
    public UiText moneyText = null!;

    public void SetMoneyText(int money) => moneyText.Text = $"+ {Currency.Write(money)}";

    public override void Open()
    {
        base.Open();
        SoundManager.Instance.PlaySound(SoundType.MoneyCasePopup);
    }
}
