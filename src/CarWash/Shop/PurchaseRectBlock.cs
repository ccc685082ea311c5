/*
 * Gathers the purchase cards below its object and opens or closes them together, at once or with a
 * tween. Resolve has to run first: until then the card list is empty and ShouldReveal is false.
 */
namespace _Game.Scripts;

/// <summary>A part of the car wash's shop. It is there as long as one of its cards has something to sell.</summary>
public sealed class PurchaseRectBlock : Component, IPurchaseRectBlock
{
    IPurchaseCard[] _inAppPurchaseCards = [];

    public bool ShouldReveal => Array.Exists(_inAppPurchaseCards, card => card.CanReveal);

    public void Resolve() => _inAppPurchaseCards = [.. Object.FindAllInChildren<IPurchaseCard>(includesInactive: true)];

    public void SetOpen()
    {
        Show();
        foreach (var card in _inAppPurchaseCards)
            if (card.CanReveal) card.SetOpen();
    }

    public void TweenOpen(int index)
    {
        Show();
        foreach (var card in _inAppPurchaseCards)
            if (card.CanReveal) card.TweenRectOpen(index);
    }

    public void SetClosed()
    {
        // Closes cards without asking CanReveal, so that one which stopped being revealable while
        // open is closed too.
        foreach (var card in _inAppPurchaseCards) card.SetClose();
        Object.Active = false;
        Object.LocalScale = Vector3.Zero;
    }

    public void TweenClosed()
    {
        // The block's own object keeps its active state and scale here.
        foreach (var card in _inAppPurchaseCards) card.TweenClosed();
    }

    void Show()
    {
        Object.Active = true;
        Object.LocalScale = Vector3.One;
    }
}
