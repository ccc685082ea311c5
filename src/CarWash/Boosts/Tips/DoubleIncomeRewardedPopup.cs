namespace _Game.Scripts;

/// <summary>Offers tips.</summary>
public sealed class DoubleIncomeRewardedPopup : CardPopup
{
    protected override int OwnedCards => boosterCardPack.ownedDoubleIncomeCount;
    protected override SoundType Sound => SoundType.DoubleIncomePopup;

    protected override void UseCard() => boosterCardPack.UseDoubleIncome();
}
