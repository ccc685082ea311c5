namespace _Game.Scripts;

/// <summary>Says on the starter pack's card what comes with the workers, and lets a flag pop up that recommends it.</summary>
public sealed class StarterPackShopCardHandler : ShopCardHandler
{
    const float FlagDelay = 1, FlagSeconds = 0.5f;

    public UiText givenMoneyText = null!, givenTicketText = null!;
    public SceneObject bestOffer = null!;

    public override void Resolve(IPurchaseCard card)
    {
        givenMoneyText.Text = $"{offerPrize.money}";
        givenTicketText.Text = $"{offerPrize.ticket}";
    }

    public override void OnCardRevealed()
    {
        Tweens.Kill(bestOffer);
        bestOffer.LocalScale = Vector3.Zero;
        if (offerPrize.IsOwned) return;
        bestOffer.ScaleTo(1, FlagSeconds).Delay(FlagDelay).Ease(Ease.OutBack);
    }
}
