namespace _Game.Scripts;

/// <summary>Something for sale in the car wash's shop, which resolves it once and lets it come and go.</summary>
public interface IPurchaseCard
{
    /// <summary>Whether the card has something to sell.</summary>
    bool CanReveal { get; }

    void Resolve(CarwashIAPShop shop);

    void SetOpen();

    /// <param name="index">Index of the card's block, as blocks come one after the other.</param>
    void TweenRectOpen(int index);

    void SetClose();

    void TweenClosed();
}
