/*
 * Fills in what BoosterCardPopup leaves open: the count and use of potion cards, and the opening
 * sound.
 */
namespace _Game.Scripts;

/// <summary>Offers the potion.</summary>
public sealed class PotionRewardedPopup : BoosterCardPopup
{
    protected override int OwnedCardCount => boosterCardPack.ownedPotionCount;
    protected override SoundType Sound => SoundType.PotionPopup;

    protected override void UseCard() => boosterCardPack.UsePotion();
}
