namespace _Game.Scripts;

/// <summary>Sells something that only the car wash has. Its handler knows what is special about it.</summary>
public sealed class CarwashInAppPurchaseCard : StoreCard
{
    IShopCardHandler? _shopCardHandler;

    public override bool CanReveal => !_shopCardHandler.IsAlive() || _shopCardHandler.CanReveal;

    public override void Resolve(CarwashIAPShop shop)
    {
        base.Resolve(shop);
        _shopCardHandler = Find<IShopCardHandler>();
        if (_shopCardHandler.IsAlive()) _shopCardHandler.Resolve(this);
    }

    /// <summary>Closes the shop first, as what the purchase brings about is to be seen outside.</summary>
    protected override void Grant()
    {
        Shop.Close();
        base.Grant();
    }

    protected override void OnRevealed()
    {
        base.OnRevealed();
        if (_shopCardHandler.IsAlive()) _shopCardHandler.OnCardRevealed();
    }
}
