namespace _Game.Scripts;

/// <summary>Knows what is special about a card of the shop. Sits beside the card.</summary>
public interface IShopCardHandler
{
    bool CanReveal { get; }

    void Resolve(IPurchaseCard card);

    void OnCardRevealed();
}
