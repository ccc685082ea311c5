namespace _Game.Scripts;

/// <summary>Base of what cards of the car wash's own offers have beside them. Without a row in the configuration an offer isn't made.</summary>
public abstract class ShopCardHandler : Component, IShopCardHandler
{
    public CarwashOfferPrize offerPrize = null!;

    public virtual bool CanReveal => GameManager.configs.carwashShopOffers.ContainsKey(offerPrize.offerKey);

    public virtual void Resolve(IPurchaseCard card) { }

    public virtual void OnCardRevealed() { }
}

/// <inheritdoc/>
public sealed class DroneShopCardHandler : ShopCardHandler;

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

/// <summary>Says how long the potion works.</summary>
public sealed class PotionShopCardHandler : ShopCardHandler
{
    const int Minute = 60;

    public UiText durationText = null!;

    public override void Resolve(IPurchaseCard card) => durationText.Text = $"{(int)offerPrize.duration / Minute} min";
}

/// <summary>Says what comes with the workers, and lets a flag pop up that recommends it.</summary>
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

/// <summary>Goes once there is nobody left to be hired.</summary>
public sealed class WorkerGangCardHandler : ShopCardHandler
{
    public override bool CanReveal =>
        base.CanReveal && !CarWashSceneController.Current.CarWashWorkerManager.CarwashWorkerHireHandler.IsAllWorkersHired;
}
