namespace _Game.Scripts;

/// <summary>The shop of a scene, which the scene's controller hands out.</summary>
public interface IInAppPurchaseShop
{
    void Open();

    void Close();

    /// <summary>Scrolls the shop to a section, or to the top without one.</summary>
    /// <param name="delay">Seconds before the scrolling begins.</param>
    /// <param name="seconds">Seconds that the scrolling takes.</param>
    /// <param name="offerType">The section. One that this shop lacks changes nothing.</param>
    void Scroll(float delay, float seconds, ShopOfferType? offerType = null);
}
