/*
 * Supplies the shared card popup with the card count, sound and card use that belong to tips.
 */
namespace _Game.Scripts;

/// <summary>Offers tips.</summary>
public sealed class DoubleIncomeRewardedPopup : BoosterCardPopup
{
    protected override int OwnedCardCount => boosterCardPack.ownedDoubleIncomeCount;
    protected override SoundType Sound => SoundType.DoubleIncomePopup;

    protected override void UseCard() => boosterCardPack.UseDoubleIncome();
}
