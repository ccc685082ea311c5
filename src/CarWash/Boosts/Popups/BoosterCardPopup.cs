/*
 * Adds payment by card to an offer. Open reads OwnedCardCount and picks one of two layouts, which
 * then stays until the next Open. A click on the free button hands UseCard to offerButtons and
 * writes the count again. Subclasses supply the count, the sound and the spending; the resolver
 * must be a CarwashRewarded, whose effect length fills the timer text.
 */
using _Game.Scripts.CarWashSystems.CarWashUtilities;

namespace Quenvar.CarWash;

/// <summary>A popup that also takes a card of the booster pack, as long as there are any.</summary>
public abstract class BoosterCardPopup : RewardedPopup
{
    const float PunchSeconds = 0.35f, DetailsYWithCards = -596;

    /// <summary>Where the details stand while the player has no cards, seen from their anchor.</summary>
    public static readonly Vector2 DetailsPlace = new(256.19f, -619.9772f);

    /// <summary>Says how long the boost works.</summary>
    public UiText timerText = null!;

    public UiRect detailsRect = null!, defaultLayout = null!, boosterCardLayout = null!;
    public BoosterCardPack boosterCardPack = null!;
    public UiButton freeButton = null!;
    public UiText leftUsageText = null!;

    protected abstract int OwnedCardCount { get; }
    protected abstract SoundType Sound { get; }

    public override void ResolveDependencies(IPopupResolver popupResolver)
    {
        base.ResolveDependencies(popupResolver);
        timerText.Text = ((CarwashRewarded)popupResolver).RewardedContainer.EffectLenght.GetCountdownAsTimeFormat();
        freeButton.onClick.Add(OnFreeButtonClicked);
    }

    public override void Open()
    {
        base.Open();
        SoundManager.Instance.PlaySound(Sound);
        bool hasCards = OwnedCardCount > 0;
        defaultLayout.Object.Active = !hasCards;
        boosterCardLayout.Object.Active = hasCards;
        // With cards the details keep their X, and their Y is about 24 greater: -596 instead of
        // -619.9772.
        detailsRect.AnchoredPosition = hasCards ? DetailsPlace with { Y = DetailsYWithCards } : DetailsPlace;
        if (hasCards) UpdateLeftUsageText();
    }

    public void OnFreeButtonClicked()
    {
        if (!IsOpen || OwnedCardCount <= 0) return;
        offerButtons.Pay(CarWashOfferButtons.Card, UseCard);
        UpdateLeftUsageText();
    }

    protected abstract void UseCard();

    void UpdateLeftUsageText()
    {
        leftUsageText.Text = OwnedCardCount > 0 ? $"x{OwnedCardCount}" : "0";
        // Ends a punch that still runs, so that the next one starts from the text's normal scale.
        Tweens.Complete(leftUsageText.Object);
        leftUsageText.Object.PunchScale(Vector3.One, PunchSeconds, 1).Ease(Ease.OutBack);
    }
}
