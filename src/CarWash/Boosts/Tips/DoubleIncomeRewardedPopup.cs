namespace _Game.Scripts;

/// <inheritdoc/>
public sealed class DoubleIncomeRewardedPopup : CardPopup
{
    protected override int OwnedCards => boosterCardPack.ownedDoubleIncomeCount;
    protected override SoundType Sound => SoundType.DoubleIncomePopup;

    protected override void UseCard() => boosterCardPack.UseDoubleIncome();
}
