namespace _Game.Scripts;

/// <summary>Something for sale in the car wash's shop, which resolves it once and lets it come and go.</summary>
public interface IPurchaseCard
{
    /// <summary>There is something to sell.</summary>
    bool CanReveal { get; }

    void Resolve(CarwashIAPShop shop);

    void SetOpen();

    /// <param name="index">Of its block: blocks come one after the other.</param>
    void TweenRectOpen(int index);

    void SetClose();

    void TweenClosed();
}

/// <summary>A part of that shop with a few cards.</summary>
public interface IPurchaseRectBlock
{
    bool ShouldReveal { get; }

    void Resolve();

    void SetOpen();

    void TweenOpen(int index);

    void SetClosed();

    void TweenClosed();
}

/// <summary>Knows what is special about a card. Sits beside it.</summary>
public interface IShopCardHandler
{
    bool CanReveal { get; }

    void Resolve(IPurchaseCard card);

    void OnCardRevealed();
}
