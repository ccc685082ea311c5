namespace _Game.Scripts;

/// <summary>Knows what is special about a card. Sits beside it.</summary>
public interface IShopCardHandler
{
    bool CanReveal { get; }

    void Resolve(IPurchaseCard card);

    void OnCardRevealed();
}
